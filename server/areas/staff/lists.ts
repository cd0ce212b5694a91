import { FuncParam } from '@app/core/entity/func-param';
import { UserInfo } from '@app/crm/entity/user-info';
import { getFuncValByAuditType } from '@app/erp/entity/type-labels';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { rightHolders } from '@server/channel/rights';
import { listCriteria } from '@server/channel/standard-actions';
import { users } from '@server/channel/tables';
import { All, Except } from '@server/store/store';
import { preparedByOthers } from './approvers';

/** The lists from which a staff member is picked. */
export const pickerActions: Area = signedIn({
  getAllStaffList: (call) => staffNames(call),
  getStaffList: (call) => staffNames(call),
  getStaffListForPreparePayroll: (call) => staffNames(call, preparedByOthers(call)),
  getEngineerStaffList: (call) => holderNames(call, FuncParam.RENTAL_SERVICE_ENGINEER),
  getStaffListByAuditType: (call) =>
    holderNames(call, getFuncValByAuditType(call.number('auditType'))),
});

/** What every colleague may know of a staff member. */
export function nameOnly({ userId, fullName, stat }: UserInfo) {
  return { userId, fullName, stat };
}

/** One page of the staff, by name. A search or order by another column would give its values away. */
export function findStaff(call: Call, leftOut: number[] = []) {
  const { userId, fullName, stat } = listCriteria(call, users);
  const page = { ...call.page(users), ordering: 'fullName ASC' };
  return call.store.find(
    users,
    { userId: new All(userId, new Except(leftOut)), fullName, stat },
    page,
  );
}

function staffNames(call: Call, leftOut?: number[]) {
  return { UserInfo: findStaff(call, leftOut).map(nameOnly) };
}

function holderNames(call: Call, right: number) {
  return { UserInfo: rightHolders(call, right).map(nameOnly) };
}
