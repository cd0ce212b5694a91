import { Action, Area, signedIn } from '@server/channel/action';
import { notFound, refuse } from '@server/channel/refusal';
import { Store } from '@server/store/store';
import { SettingsList, systemInfos } from './tables';

/** The company's pay modes, currencies, units and other short lists. */
export const settingsListActions: Area = signedIn({
  getCompanyPaymentList: listSettings('payment'),
  getCompanyCurrList: listSettings('currency'),
  getCompanyUnitList: listSettings('unit'),
  getPointSetting: (call) =>
    call.store.first(systemInfos, { list: 'point' }) ?? notFound(systemInfos),
  getCompanyLeveTypeList: listSettings('leaveType'),
  getCompanyClaimTypeList: listSettings('claimType'),
});

/** The rows of one settings list, in the order in which they were added. */
export function listSettings(name: SettingsList): Action {
  return (call) => ({
    SystemInfo: call.store.find(systemInfos, {
      list: name,
      val2: call.text('systemInfo.val2') || undefined,
      val3: call.text('systemInfo.val3') || undefined,
    }),
  });
}

/** The company's label for a unit's key. */
export function unitName(store: Store, unit: string): string {
  return store.first(systemInfos, { list: 'unit', key: unit })?.text1 || unit;
}

/** Refuses a code that is neither 0 nor one of the company's pay modes. */
export function checkPayMode(store: Store, code = 0): void {
  if (code && !store.count(systemInfos, { list: 'payment', val2: String(code) })) {
    refuse('Something that you selected does not exist');
  }
}

/** Lets other companies pay this one online in the way that an `ONLINE_PAYMENT_T_` code names. */
export function addOnlinePayMode(store: Store, code: number, name: string): void {
  store.insert(systemInfos, { list: 'onlinePayment', val2: String(code), text1: name });
}
