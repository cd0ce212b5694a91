import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import { prodName } from '@app/pms/entity/prod-name';
import { ProdRel } from '@app/pms/entity/prod-rel';
import { STOCKKEEPING } from '@server/areas/right-groups';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { listedIds } from '@server/channel/rows';
import { Store } from '@server/store/store';
import { prodRels, prods } from './tables';

/** What products are built from. */
export const productPartActions: Area = {
  ...requireRight([FuncParam.PRODMGT, ...STOCKKEEPING], { getProdRelList }),
  ...requireRight([FuncParam.PRODMGT], { createProdRel, deleteProdRelList }),
};

/** The parts with their names; `relNum1` is how many go into one. */
function getProdRelList(call: Call): { ProdRel: ProdRel[] } {
  const type = call.number('prodRel.relType') || undefined;
  const rels = call.store.find(prodRels, { ...call.criteria(prodRels), type });
  return {
    ProdRel: rels.map((rel) => {
      const part = call.store.first(prods, { prodId: rel.frProdId });
      return { ...part, ...rel, name: part ? prodName(part) : '', relNum1: rel.num1 };
    }),
  };
}

/** A part that is there already gets the new quantity. */
function createProdRel(call: Call): string {
  const {
    frProdId = 0,
    toProdId = 0,
    type = TypeParam.PRODREL_T_BUILD,
    num1,
    rmk,
  } = call.record(prodRels);
  const isListed = (prodId: number) => call.store.count(prods, { prodId }) > 0;
  if (![frProdId, toProdId].every(isListed)) refuse('Please select a product');
  if (!num1) refuse('Please enter the quantity');
  if (contains(call.store, frProdId, toProdId)) refuse('A product can not be a part of itself');
  call.store.upsert(prodRels, { frProdId, toProdId, type }, { num1, rmk });
  return 'Save successfully';
}

/** Whether a product is the other one, or built from it at any depth. */
function contains(store: Store, prodId: number, other: number): boolean {
  // The loop also visits what is added to the set, so a part that many share is looked at once.
  const parts = new Set([prodId]);
  for (const toProdId of parts) {
    for (const { frProdId } of store.find(prodRels, { toProdId })) parts.add(frProdId);
  }
  return parts.has(other);
}

function deleteProdRelList(call: Call): string {
  const deleted = call.store.delete(prodRels, { prodRelId: listedIds(call, prodRels) });
  return deleted ? 'Deleted' : notFound(prodRels);
}
