import { Injectable } from '@angular/core';
import { BaseEntity } from '../entity/base-entity';
import { Reply } from '../entity/result';
import { TransProfile } from '../entity/trans-profile';
import { UserSession } from '../entity/user-session';

/** The signed-in user and the company's profile, shared by all screens. */
@Injectable({ providedIn: 'root' })
export class ShareDataService {
  userSession = new UserSession();
  transProfile = new TransProfile();
  /** The device's copy of the products, or of the customers, is out of date. */
  L_UPDATE_PROD = false;
  L_UPDATE_CUST = false;
  /** The stock record that the stock filter last handed over. */
  filterInvt: BaseEntity | null = null;

  /**
   * Passes on the reply to a product change, and after a success marks the device's copy as stale.
   */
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
