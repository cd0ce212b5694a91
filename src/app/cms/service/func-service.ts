import { inject, Injectable } from '@angular/core';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { ActionService } from '@app/core/service/action-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Params } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { Func } from '../entity/func';

const ALL_CODES = Object.values(FuncParam).join();

/** The features of the company's site, and the signed-in user's rights. */
@Injectable({ providedIn: 'root' })
export class FuncService extends ActionService {
  private readonly _shareDataService = inject(ShareDataService);
  private site = new Set<number>();
  private user = new Set<number>();

  checkCurrWebSiteFuncByVal(func: number): boolean {
    return this.site.has(func);
  }

  checkCurrUserFuncByVal(func: number): boolean {
    return this.user.has(func);
  }

  hasAnyRight(rights: readonly number[]): boolean {
    return rights.some((right) => this.user.has(right));
  }

  /** Fetches the features and rights. If a request fails, the former ones stay. */
  async initWebSiteFuncDataByVals(codes = ALL_CODES): Promise<void> {
    const site = await grantedCodes(this.getWebSiteFuncListByValList(codes));
    const siteCodes = [...site].join();
    if (site.has(FuncParam.APP_ROLE_MULT)) await this.initUserFuncDataByVals(siteCodes);
    else await this.initRoleFuncDataByVals(siteCodes);
    this.site = site;
  }

  /** Takes as the user's rights those of the codes that their role holds. */
  async initRoleFuncDataByVals(funcValList: string): Promise<void> {
    const params = { funcValList, ...this.roleQuery };
    this.user = await grantedCodes(this.list('system/getRoleFuncListByValList.action', params));
  }

  /** The same where the site grants rights by user. */
  async initUserFuncDataByVals(funcValList: string): Promise<void> {
    const { webSite, owner, user } = this._shareDataService.userSession;
    const reply = this.getUserFuncListByValList({
      funcValList,
      'func.webSiteId': webSite,
      'func.entId': owner,
      'func.userId': user,
      'func.statFunc': StatusParam.COMMON_ACTIVE,
    });
    this.user = await grantedCodes(reply);
  }

  /** Adds all features of the site, whatever their codes. */
  async initWebSiteFuncData(): Promise<void> {
    const reply = this.list('system/getWebSiteFuncList.action', this.siteQuery);
    for (const code of await grantedCodes(reply)) this.site.add(code);
  }

  /** Adds all rights of the user's role, unless the site grants rights by user. */
  async initRoleFuncData(): Promise<void> {
    if (this.site.has(FuncParam.APP_ROLE_MULT)) return;
    const reply = this.list('system/getWebSiteRoleFuncList.action', this.roleQuery);
    for (const code of await grantedCodes(reply)) this.user.add(code);
  }

  /** Takes the features and rights with these codes away, until they are fetched again. */
  clearLocalStorageByVals(codes: string): void {
    for (const code of codes.split(',').map(Number)) {
      this.site.delete(code);
      this.user.delete(code);
    }
  }

  /** Which of the codes another user holds. */
  getUserFuncListByValList = (params: Params) =>
    this.list('system/getUserFuncListByValList.action', params);

  private getWebSiteFuncListByValList = (funcValList: string) =>
    this.list('system/getWebSiteFuncListByValList.action', {
      ...this.siteQuery,
      funcValList,
    });

  private get siteQuery(): Params {
    return {
      'func.webSiteId': this._shareDataService.userSession.webSite,
      'func.parId': -1,
      'func.levl': -1,
      'func.statFunc': StatusParam.COMMON_ACTIVE,
    };
  }

  private get roleQuery(): Params {
    const { webSite, role } = this._shareDataService.userSession;
    return {
      'func.webSiteId': webSite,
      'func.roleId': role,
      'func.statFunc': StatusParam.COMMON_ACTIVE,
    };
  }

  private list = (url: string, params: Params) => this.ask(url, asList(Func), params);
}

/** The granted codes; a refusal grants nothing. */
async function grantedCodes(reply: Reply<Func[]>): Promise<Set<number>> {
  const { data: granted = [] } = await reply;
  return new Set(granted.flatMap(({ val }) => val ?? []));
}
