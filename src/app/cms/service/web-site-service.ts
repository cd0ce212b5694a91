import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Params } from '@app/core/util/fields';
import { asMessage, asRecord } from '@app/core/util/readers';
import { WebSite } from '../entity/web-site';

/** Registers companies and looks up their sites. */
@Injectable({ providedIn: 'root' })
export class WebSiteService {
  private readonly _requestService = inject(RequestService);

  registerCompanyWithVerifyCode(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'website/registerCompanyWithVerifyCode.action',
      params,
      read: asMessage,
    });
  }

  registerOACompanyWithMobileVerifyCode(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'website/registerOACompanyWithMobileVerifyCode.action',
      params,
      read: asMessage,
    });
  }

  registerComByAttr(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'website/registerComByAttrFromMobile.action',
      params,
      read: asMessage,
    });
  }

  registerComByWeChat(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'website/registerComByWeChat.action',
      params,
      read: asMessage,
    });
  }

  getWebSiteById(webSiteId: number): Reply<WebSite> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getWebSiteById.action',
      params: { webSiteId },
      read: asRecord(WebSite),
    });
  }

  getWebSiteByAttr(webSite: Partial<WebSite>): Reply<WebSite> {
    return this._requestService.requestByPostWithToken({
      url: 'website/getWebSiteByAttr.action',
      params: fields('webSite', webSite, ['webSiteId', 'owner', 'type', 'stat']),
      read: asRecord(WebSite),
    });
  }
}
