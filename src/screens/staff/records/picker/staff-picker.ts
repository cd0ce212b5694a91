/*
 * Gives the staff pickers what they share: the user service, the grouping by letter, and closing
 * with the tapped row. A subclass supplies the `loader`, and `SearchingStaffPicker` adds a search
 * whose words go into each query.
 */
import { Directive, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { Params } from '@app/core/util/fields';
import { UserInfo } from '@app/crm/entity/user-info';
import { UserService } from '@app/crm/service/user-service';
import { BaseListPage } from '@screens/base/list/base-list-page';
import { Page } from '@screens/base/loading/paged-loader';

export const BY_NAME = ' userInfo.fullName ASC ';

/** Chooses a staff member; its result is the tapped row. */
@Directive()
export abstract class StaffPicker extends BaseListPage<UserInfo, UserInfo> {
  protected readonly userService = inject(UserService);
  /**
   * An arrow function, because the list gets it as a value and calls it without the picker.
   */
  readonly letter = ({ fullName }: UserInfo) => this.letterOf(fullName);

  selectCurrStaff(staff: UserInfo): Promise<void> {
    return this.close(staff);
  }
}

/** A staff picker with a search by name. */
@Directive()
export abstract class SearchingStaffPicker extends StaffPicker {
  protected keywords = '';

  searchCurrStaff(keywords: string): Promise<void> {
    // Kept before the load, which reads it through `paramsOf`, and kept afterwards so that further
    // pages use the same search.
    this.keywords = keywords;
    return this.load();
  }

  /**
   * `index` is the first row wanted: with a size of 10, the second page has index 10.
   */
  protected paramsOf({ index, size }: Page): Params {
    return {
      'user.fullName': this.keywords,
      'user.stat': StatusParam.COMMON_ACTIVE,
      'user.ordering': BY_NAME.trimEnd(),
      'user.index': index,
      'user.size': size,
    };
  }
}
