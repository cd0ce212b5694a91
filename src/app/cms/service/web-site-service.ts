import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Params } from '@app/core/util/fields';
import { WebSite } from '../entity/web-site';

/** Registers companies and looks up their sites. */
@Injectable({ providedIn: 'root' })
export class WebSiteService {
  private readonly _requestService = inject(RequestService);

  registerCompanyWithVerifyCode(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'website/registerCompanyWithVerifyCode.action',
      params,
    });
  }

  registerOACompanyWithMobileVerifyCode(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'website/registerOACompanyWithMobileVerifyCode.action',
      params,
    });
  }

  registerComByAttr(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'website/registerComByAttrFromMobile.action',
      params,
    });
  }

  registerComByWeChat(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'website/registerComByWeChat.action',
      params,
    });
  }

  getWebSiteById(webSiteId: number): Reply<WebSite> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getWebSiteById.action',
      params: { webSiteId },
    });
  }

  getWebSiteByAttr(webSite: Partial<WebSite>): Reply<WebSite> {
    return this._requestService.requestByPostWithToken({
      url: 'website/getWebSiteByAttr.action',
      params: fields('webSite', webSite, ['webSiteId', 'owner', 'type', 'stat']),
    });
  }
}
