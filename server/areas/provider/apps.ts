/*
 * Manages the companies hosted on the system and answers which site a client is looking at. The
 * list and the three status changes need the WEBSITEMGT right, while the site lookup needs only a
 * signed-in user. The status changes share one function, which is given the new status and the
 * rule for who may move to it. Reads go through hostedCompanies or visibleSites, which decide what
 * the caller can reach.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { setSiteStatus } from '@server/areas/company/directory';
import { ents, webSites } from '@server/areas/company/tables';
import { hostedCompanies, visibleSites } from '@server/areas/cross-company';
import { Action, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse, refuseIfEmpty } from '@server/channel/refusal';
import { listedIds } from '@server/channel/rows';
import { listCriteria, messageOfChange } from '@server/channel/standard-actions';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

/** The companies that use the system. A deleted one keeps its records, which nobody reaches. */
export const appActions: Area = requireRight([FuncParam.WEBSITEMGT], {
  getAppList,
  enableAppList: setAppStatus(COMMON_ACTIVE, isEnable),
  disableAppList: setAppStatus(COMMON_UNACTIVE, isDisable),
  deleteAppListByStat: setAppStatus(COMMON_DELETE, isDeleteable),
});

/**
 * Kept apart from appActions so that it doesn't require the WEBSITEMGT right.
 */
export const webSiteActions: Area = signedIn({ getWebSiteByAttr });

function getAppList(call: Call) {
  // The posted criteria and the page narrow down what hostedCompanies gives; they can't widen it.
  return { Ent: hostedCompanies(call).find(listCriteria(call, ents), call.page(ents)) };
}

function getWebSiteByAttr(call: Call) {
  // When no visible site matches, notFound takes over, so the code below can rely on a site.
  const site = visibleSites(call).first(listCriteria(call, webSites)) ?? notFound(webSites);
  // The answer is a copy with its own kindName, worded for this call, so the row from the store
  // keeps its value.
  return { ...site, kindName: call.say(site.kindName) };
}

/**
 * Runs once per action when the module loads, and returns the handler that runs on each call. The
 * status and its rule are passed as a pair and must fit together: disabling, for instance, takes
 * COMMON_UNACTIVE with isDisable.
 */
function setAppStatus(stat: number, isAllowed: (stat: number) => boolean): Action {
  return (call) => {
    // The check for an empty result has to come before the next line, because every is true for an
    // empty array: without it, a request that matches no company would change nothing and still be
    // answered as a success.
    const apps = refuseIfEmpty(hostedCompanies(call).find({ entId: listedIds(call, ents) }));
    // All companies are checked before the first is changed. If one of three fails the rule, the
    // other two stay as they are as well.
    if (!apps.every((app) => isAllowed(app.stat))) refuse('This can no longer be changed');
    for (const { entId } of apps) {
      setSiteStatus(call.store, entId, stat);
      // Disabling and deleting also end the company's open sessions, so its users don't go on
      // working in them. Enabling has none to end.
      if (stat !== COMMON_ACTIVE) call.sessions.closeCompany(entId);
    }
    // The message depends on the new status alone, not on how many companies were changed.
    return messageOfChange({ stat });
  };
}
