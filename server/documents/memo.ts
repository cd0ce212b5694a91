import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Rmk } from '@app/erp/entity/rmk';
import { storeOfOrder } from '@server/areas/orders/orders';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { list } from '@server/channel/standard-actions';
import { rmks } from './tables';

/** Free texts beside other records: one for a record and type, and many notes for a company. */
export const memoActions: Area = signedIn({
  getRmkByAttr,
  getRmkList: list(rmks),
  getRmkById: (call) => call.store.get(rmks, call.number('rmkId')) ?? refuse('No Data'),
  createRmk,
});

function getRmkByAttr(call: Call): Rmk {
  const owner = call.number('rmk.owner');
  const type = call.number('rmk.type');
  const store = type === TypeParam.RMK_T_TRANS ? storeOfOrder(call, owner) : call.store;
  return store.first(rmks, { owner, type }) ?? Object.assign(new Rmk(), { owner, type });
}

function createRmk(call: Call): string {
  const [owner, type] = [call.number('rmk.owner'), call.number('rmk.type')];
  const { rmk1 } = call.record(rmks);
  if (!owner || !type) refuse('Please Save First.');
  saveRmk(call, owner, type, rmk1);
  return 'Save successfully';
}

/** A new text replaces the old one, and an empty one removes it. */
export function saveRmk({ store }: Call, owner: number, type: number, rmk1?: string): void {
  if (type !== TypeParam.RMK_T_PROD_NOTE) store.delete(rmks, { owner, type });
  if (rmk1) store.insert(rmks, { owner, type, rmk1, stat: StatusParam.COMMON_ACTIVE });
}

/** Says of one record what was said of another. */
export function copyRmk(call: Call, type: number, from = 0, to = 0): void {
  saveRmk(call, to, type, call.store.first(rmks, { owner: from, type })?.rmk1);
}
