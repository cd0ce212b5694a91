/*
 * Fills the demo with leave through the same actions that users call, so their rules apply here
 * too. Entitlements are granted first, since a request that finds none brings its own, and a grant
 * of the same type and period would then be refused. Two staff members then each ask for medical
 * leave in the past, which is approved, and for annual leave ahead.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { Leve } from '@app/crm/entity/leve';
import { users } from '@server/channel/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter, weekdayOf } from '@server/store/days';

const ANNUAL_LEAVE = 1;
const MEDICAL_LEAVE = 2;

export function demo(user: DemoUsers): void {
  grantEntitlements(user);
  requestLeave(user('priya'), user('mei'), ['Flu, with a certificate', 'Family trip to Penang']);
  requestLeave(user('chen'), user('chen'), ['感冒，有病假单', '回老家探亲']);
}

/** Medical leave that was taken, and annual leave that waits for approval. */
function requestLeave(staff: DemoUser, boss: DemoUser, [past, future]: string[]): void {
  const request = (type: number, weeksAhead: number, rmk: string) => {
    // The Monday of this week, moved by whole weeks. On a Wednesday (3), 3 weeks ahead is 21 + 1 -
    // 3 = 19 days on, and -7 is 51 days back.
    const monday = dayAfter(today(), 7 * weeksAhead + 1 - weekdayOf(today()));
    const period = { startDate: monday, endDate: dayAfter(monday, 2) };
    const leve = { staffId: staff.user, type, ...period, rmk };
    return staff.do('leave/createLeve', { leve }) as Leve;
  };
  const { leveId } = request(MEDICAL_LEAVE, -7, past);
  boss.do('leave/approveLeve', { leve: { leveId } });
  request(ANNUAL_LEAVE, 3, future);
}

/** All staff get this year's annual and medical leave, to take until March, and have taken a part. */
function grantEntitlements(user: DemoUsers): void {
  const year = new Date().getFullYear();
  const period = { startDate: `${year}-01-01`, endDate: `${year + 1}-03-31`, days: 14 };
  for (const boss of ['mei', 'chen', 'siti', 'raj'].map(user)) {
    const staff = boss.store.find(users, { stat: StatusParam.COMMON_ACTIVE });
    for (const [at, { userId: staffId }] of staff.entries()) {
      // The place in the list varies the days taken: annual 2, 3.5, 5, 6.5, then 2 again; medical
      // 0, 1, 2.
      const entitlements = [
        { type: ANNUAL_LEAVE, daysUse: 2 + (at % 4) * 1.5 },
        { type: MEDICAL_LEAVE, daysUse: at % 3 },
      ];
      for (const entitlement of entitlements) {
        boss.do('leave/createLeveRecord', { leveRecord: { staffId, ...period, ...entitlement } });
      }
    }
  }
}
