import { inject, Injectable } from '@angular/core';
import { answer, mapReply, Reply } from '@app/core/entity/result';
import { fields, Id, PAGING } from '@app/core/util/fields';
import { UserInfo } from '@app/crm/entity/user-info';
import { UserService } from '@app/crm/service/user-service';
import { LocalDataService } from './local-data-service';

/** Staff from the device's copy, or from the server where the device has none. */
@Injectable({ providedIn: 'root' })
export class UserLocalService {
  private readonly _localDataService = inject(LocalDataService);
  private readonly _userService = inject(UserService);

  getUserListByAttr(user: Partial<UserInfo>): Reply<UserInfo[]> {
    const { userId, fullName, type } = user;
    const found = this._localDataService.find('userInfo', { userId, fullName, type }, user);
    if (found) return answer(found);
    const names = ['userId', 'fullName', 'type', 'stat', ...PAGING] as const;
    return this._userService.getAllStaffList(fields('user', user, [...names]));
  }

  /** The same rows in no particular order, to look somebody up by their id. */
  getUserByAttr(user: Partial<UserInfo>): Reply<UserInfo[]> {
    return this.getUserListByAttr({ ...user, ordering: undefined });
  }

  /** A staff member's full name; an empty text for no id. */
  getFullName(userId: Id): Reply<string> {
    if (!userId) return answer('');
    const known = this._localDataService.find('userInfo', { userId }, {})?.at(0);
    const staff = known ? answer(known) : this._userService.getStaffByAttr({ userId });
    return mapReply(staff, ({ fullName }) => fullName);
  }

  updateUserData(): Reply {
    return this._localDataService.refill('userInfo');
  }
}
