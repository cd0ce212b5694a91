/*
 * Holds sample notices for demo companies and delivers them to one user through announce. Shared
 * fragments supply type, status, task and age, and each notice adds its own reference, name and
 * amount. The user and the currency are looked up once, before the notices go out in list order.
 */
import { format, subDays } from 'date-fns';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { announce, News } from '../areas/announce';
import { transProfiles } from '../store/tables/cms';
import { users } from '../store/tables/crm';
import { Task } from '../store/tables/erp';
import { DemoUser } from './demo-user';

/** Something that waits for a user. */
interface Waiting extends News {
  task: Task;
  daysAgo: number;
}

const { ACTIVITY_T_PURCHASE, ACTIVITY_T_SALES } = TypeParam;
const purchase = { type: ACTIVITY_T_PURCHASE, custStat1: StatusParam.TRANS_PO };
const sale = { type: ACTIVITY_T_SALES, custStat1: StatusParam.TRANS_PO };
const sold = { type: ACTIVITY_T_SALES, custStat1: StatusParam.TRANS_WAITING_DLV };

/**
 * Without "as const" the task would widen to string and no longer fit Task.
 */
const toApprove = { task: 'audit', daysAgo: 0 } as const;
const toDeliver = { ...sold, task: 'todo', daysAgo: 2 } as const;

export const tradingNews: Waiting[] = [
  {
    ...toApprove,
    ...sale,
    custId: 1,
    ref: 'SO-000139',
    entName: 'Northern Star Hotel',
    mny1: 12930,
  },
  {
    ...toApprove,
    ...purchase,
    custId: 2,
    ref: 'PO-000031',
    entName: 'Green Hills Estate',
    mny1: 4180,
  },
  { ...toDeliver, custId: 3, ref: 'SO-000142', entName: 'Harbour Café', mny1: 1284.5 },
];

export const chineseNews: Waiting[] = [
  { ...toDeliver, custId: 1, ref: 'SO-000027', entName: '外滩茶馆', mny1: 2680 },
];

/** Tells a user what waits for them. */
export function bringNews({ store }: DemoUser, userName: string, news: Waiting[]): void {
  const userId = store.first(users, { userName })!.userId!;
  const curr = store.first(transProfiles, {})?.curr;
  // Task and age are taken out, so that the document holds just the notice's fields. The task then
  // becomes the recipients' key.
  for (const { task, daysAgo, ...document } of news) {
    // With daysAgo 2 this gives the day before yesterday at 09:30, as digits in the pattern are
    // printed unchanged.
    const crtDate = format(subDays(new Date(), daysAgo), 'yyyy-MM-dd 09:30');
    announce(
      { store, notify: () => undefined },
      { ...document, curr, crtDate },
      { [task]: [userId] },
    );
  }
}
