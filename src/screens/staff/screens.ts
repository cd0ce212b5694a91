export const screens = {
  // Setup
  ClaimTypeCreate: () => import('./setup/claim-type-create').then((m) => m.ClaimTypeCreate),
  ClaimTypeMgt: () => import('./setup/claim-type-mgt').then((m) => m.ClaimTypeMgt),
  DepartmentCreate: () => import('./setup/department-create').then((m) => m.DepartmentCreate),
  DepartmentMgt: () => import('./setup/department-mgt').then((m) => m.DepartmentMgt),
  LeaveRecordCreate: () => import('./setup/leave-record-create').then((m) => m.LeaveRecordCreate),
  LeaveRecordDetail: () => import('./setup/leave-record-detail').then((m) => m.LeaveRecordDetail),
  LeaveRecordMgt: () => import('./setup/leave-record-mgt').then((m) => m.LeaveRecordMgt),
  LeaveTypeCreate: () => import('./setup/leave-type-create').then((m) => m.LeaveTypeCreate),
  LeaveTypeMgt: () => import('./setup/leave-type-mgt').then((m) => m.LeaveTypeMgt),
  PayItmCreate: () => import('./setup/pay-itm-create').then((m) => m.PayItmCreate),
  PayItmMgt: () => import('./setup/pay-itm-mgt').then((m) => m.PayItmMgt),
  StaffWorkScheduleCreate: () =>
    import('./setup/staff-work-schedule-create').then((m) => m.StaffWorkScheduleCreate),
  WorkScheduleCreate: () =>
    import('./setup/work-schedule-create').then((m) => m.WorkScheduleCreate),
  WorkScheduleMgt: () => import('./setup/work-schedule-mgt').then((m) => m.WorkScheduleMgt),

  // Approvers
  StaffApproverCreate: () =>
    import('./approvers/staff-approver-create').then((m) => m.StaffApproverCreate),

  // Records
  StaffAddrCreate: () => import('./records/staff-addr-create').then((m) => m.StaffAddrCreate),
  StaffCreate: () => import('./records/staff-create').then((m) => m.StaffCreate),
  StaffDetail: () => import('./records/staff-detail').then((m) => m.StaffDetail),
  StaffJobCreate: () => import('./records/staff-job-create').then((m) => m.StaffJobCreate),
  StaffMgt: () => import('./records/staff-mgt').then((m) => m.StaffMgt),
  StaffPayItmCreate: () =>
    import('./records/staff-pay-itm-create').then((m) => m.StaffPayItmCreate),
  StaffPayItmMgt: () => import('./records/staff-pay-itm-mgt').then((m) => m.StaffPayItmMgt),

  // Pickers
  StaffAuditorSelector: () =>
    import('./records/picker/staff-auditor-selector').then((m) => m.StaffAuditorSelector),
  StaffEngineerSelector: () =>
    import('./records/picker/staff-engineer-selector').then((m) => m.StaffEngineerSelector),
  StaffSelector: () => import('./records/picker/staff-selector').then((m) => m.StaffSelector),
  StaffSelectorForPayroll: () =>
    import('./records/picker/staff-selector-for-payroll').then((m) => m.StaffSelectorForPayroll),
};
