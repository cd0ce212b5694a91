/*
 * Lists active staff page by page and searches them by name, from the device's copy when it is
 * filled and current, else from the server. `fetch` decides this anew for each page. Pulling the
 * list marks the copy as stale, starts its refill and reloads the rows from the server meanwhile.
 */
import { Component, inject } from '@angular/core';
import { UserInfo } from '@app/crm/entity/user-info';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { UserLocalService } from '@app/erp/service/user-local-service';
import { Page, PagedLoader } from '@screens/base/loading/paged-loader';
import { SearchBox } from '@screens/shared/list/search-box';
import { kit } from '@screens/shared/page/kit';
import { StaffNames } from './staff-names';
import { BY_NAME, SearchingStaffPicker } from './staff-picker';

/** Chooses from all active staff, from the device's copy if there is one. */
@Component({
  selector: 'staff-selector',
  imports: [kit, SearchBox, StaffNames],
  template: `
    <screen-page heading="Satff List">
      <search-box toolbar placeholder="Name" (searched)="searchCurrStaff($event)" />
      <pull-refresh [screen]="refresher" />
      <staff-names [picker]="this" />
    </screen-page>
  `,
})
export class StaffSelector extends SearchingStaffPicker {
  private readonly localDataService = inject(LocalDataService);
  private readonly userLocalService = inject(UserLocalService);
  private isCopyStale = false;
  readonly loader = new PagedLoader<UserInfo>((page) => this.fetch(page));
  /**
   * `pull-refresh` calls `load` on what it is given. The page's own `load` wouldn't refill the
   * copy.
   */
  protected readonly refresher = { load: () => this.refreshStaffList() };

  /** Asks the server, also for further pages, until the device's copy has been filled anew. */
  refreshStaffList(): Promise<void> {
    // Set before `refresh`, or `fetch` would show the old copy again.
    this.isCopyStale = true;
    // Not awaited, so the rows don't wait for the whole copy. The mark goes only when the refill
    // has succeeded.
    void this.userLocalService.updateUserData().then(() => (this.isCopyStale = false));
    return this.refresh();
  }

  private fetch(page: Page) {
    if (this.localDataService.has('userInfo') && !this.isCopyStale) {
      const query = { fullName: this.keywords, ordering: BY_NAME, ...page };
      return this.userLocalService.getUserListByAttr(query);
    }
    // Index 0 asks for the first page through one action, and a later index, such as 10, through
    // the other.
    return page.index
      ? this.userService.getStaffList(this.paramsOf(page))
      : this.userService.getAllStaffList(this.paramsOf(page));
  }
}
