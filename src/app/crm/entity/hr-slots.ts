/*
 * Leave types, claim types and work schedules are rows of `SystemInfo`, whose slots are texts with
 * general names. These tables say which slot holds what, for the screens and the server alike.
 */

export const LeaveTypeSlot = {
  /** The number of a standard kind. Entitlements and requests name the type by it. */
  kind: 'val1',
  name: 'text1',
  validMonths: 'val2',
  defaultDays: 'val3',
} as const;

export const ClaimTypeSlot = {
  /** The number of a standard kind. Claims name the type by it. */
  kind: 'val1',
  name: 'text1',
  /** One of `ClaimScope`. */
  scope: 'val2',
  /** The `stmtId` of the account to which its claims are booked. */
  account: 'ext3',
} as const;

/** Whether a claim goes to the approvers of HR claims, or to those of the others. */
export const ClaimScope = { HR: '1', NON_HR: '2' } as const;

export const WorkScheduleSlot = {
  name: 'text4',
  /** From 1 for Monday to 7 for Sunday, each followed by a comma: "3,1,". */
  weekdays: 'text3',
  /** Both times are written "09:00". */
  startTime: 'text1',
  endTime: 'text2',
  workHours: 'val1',
  breakHours: 'val2',
  overtimeMultiple: 'float1',
  /** The minutes that one may come late, and leave early. */
  lateAllowance: 'val3',
  leaveEarlyAllowance: 'ext3',
} as const;
