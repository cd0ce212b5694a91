import { preset } from '@screens/base/navigation/preset';
import { staffFilter } from '@screens/shared/screens';

export const screens = {
  FundAudit: () => import('./fund/fund-audit').then((m) => m.FundAudit),
  FundCreate: () => import('./fund/fund-create').then((m) => m.FundCreate),
  FundDetail: () => import('./fund/fund-detail').then((m) => m.FundDetail),
  FundFilter: staffFilter,
  FundMgt: () => import('./fund/fund-mgt').then((m) => m.FundMgt),
  PayrollAudit: () => import('./payroll/payroll-audit').then((m) => m.PayrollAudit),
  PayrollCreate: () => import('./payroll/payroll-create').then((m) => m.PayrollCreate),
  PayrollDetail: () => import('./payroll/payroll-detail').then((m) => m.PayrollDetail),
  PayrollFilter: preset(staffFilter, { picker: 'StaffSelectorForPayroll' }),
  PayrollMgt: () => import('./payroll/payroll-mgt').then((m) => m.PayrollMgt),
  PayrollPayItmCreate: () =>
    import('./payroll/payroll-pay-itm-create').then((m) => m.PayrollPayItmCreate),
};
