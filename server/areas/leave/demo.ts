import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { users } from '@server/channel/tables';
import { DemoUsers } from '@server/demo/demo-user';

const ANNUAL_LEAVE = 1;
const MEDICAL_LEAVE = 2;

/** All staff get this year's annual and medical leave, and have taken a part of it. */
export function demo(user: DemoUsers): void {
  const year = today().slice(0, 4);
  const period = { startDate: `${year}-01-01`, endDate: `${year}-12-31`, days: 14 };
  for (const boss of ['mei', 'chen', 'siti', 'raj'].map(user)) {
    const staff = boss.store.find(users, { stat: StatusParam.COMMON_ACTIVE });
    for (const [at, { userId: staffId }] of staff.entries()) {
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
