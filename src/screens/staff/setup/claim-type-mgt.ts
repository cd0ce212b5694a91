/*
 * Lists the company's claim types through the generic setup list template. The query and the
 * Delete option come from HRConfigList, and the form opens as a page of its own.
 */
import { Component } from '@angular/core';
import { ClaimTypeSlot } from '@app/crm/entity/hr-slots';
import { SystemInfo } from '@app/erp/entity/system-info';
import { SetupRow } from '@screens/shared/list/setup-list';
import { kit } from '@screens/shared/page/kit';
import { HRConfigList } from './hr-config-list';

@Component({
  selector: 'claim-type-mgt',
  templateUrl: '../../shared/list/setup-list.html',
  imports: [kit],
})
export class ClaimTypeMgt extends HRConfigList {
  protected readonly title = 'Claim Type List';
  protected override readonly lookups = ['S_K_HR_CLAIMTYPE_LIST'] as const;
  protected override readonly pullsToRefresh = false;

  protected fetch() {
    return this.service.getCompanyClaimTypeList(this.query);
  }

  /**
   * A row shows just the name, without the detail and figure that leave types have.
   */
  protected override describe(type: SystemInfo): SetupRow {
    return { name: type[ClaimTypeSlot.name] };
  }

  /**
   * Without a row the id is undefined, which asks for a new type.
   */
  protected openForm(row?: SystemInfo) {
    return this.navigation.push('ClaimTypeCreate', { systemInfoId: row?.systemInfoId });
  }
}
