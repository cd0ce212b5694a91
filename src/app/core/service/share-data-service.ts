import { Injectable } from '@angular/core';
import { Reply } from '../entity/result';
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

  /** A change of products. Once it has succeeded, the device's copy is out of date. */
  async changeProd<T>(reply: Reply<T>): Reply<T> {
    const result = await reply;
    if (result.ok) this.L_UPDATE_PROD = true;
    return result;
  }

  /** China mode: tax invoices, addresses by province and district. */
  checkTransForChina(): boolean {
    return this.transProfile.loc === 'CN';
  }

  checkLangChinese(): boolean {
    return this.userSession.lang.startsWith('zh');
  }
}
