import { __decorate } from 'tslib';
import { Injectable } from '@angular/core';
import { TransProfile } from '../entity/trans-profile';
import { UserSession } from '../entity/user-session';
/** What every screen knows about the signed-in user and the company. */
let ShareDataService = class ShareDataService {
  userSession = new UserSession();
  transProfile = new TransProfile();
  /** The device's copy of the products, or of the customers, is out of date. */
  L_UPDATE_PROD = false;
  L_UPDATE_CUST = false;
  /** China mode: tax invoices, addresses by province and district. */
  checkTransForChina() {
    return this.transProfile.loc === 'CN';
  }
  checkLangChinese() {
    return this.userSession.lang.startsWith('zh');
  }
};
ShareDataService = __decorate([Injectable({ providedIn: 'root' })], ShareDataService);
export { ShareDataService };
