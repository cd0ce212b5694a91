/*
 * Turns the parts of a service order into a sale and gives access to such sales. The sale is an
 * ordinary order of its own type, so listing and cancelling go through the shared order code,
 * behind the right to rental sales. sellParts links the two by writing the sale's number on the
 * service order.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { cancelOrders } from '@server/areas/orders/cancellation';
import { listOrders } from '@server/areas/orders/lists';
import { createRentalSale } from '@server/areas/orders/rental-orders';
import { prods } from '@server/areas/products/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { findAddress } from '@server/documents/addresses';
import { partsOf } from './service-lines';
import { serviceContactKey } from './site-contact';
import { ServiceOrder, serviceOrders } from './tables';

export const salesActions: Area = requireRight([FuncParam.RENTAL_SALES], {
  getRentalServiceSalesList: (call) => listOrders(call, [TypeParam.PRODTRANS_T_P_S]),
  cancelRentalSalesList: cancelOrders,
});

/** Sells the parts of a service order. Free ones are sold too, since they have to leave the stock. */
export function sellParts(call: Call, order: ServiceOrder): void {
  const { store } = call;
  const { rentalServiceId, toId, serviceDate: transDate, custRef } = order;
  const parts = partsOf(store, rentalServiceId);
  // An order without parts gets no sale, and its link stays as it was.
  if (!parts.length) return;
  const prodTransId = createRentalSale(call, {
    head: { toId, transDate, rmk: `${call.say('Service Order')} ${custRef}` },
    lines: parts.map(({ prodId, qtyProd: qty, price }) => {
      // The tax comes from the product and not from the part; it stays undefined if the product
      // isn't found.
      const taxId = store.first(prods, { prodId })?.salesTaxId;
      return { prodId, qty, price, taxId };
    }),
    site: findAddress(store, serviceContactKey(rentalServiceId)),
  });
  // reopenServiceOrder finds the order by this number. Closing again overwrites it, which cuts the
  // tie to the earlier sale.
  store.update(serviceOrders, rentalServiceId, { prodTransId });
}
