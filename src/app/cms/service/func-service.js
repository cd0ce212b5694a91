/*
 * Keeps two sets of feature codes, one for the company's site and one for the signed-in user, and
 * answers checks from them without asking the server. Both are empty until
 * `initWebSiteFuncDataByVals` has run, so until then the checks say no. The ids in the requests
 * come from the session in `ShareDataService`, which therefore has to be filled first.
 */
import { __decorate } from 'tslib';
import { inject, Injectable } from '@angular/core';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { RequestService } from '@app/core/service/request-service';
import { ShareDataService } from '@app/core/service/share-data-service';
const ALL = Object.values(FuncParam).join();
/** What the company's site has, and what the signed-in user may do with it. */
let FuncService = class FuncService {
  _requestService = inject(RequestService);
  _shareDataService = inject(ShareDataService);
  site = new Set();
  user = new Set();
  checkCurrWebSiteFuncByVal(func) {
    return this.site.has(func);
  }
  checkCurrUserFuncByVal(func) {
    return this.user.has(func);
  }
  /** Fetches the grants anew, in place of those of an earlier session or company. */
  async initWebSiteFuncDataByVals(codes = ALL) {
    // Emptied before the first wait, so that a check made while the requests run finds no grant of
    // the previous session.
    this.site.clear();
    this.user.clear();
    // The site comes first, because its codes decide both whom the next request asks about and
    // which codes it asks for. A user thus gets no answer on a feature that the site lacks.
    this.site = await codesOf(this.getWebSiteFuncListByValList(codes));
    // With `APP_ROLE_MULT` among the site's codes, rights are read by user, otherwise by role. It
    // is seen only if the reply holds it, so the choice also depends on `codes`.
    const own = this.site.has(FuncParam.APP_ROLE_MULT);
    const asked = [...this.site].join();
    this.user = await codesOf(
      own ? this.getCurrUserFuncList(asked) : this.getRoleFuncListByValList(asked),
    );
  }
  /** Which of the codes another user holds. */
  getUserFuncListByValList(params) {
    return this._requestService.requestByPostWithToken({
      url: 'system/getUserFuncListByValList.action',
      params,
    });
  }
  getWebSiteFuncListByValList(funcValList) {
    return this._requestService.requestByPostWithToken({
      url: 'system/getWebSiteFuncListByValList.action',
      params: {
        'func.webSiteId': this._shareDataService.userSession.webSite,
        'func.parId': -1,
        'func.levl': -1,
        'func.statFunc': StatusParam.COMMON_ACTIVE,
        funcValList,
      },
    });
  }
  getRoleFuncListByValList(funcValList) {
    const { webSite, role } = this._shareDataService.userSession;
    return this._requestService.requestByPostWithToken({
      url: 'system/getRoleFuncListByValList.action',
      params: {
        funcValList,
        'func.webSiteId': webSite,
        'func.roleId': role,
        'func.statFunc': StatusParam.COMMON_ACTIVE,
      },
    });
  }
  getCurrUserFuncList(funcValList) {
    const { webSite, owner, user } = this._shareDataService.userSession;
    return this.getUserFuncListByValList({
      funcValList,
      'func.webSiteId': webSite,
      'func.entId': owner,
      'func.userId': user,
      'func.statFunc': StatusParam.COMMON_ACTIVE,
    });
  }
};
FuncService = __decorate([Injectable({ providedIn: 'root' })], FuncService);
export { FuncService };
/** The granted codes; a refusal grants nothing. */
async function codesOf(reply) {
  // `Set.has` does not convert, so a `val` of "12" has to become 12 before a check for the number
  // 12 can find it.
  const { code, data } = await reply;
  return new Set(code === SystemParam.RESULT_OK ? data.Func.map(({ val }) => Number(val)) : []);
}
