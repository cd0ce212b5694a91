/*
 * Sets up partners, invoices and payments for tests by sending the forms a user would send and
 * then reading the stored rows. The invoice that `bill` returns is what `payInvoice` takes, and
 * the id from `addPartner` can serve as the `frId` or `toId` of a bill.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { CustAttr } from '@app/crm/entity/cust-attr';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Invoice } from '@server/areas/invoices/tables';
import { members } from '@server/areas/partners/tables';
import { Payment, payments } from '@server/areas/payments/tables';
import { DemoUser } from '@server/demo/demo-user';
import { submitInvoice } from './invoices';
import { submitOrder } from './orders';
import { addProduct } from './products';

const { RS_YES, RS_NO } = SystemParam;

/** Adds a company that is both customer and supplier, and gives its id. */
export function addPartner(
  user: DemoUser,
  custAttr: Partial<CustAttr> = {},
  firstName = 'Amber Works',
): number {
  const member = { firstName, cust: RS_YES, supplier: RS_YES };
  user.do('user/createMember', { user: member, custAttr });
  // The highest `entId` is taken for the new company, so this has to run right after the creation.
  return user.store.first(members, {}, 'entId DESC')!.entId;
}

/** Orders and invoices something untaxed: a purchase from `frId`, or a sale to `toId`. */
export function bill(user: DemoUser, head: Partial<ProdTrans>, price: number): Invoice {
  // With `{ toId: 7 }` there is no `frId`, so this is a sale. A `transType` in `head` still wins,
  // because `head` is spread after it.
  const transType = head.frId ? TypeParam.PRODTRANS_T_P : TypeParam.PRODTRANS_T_S;
  const { prodId } = addProduct(user, { name: 'Advice', invt: RS_NO });
  const transId = submitOrder(user, { transType, ...head }, [{ prodId, qty: 1, price }]);
  return submitInvoice(user, transId);
}

/**
 * Pays with today's date unless `form` brings its own `transDate`.
 */
export function payInvoice(user: DemoUser, { invId }: Invoice, form: Partial<MnyTrans>): Payment {
  user.do('mny/payInvByMnyTrans', { inv: { invId }, mnyTrans: { transDate: today(), ...form } });
  return user.latest(payments);
}
