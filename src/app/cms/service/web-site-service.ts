/*
 * Sends the registration forms and the look-ups of sites through the inherited `ask`.
 * Registrations are answered with a message, look-ups with one `WebSite`.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Params } from '@app/core/util/fields';
import { asMessage, asRecord } from '@app/core/util/readers';
import { WebSite } from '../entity/web-site';

/** Registers companies and looks up their sites. */
@Injectable({ providedIn: 'root' })
export class WebSiteService extends ActionService {
  /**
   * This and the three registrations below pass `params` on as they are, so the caller has to use
   * the names that the action expects.
   */
  registerCompanyWithVerifyCode = (params: Params) =>
    this.ask('website/registerCompanyWithVerifyCode.action', asMessage, params);
  registerOACompanyWithMobileVerifyCode = (params: Params) =>
    this.ask('website/registerOACompanyWithMobileVerifyCode.action', asMessage, params);
  registerComByAttr = (params: Params) =>
    this.ask('website/registerComByAttrFromMobile.action', asMessage, params);
  registerComByWeChat = (params: Params) =>
    this.ask('website/registerComByWeChat.action', asMessage, params);
  getWebSiteById = (webSiteId: number) =>
    this.ask('system/getWebSiteById.action', asRecord(WebSite), { webSiteId });

  /**
   * Looks a site up by what is known of it, such as its owner. Only the four fields listed are
   * named for the request, so a `name` or `kind` does not narrow the search.
   */
  getWebSiteByAttr = (webSite: Partial<WebSite>) =>
    this.ask(
      'website/getWebSiteByAttr.action',
      asRecord(WebSite),
      fields('webSite', webSite, ['webSiteId', 'owner', 'type', 'stat']),
    );
}
