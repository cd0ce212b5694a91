/*
 * Lists the first page of active staff for whom a payroll can be prepared, and narrows it by name
 * through the search inherited from `SearchingStaffPicker`.
 */
import { Component } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { Loader } from '@screens/base/loading/loader';
import { SearchBox } from '@screens/shared/list/search-box';
import { kit } from '@screens/shared/page/kit';
import { StaffNames } from './staff-names';
import { SearchingStaffPicker } from './staff-picker';

/** Chooses whose payroll is prepared. It lists one page; the others are found by their name. */
@Component({
  selector: 'staff-selector-for-payroll',
  imports: [kit, SearchBox, StaffNames],
  template: `
    <screen-page heading="Satff List">
      <search-box toolbar placeholder="Name" (searched)="searchCurrStaff($event)" />
      <staff-names [picker]="this" />
    </screen-page>
  `,
})
export class StaffSelectorForPayroll extends SearchingStaffPicker {
  /**
   * A plain `Loader` has no further pages, so `index` is fixed at 0. Whoever sorts behind the
   * first page appears only when a search brings him into it.
   */
  readonly loader = new Loader(() =>
    this.userService.getStaffListForPreparePayroll(
      this.paramsOf({ index: 0, size: SystemParam.VIEW_LIST_SIZE }),
    ),
  );
}
