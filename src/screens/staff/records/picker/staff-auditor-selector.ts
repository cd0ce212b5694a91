/*
 * Asks the server who may approve documents of the given `auditType`, sorted by name. `StaffNames`
 * draws the rows, and `StaffPicker` closes the page with the tapped one.
 */
import { Component } from '@angular/core';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';
import { StaffNames } from './staff-names';
import { BY_NAME, StaffPicker } from './staff-picker';

/** Chooses from those who may approve one kind of document. */
@Component({
  selector: 'staff-auditor-selector',
  imports: [kit, StaffNames],
  template: `<screen-page heading="Auditor"><staff-names [picker]="this" /></screen-page>`,
})
export class StaffAuditorSelector extends StaffPicker {
  /** An `AUDITREL_T_` code. */
  auditType!: Needed<number>;
  /**
   * The query is built at each load, because `auditType` has no value yet while the fields are
   * initialised.
   */
  readonly loader = new Loader(() =>
    this.userService.getStaffListByAuditType({
      auditType: this.auditType,
      'user.ordering': BY_NAME,
      'user.owner': this.shareDataService.userSession.owner,
    }),
  );
}
