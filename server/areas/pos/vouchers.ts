/*
 * Ties vouchers to counter orders through num1, the id of the order, and takes them off again.
 * Both changes need an open counter order.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { isWithdrawn } from '@server/areas/orders/orders';
import { orders } from '@server/areas/orders/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { openCounterOrder } from './counter';
import { vouchers } from './tables';

/** A voucher is used while an order carries it that is neither cancelled nor deleted. */
export const voucherActions: Area = requireRight([FuncParam.POS], {
  checkVoucherAsUsed,
  getVoucherListByProdTrans: (call) => {
    // A voucher taken off its order has 0 here, so 0 must not be used for a search.
    const num1 = call.number('voucher.num1') || refuse('The order was not found');
    return { Voucher: call.store.find(vouchers, { num1 }) };
  },
  removeTransVoucher: (call) => {
    const num1 = openCounterOrder(call.store, call.number('voucher.num1')).prodTransId;
    // Both values must match, so a voucher can be taken only off the order that carries it.
    const voucher = { voucherId: call.id(vouchers), num1 };
    return call.store.update(vouchers, voucher, { num1: 0 }) ? 'Done' : notFound(vouchers);
  },
});

function checkVoucherAsUsed(call: Call): string {
  const { store } = call;
  const { prodTransId } = openCounterOrder(store, call.number('voucher.num1'));
  const voucher = store.first(vouchers, { ref: call.text('voucher.ref') });
  if (!voucher) refuse('This voucher does not exist');
  // No order is found for a voucher with 0, which makes it free to use.
  const carrier = store.get(orders, voucher.num1);
  if (carrier && !isWithdrawn(carrier.stat)) refuse('It had been used');
  store.update(vouchers, voucher.voucherId, { num1: prodTransId });
  return 'Done';
}
