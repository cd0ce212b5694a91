/*
 * Answers what a client asks about its company: the site, the rights of sites, roles and users,
 * and the settings lists. The entries mostly read from the store and refuse when a single row they
 * need is absent. Running numbers are the exception, since asking for one also moves its counter
 * on. `settings` and `nextInSequence` are exported so that other areas can build on the same lists
 * and counters.
 */
import { Action, Area, list } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import {
  CustSeq,
  roles,
  sequences,
  SettingsList,
  systemInfos,
  transProfiles,
  webSites,
} from '../store/tables/cms';
import { grants, siteGrants, userGrants } from './rights';

/** The company's site, rights, roles and settings lists. */
export const system: Area = {
  getWebSiteFuncList: (call) => ({ Func: siteGrants(call) }),
  getWebSiteFuncListByValList: (call) => ({ Func: siteGrants(call, call.ids('funcValList')) }),
  getWebSiteRoleFuncList: (call) => ({ Func: grants(call, [call.number('func.roleId')]) }),
  // `funcValList` narrows the role's grants to the functions asked about.
  getRoleFuncListByValList: (call) => ({
    Func: grants(call, [call.number('func.roleId')], call.ids('funcValList')),
  }),
  getUserFuncListByValList: (call) => ({
    Func: userGrants(call, call.number('func.userId'), call.ids('funcValList')),
  }),
  getEntRoleList: list(roles),
  getTransProfileByOwner,
  getWebSiteById: (call) => call.store.get(webSites, call.number('webSiteId')) ?? refuse('No Data'),
  getCustSeqValByName: (call) => nextInSequence(call, call.text('custSeq.name')),
  getCompanyPaymentList: settings('payment'),
  getCompanyCurrList: settings('currency'),
  getCompanyUnitList: settings('unit'),
  getPointSetting: (call) => call.store.first(systemInfos, { list: 'point' }) ?? refuse('No Data'),
  getCompanyOnlinePaymentListByOwner,
  getCompanyLeveTypeList: settings('leaveType'),
  getCompanyClaimTypeList: settings('claimType'),
};

function getTransProfileByOwner(call: Call) {
  return call.store.first(transProfiles, {}) ?? refuse('No Data');
}

/** The rows of one settings list, in the order in which the company wrote them down. */
export function settings(name: SettingsList): Action {
  // An empty `val2` or `val3` becomes undefined, so a field left blank is not searched for as an
  // empty text.
  return (call) => ({
    SystemInfo: call.store.find(systemInfos, {
      list: name,
      val2: call.text('systemInfo.val2') || undefined,
      val3: call.text('systemInfo.val3') || undefined,
    }),
  });
}

/** How another company can be paid online. */
function getCompanyOnlinePaymentListByOwner(call: Call) {
  // Payment details belong to the payee, so they are read from that company's store and not the
  // caller's.
  const payee = call.store.of(call.number('systemInfo.ext1'));
  return { SystemInfo: payee.find(systemInfos, { list: 'onlinePayment' }) };
}

/** Counts a sequence of the company on, and writes the new value with leading zeros. */
export function nextInSequence({ store }: Pick<Call, 'store'>, name: string, prefix = ''): string {
  // A name not used before gets its row here, starting from 0, so its first number is 000001.
  const sequence: CustSeq =
    store.first(sequences, { name }) ?? store.insert(sequences, { name, last: 0 });
  // With `last` at 41 this gives 42, written as 000042, with any prefix before it. Numbers over
  // six digits are not cut: 1234567 stays as it is.
  const last = (sequence.last ?? 0) + 1;
  store.update(sequences, sequence.custSeqId!, { last });
  return prefix + String(last).padStart(6, '0');
}
