/*
 * Fills in what is particular to leave types in the form that TypeForm provides: the slots, the
 * request for the kinds, and the create and update requests. Nothing here chooses between the two
 * requests.
 */
import { Component } from '@angular/core';
import { LeaveTypeSlot } from '@app/crm/entity/hr-slots';
import { SystemInfo } from '@app/erp/entity/system-info';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { SettingNumber } from './setting-number';
import { TypeForm } from './type-form';

@Component({
  selector: 'leave-type-create',
  templateUrl: './leave-type-create.html',
  imports: [kit, formKit, SettingNumber],
})
export class LeaveTypeCreate extends TypeForm {
  protected readonly slot = LeaveTypeSlot;

  /**
   * The general kinds of leave, from which a company's own type takes its kind.
   */
  protected fetchKinds() {
    return this.service.getLeveTypeList();
  }

  protected create(type: SystemInfo) {
    return this.service.createCompanyLeveType(type);
  }

  protected update(type: SystemInfo) {
    return this.service.updateCompanyLeveType(type);
  }
}
