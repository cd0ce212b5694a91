/*
 * Maps screen names to functions that load the matching class when called. The keys match the
 * strings that pages give to navigation.push and navigation.modal, such as 'StaffDetail', so a key
 * and those strings have to be renamed together.
 */
import { code } from '@screens/base/navigation/code';

/**
 * Building this map loads no screen: code() runs when an entry is called, and the class is then
 * picked from the module it resolves to.
 */
export const screens = {
  // Setup
  ClaimTypeCreate: () => code().then((m) => m.ClaimTypeCreate),
  ClaimTypeMgt: () => code().then((m) => m.ClaimTypeMgt),
  DepartmentCreate: () => code().then((m) => m.DepartmentCreate),
  DepartmentMgt: () => code().then((m) => m.DepartmentMgt),
  LeaveRecordCreate: () => code().then((m) => m.LeaveRecordCreate),
  // StaffDetail opens this one as a modal and passes currStaff.
  LeaveRecordDetail: () => code().then((m) => m.LeaveRecordDetail),
  LeaveRecordMgt: () => code().then((m) => m.LeaveRecordMgt),
  LeaveTypeCreate: () => code().then((m) => m.LeaveTypeCreate),
  LeaveTypeMgt: () => code().then((m) => m.LeaveTypeMgt),
  PayItmCreate: () => code().then((m) => m.PayItmCreate),
  PayItmMgt: () => code().then((m) => m.PayItmMgt),
  StaffWorkScheduleCreate: () => code().then((m) => m.StaffWorkScheduleCreate),
  WorkScheduleCreate: () => code().then((m) => m.WorkScheduleCreate),
  WorkScheduleMgt: () => code().then((m) => m.WorkScheduleMgt),

  // Approvers
  StaffApproverCreate: () => code().then((m) => m.StaffApproverCreate),

  // Records
  StaffAddrCreate: () => code().then((m) => m.StaffAddrCreate),
  // Serves new and existing staff: pushed without parameters it starts blank, with a userId it
  // edits that user.
  StaffCreate: () => code().then((m) => m.StaffCreate),
  StaffDetail: () => code().then((m) => m.StaffDetail),
  StaffJobCreate: () => code().then((m) => m.StaffJobCreate),
  StaffMgt: () => code().then((m) => m.StaffMgt),
  StaffPayItmCreate: () => code().then((m) => m.StaffPayItmCreate),
  StaffPayItmMgt: () => code().then((m) => m.StaffPayItmMgt),

  // Pickers
  StaffAuditorSelector: () => code().then((m) => m.StaffAuditorSelector),
  StaffEngineerSelector: () => code().then((m) => m.StaffEngineerSelector),
  StaffSelector: () => code().then((m) => m.StaffSelector),
  StaffSelectorForPayroll: () => code().then((m) => m.StaffSelectorForPayroll),
};
