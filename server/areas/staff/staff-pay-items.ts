import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { SALARY_CATEGORIES } from '@app/crm/entity/pay-itm';
import { homeCurr } from '@server/areas/company/profile';
import { payItms } from '@server/areas/payments/tables';
import { PAY_EDITORS } from '@server/areas/right-groups';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { setStatus } from '@server/channel/standard-actions';
import { Except } from '@server/store/store';
import { Row } from '@server/store/table';
import { checkMayReadPay, postedStaffId } from './pay-rights';
import { staffPayItms } from './tables';

type Item = Row<typeof staffPayItms>;

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;
const IDS = 'staffPayItmIdList';
const NOT_DELETED = { stat: new Except(COMMON_DELETE) };

/** What is regularly added to a staff member's salary, or taken off it. */
export const staffPayItemActions: Area = {
  ...signedIn({ getStaffPayItmList, getStaffPayItmById }),
  ...requireRight(PAY_EDITORS, {
    createStaffPayItm,
    updateStaffPayItm,
    enableStaffPayItmList: setStatus(staffPayItms, IDS, COMMON_ACTIVE, isEnable),
    disableStaffPayItmList: setStatus(staffPayItms, IDS, COMMON_UNACTIVE, isDisable),
    deleteStaffPayItmListByStat: setStatus(staffPayItms, IDS, COMMON_DELETE, isDeleteable),
  }),
};

function getStaffPayItmList(call: Call) {
  const staffId = postedStaffId(call, 'staffPayItm.staffId');
  checkMayReadPay(call, staffId);
  const items = call.store.find(staffPayItms, { staffId, ...NOT_DELETED });
  return { StaffPayItm: items.map((item) => withName(call, item)) };
}

function getStaffPayItmById(call: Call): Item {
  const item = getItem(call, call.number('staffPayItmId'));
  checkMayReadPay(call, item.staffId);
  return withName(call, item);
}

function createStaffPayItm(call: Call): string {
  const staffId = postedStaffId(call, 'staffPayItm.staffId');
  call.store.insert(staffPayItms, { ...postedItem(call), staffId, stat: COMMON_ACTIVE });
  return 'Save successfully';
}

function updateStaffPayItm(call: Call): string {
  const stored = getItem(call, call.id(staffPayItms));
  call.store.update(staffPayItms, stored.staffPayItmId, postedItem(call, stored));
  return 'Update successfully';
}

/** A stored item keeps its pay item, even if the company has disabled that since. */
function postedItem(call: Call, stored?: Item): Partial<Item> {
  const item = { ...stored, ...call.record(staffPayItms) };
  const { payItmId = 0, startDate, endDate, rmk } = item;
  const offered = { payItmId, catgyType: SALARY_CATEGORIES, stat: COMMON_ACTIVE };
  if (payItmId !== stored?.payItmId && !call.store.count(payItms, offered)) {
    refuse('Please select a pay item');
  }
  if (!startDate || !endDate) refuse('Please select the start month and the end month');
  if (endDate < startDate) refuse('The end month is before the start month');
  const mny = cents(item.mny ?? 0) || refuse('Please enter the amount');
  return { payItmId, startDate, endDate, mny, rmk, curr: homeCurr(call.store) };
}

function getItem({ store }: Call, staffPayItmId: number): Item {
  return store.first(staffPayItms, { staffPayItmId, ...NOT_DELETED }) ?? refuse('No Data');
}

function withName({ store }: Call, item: Item): Item {
  return { ...item, name: store.get(payItms, item.payItmId)?.name };
}
