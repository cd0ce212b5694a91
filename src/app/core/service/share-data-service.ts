import { Injectable } from '@angular/core';
import { TransProfile } from '../entity/trans-profile';
import { UserSession } from '../entity/user-session';

/** What every screen knows about the signed-in user and the company. */
@Injectable({ providedIn: 'root' })
export class ShareDataService {
  userSession = new UserSession();
  transProfile = new TransProfile();
  /** The device's copy of the products, or of the customers, is out of date. */
  L_UPDATE_PROD = false;
  L_UPDATE_CUST = false;

  /** China mode: tax invoices, addresses by province and district. */
  checkTransForChina(): boolean {
    return this.transProfile.loc === 'CN';
  }

  checkLangChinese(): boolean {
    return this.userSession.lang.startsWith('zh');
  }
}
