/*
 * Joins the staff actions, tables and demo data into one domain. The outer key and the action's
 * name form the path that callers use, as in 'payroll/createStaffPayItm'.
 */
import { Domain } from '@server/areas/domain';
import { accountActions, staffListActions } from './accounts';
import { approverActions } from './approvers';
import { demo } from './demo';
import { jobActions, salaryAccountActions } from './jobs';
import { pickerActions } from './lists';
import { staffPayItemActions } from './staff-pay-items';
import * as tables from './tables';

export const staffDomain: Domain = {
  actions: {
    mny: [salaryAccountActions],
    payroll: [staffPayItemActions],
    staff: [accountActions, approverActions, jobActions, pickerActions],
    user: [staffListActions],
  },
  tables,
  demo,
};
