import { PAY_READERS } from '@server/areas/right-groups';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { users } from '@server/channel/tables';

/** The staff member whom a field of the form names. */
export function postedStaffId(call: Call, field: string): number {
  return call.field(field, users) || refuse('Please select a staff member');
}

/** Refuses a caller who may not read what this staff member is paid. */
export function checkMayReadPay(call: Call, staffId: number): void {
  if (staffId !== call.user) checkRight(call, ...PAY_READERS);
}
