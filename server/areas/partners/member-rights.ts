import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { Customer } from '@app/crm/entity/customer';
import { BUYING, PAYABLES, RECEIVABLES, SELLING } from '@server/areas/right-groups';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkRight, hasRight } from '@server/channel/rights';

const { BIZMEMMGT, BIZMEM_SUPPLIER, DOMGT, DOPURCHASEMGT, EXPENSEMGT, INCOMEMGT, PRODMGT } =
  FuncParam;

/** Includes those who enter other expenses, since that form names a customer. */
export const CUSTOMER_READERS = [
  BIZMEMMGT,
  ...SELLING,
  ...RECEIVABLES,
  INCOMEMGT,
  EXPENSEMGT,
  DOMGT,
];

/** Includes those who manage products, since they enter each supplier's price. */
export const SUPPLIER_READERS = [BIZMEM_SUPPLIER, ...BUYING, ...PAYABLES, DOPURCHASEMGT, PRODMGT];

export const MEMBER_READERS = [...CUSTOMER_READERS, ...SUPPLIER_READERS];

export const MEMBER_EDITORS = [BIZMEMMGT, BIZMEM_SUPPLIER];

type Roles = Partial<Pick<Customer, 'cust' | 'supplier'>>;

export function mayReadMember(call: Call, member: Roles): boolean {
  return hasRight(call, ...rightsByRole(member, CUSTOMER_READERS, SUPPLIER_READERS));
}

/** A member who is both a customer and a supplier may be edited with either right. */
export function checkMayEditMember(call: Call, member: Roles): void {
  checkRight(call, ...rightsByRole(member, [BIZMEMMGT], [BIZMEM_SUPPLIER]));
}

/** One role follows from the list to which a member is added. Any other choice takes both rights. */
export function checkRoles(call: Call, member: Roles, known?: Roles): void {
  const isChosen = known
    ? isCustomer(member) !== isCustomer(known) || isSupplier(member) !== isSupplier(known)
    : isCustomer(member) === isSupplier(member);
  if (!isChosen) return;
  if (!isCustomer(member) && !isSupplier(member)) refuse('Please select customer or supplier');
  for (const right of MEMBER_EDITORS) checkRight(call, right);
}

function isCustomer({ cust }: Roles): boolean {
  return cust === SystemParam.RS_YES;
}

export function isSupplier({ supplier }: Roles): boolean {
  return supplier === SystemParam.RS_YES;
}

/** A member without any role counts as a customer. */
function rightsByRole(member: Roles, forCustomer: number[], forSupplier: number[]): number[] {
  if (!isSupplier(member)) return forCustomer;
  return isCustomer(member) ? [...forCustomer, ...forSupplier] : forSupplier;
}
