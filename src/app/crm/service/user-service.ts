import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { UserSession } from '@app/core/entity/user-session';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';

export interface Account {
  userName: string;
  password: string;
  /** The company code, which tells equal user names apart. */
  uownerCode?: string;
}

@Injectable({ providedIn: 'root' })
export class UserService {
  private readonly _requestService = inject(RequestService);

  login(account: Account): Reply<UserSession> {
    return this._requestService.requestByPost({
      url: 'user/userLoginByCompanyFromApp.action',
      params: fields('user', account, ['userName', 'password', 'uownerCode']),
    });
  }

  logout(): Reply {
    return this._requestService.requestByPostWithToken({ url: 'user/userLogout.action' });
  }

  getUserSessionData(): Reply<UserSession> {
    return this._requestService.requestByPostWithToken({ url: 'user/getUserSessionData.action' });
  }
}
