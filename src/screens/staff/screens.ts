export const screens = {
  // Pickers
  StaffAuditorSelector: () =>
    import('./records/picker/staff-auditor-selector').then((m) => m.StaffAuditorSelector),
  StaffEngineerSelector: () =>
    import('./records/picker/staff-engineer-selector').then((m) => m.StaffEngineerSelector),
  StaffSelector: () => import('./records/picker/staff-selector').then((m) => m.StaffSelector),
  StaffSelectorForPayroll: () =>
    import('./records/picker/staff-selector-for-payroll').then((m) => m.StaffSelectorForPayroll),
};
