import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { checkRight, siteGrants } from '@server/channel/rights';
import { move, Movement, MovingDocument } from './move';
import { stockOf } from './picks';
import { companyRecord, warehouseRecord } from './records';
import { findSpace } from './spaces';

const { IL_T_ADD, IL_T_DECREASE } = TypeParam;

/** Corrections of stock by hand. */
export const byHandActions: Area = requireRight([FuncParam.INVTMGT_OWNER_EDIT], {
  addInvtQty: changeCompanyStock(IL_T_ADD),
  decreaseInvtQty: changeCompanyStock(IL_T_DECREASE),
  addInvtWarehouseQty: changeWarehouseStock(IL_T_ADD),
  decreaseInvtWarehouseQty: changeWarehouseStock(IL_T_DECREASE),
});

function changeCompanyStock(type: MovingDocument['type']): Action {
  return (call) => {
    if (siteGrants(call, [FuncParam.WAREHOUSE]).length) {
      refuse('Please change the stock in its warehouse');
    }
    const { prodId } = companyRecord(call, 'invtItm.invtId').prod;
    return moveByHand(call, type, 'invtLog', { prodId, ...postedGoods(call, 'invtItm') });
  };
}

function changeWarehouseStock(type: MovingDocument['type']): Action {
  return (call) => {
    checkRight(call, FuncParam.WAREHOUSE);
    const { prod, warehouse } = warehouseRecord(call, 'invt.invtId');
    const { storageSpaceId } = findSpace(call.store, {
      warehouseId: warehouse.warehouseId,
      storageSpaceId: call.number('storageSpaceItm.storageSpaceId'),
    });
    const goods = { prodId: prod.prodId, storageSpaceId, ...postedGoods(call, 'storageSpaceItm') };
    return moveByHand(call, type, 'storageLog', goods);
  };
}

/** A decrease without a batch number or an expiry date takes from any batch. */
function postedGoods(call: Call, alias: string) {
  return {
    qty: call.field(`${alias}.qty`, 'real'),
    batchRef: call.text(`${alias}.batchRef`).trim() || undefined,
    date1: call.field(`${alias}.date1`, 'day') || undefined,
  };
}

function moveByHand(
  call: Call,
  type: MovingDocument['type'],
  log: string,
  goods: Movement,
): string {
  const ref = call.text(`${log}.text1`);
  const document = { type, ref, rmk: call.field(`${log}.rmk`, 'note'), day: today() };
  // What is left of a product that is no longer stocked can be corrected too.
  const invt = stockOf(call.store, goods.prodId) ? SystemParam.RS_YES : undefined;
  const { portions } = move(call.store, document, { ...goods, invt }, Account.STOCK_DIFFERENCES);
  if (!portions.length) refuse('No Data');
  return 'Update successfully';
}
