/*
 * Gives the demo an online pay mode and some top-ups, made and paid through the same functions
 * that serve real requests.
 */
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { network } from '@server/areas/cross-company';
import { addOnlinePayMode } from '@server/areas/settings/settings-lists';
import { DemoUsers } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';
import { addTopUp, payTopUp } from './top-ups';

/** The provider of the system can be paid online. Two companies have paid and unpaid top-ups. */
export function demo(user: DemoUsers): void {
  const provider = user('provider');
  addOnlinePayMode(provider.store, TypeParam.ONLINE_PAYMENT_T_ALIPAY, 'Alipay');
  const { entId: toId, name: toName } = network(provider).get(provider.owner)!;
  for (const { store, owner: frId } of ['mei', 'chen'].map(user)) {
    // `daysAgo` is negated, so 40 gives a date 40 days before today.
    const topUp = (mny: number, daysAgo: number) =>
      addTopUp(store, { frId, toId, toName, mny, transDate: dayAfter(today(), -daysAgo) });
    // These two add 300 to the wallet's balance; the 80 below stays unpaid and doesn't count
    // there.
    payTopUp(store, topUp(200, 40).mnyTransId);
    payTopUp(store, topUp(100, 9).mnyTransId);
    topUp(80, 2);
  }
}
