import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { systemInfos } from '@server/areas/settings/tables';
import { users } from '@server/channel/tables';
import { DemoUsers } from '@server/demo/demo-user';
import { dayAfter } from '@server/store/days';

/** All staff work office hours, last week and the next. */
export function demo(user: DemoUsers): void {
  for (const boss of ['mei', 'chen', 'siti', 'raj'].map(user)) {
    const staff = boss.store.find(users, { stat: StatusParam.COMMON_ACTIVE });
    boss.do('schedule/createStaffWorkSchedule', {
      schedule: { startDate: dayAfter(today(), -7), endDate: dayAfter(today(), 7) },
      userIdList: staff.map(({ userId }) => userId).join(),
      systemInfoIdList: boss.store.first(systemInfos, { list: 'workSchedule' })?.systemInfoId,
    });
  }
}
