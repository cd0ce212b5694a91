/*
 * Signs a user in and out and fetches the session data, handing back what RequestService returns
 * without reading it. Login posts without a token, the other two with one.
 */
import { __decorate } from 'tslib';
import { inject, Injectable } from '@angular/core';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
let UserService = class UserService {
  _requestService = inject(RequestService);
  login(account) {
    return this._requestService.requestByPost({
      url: 'user/userLoginByCompanyFromApp.action',
      params: fields('user', account, ['userName', 'password', 'uownerCode']),
    });
  }
  logout() {
    return this._requestService.requestByPostWithToken({ url: 'user/userLogout.action' });
  }
  getUserSessionData() {
    return this._requestService.requestByPostWithToken({ url: 'user/getUserSessionData.action' });
  }
};
// `__decorate` returns the class to use from here on, which is why `UserService` is a `let`.
UserService = __decorate([Injectable({ providedIn: 'root' })], UserService);
export { UserService };
