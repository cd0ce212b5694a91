/*
 * Maps screen names to functions that supply the screens. The arrow functions put off calling
 * `code()` until a screen is asked for.
 */
import { code } from '@screens/base/navigation/code';
import { preset } from '@screens/base/navigation/preset';
import { staffFilter } from '@screens/shared/screens';

/**
 * Callers open screens by these keys, as the payroll list does with 'PayrollDetail', so a renamed
 * key must be changed there too.
 */
export const screens = {
  FundAudit: () => code().then((m) => m.FundAudit),
  FundCreate: () => code().then((m) => m.FundCreate),
  FundDetail: () => code().then((m) => m.FundDetail),
  FundFilter: staffFilter,
  FundMgt: () => code().then((m) => m.FundMgt),
  PayrollAudit: () => code().then((m) => m.PayrollAudit),
  PayrollCreate: () => code().then((m) => m.PayrollCreate),
  PayrollDetail: () => code().then((m) => m.PayrollDetail),
  PayrollFilter: preset(staffFilter, { picker: 'StaffSelectorForPayroll' }),
  PayrollMgt: () => code().then((m) => m.PayrollMgt),
  PayrollPayItmCreate: () => code().then((m) => m.PayrollPayItmCreate),
};
