import { inject, Injectable } from '@angular/core';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { RequestService } from '@app/core/service/request-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Params } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { Func } from '../entity/func';

const ALL_CODES = Object.values(FuncParam).join();

/** The features of the company's site, and the signed-in user's rights. */
@Injectable({ providedIn: 'root' })
export class FuncService {
  private readonly _requestService = inject(RequestService);
  private readonly _shareDataService = inject(ShareDataService);
  private site = new Set<number>();
  private user = new Set<number>();

  checkCurrWebSiteFuncByVal(func: number): boolean {
    return this.site.has(func);
  }

  checkCurrUserFuncByVal(func: number): boolean {
    return this.user.has(func);
  }

  /** Fetches the features and rights. If a request fails, the former ones stay. */
  async initWebSiteFuncDataByVals(codes = ALL_CODES): Promise<void> {
    const site = await grantedCodes(this.getWebSiteFuncListByValList(codes));
    const siteCodes = [...site].join();
    this.user = await grantedCodes(
      site.has(FuncParam.APP_ROLE_MULT)
        ? this.getCurrUserFuncList(siteCodes)
        : this.getRoleFuncListByValList(siteCodes),
    );
    this.site = site;
  }

  /** Which of the codes another user holds. */
  getUserFuncListByValList(params: Params): Reply<Func[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getUserFuncListByValList.action',
      params,
      read: asList(Func),
    });
  }

  private getWebSiteFuncListByValList(funcValList: string): Reply<Func[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getWebSiteFuncListByValList.action',
      params: {
        'func.webSiteId': this._shareDataService.userSession.webSite,
        'func.parId': -1,
        'func.levl': -1,
        'func.statFunc': StatusParam.COMMON_ACTIVE,
        funcValList,
      },
      read: asList(Func),
    });
  }

  private getRoleFuncListByValList(funcValList: string): Reply<Func[]> {
    const { webSite, role } = this._shareDataService.userSession;
    return this._requestService.requestByPostWithToken({
      url: 'system/getRoleFuncListByValList.action',
      params: {
        funcValList,
        'func.webSiteId': webSite,
        'func.roleId': role,
        'func.statFunc': StatusParam.COMMON_ACTIVE,
      },
      read: asList(Func),
    });
  }

  private getCurrUserFuncList(funcValList: string): Reply<Func[]> {
    const { webSite, owner, user } = this._shareDataService.userSession;
    return this.getUserFuncListByValList({
      funcValList,
      'func.webSiteId': webSite,
      'func.entId': owner,
      'func.userId': user,
      'func.statFunc': StatusParam.COMMON_ACTIVE,
    });
  }
}

/** The granted codes; a refusal grants nothing. */
async function grantedCodes(reply: Reply<Func[]>): Promise<Set<number>> {
  const { data: granted = [] } = await reply;
  return new Set(granted.flatMap(({ val }) => val ?? []));
}
