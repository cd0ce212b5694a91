/*
 * Asks the server for the company's active engineers, sorted by name, and leaves the rows to
 * `StaffNames` and the answer to `StaffPicker`.
 */
import { Component } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { Loader } from '@screens/base/loading/loader';
import { kit } from '@screens/shared/page/kit';
import { StaffNames } from './staff-names';
import { BY_NAME, StaffPicker } from './staff-picker';

/** Chooses the engineer of a service order. */
@Component({
  selector: 'staff-engineer-selector',
  imports: [kit, StaffNames],
  template: `<screen-page heading="Engineer"><staff-names [picker]="this" /></screen-page>`,
})
export class StaffEngineerSelector extends StaffPicker {
  /**
   * Unlike the query for approvers, this one names the status itself. It passes no page.
   */
  readonly loader = new Loader(() =>
    this.userService.getEngineerStaffList({
      'user.stat': StatusParam.COMMON_ACTIVE,
      'user.ordering': BY_NAME,
      'user.owner': this.shareDataService.userSession.owner,
    }),
  );
}
