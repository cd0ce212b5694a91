/*
 * Lists the products that a distributor can order from a supplier, and takes products off that
 * list. Either company may ask: a Sides function turns the caller and the other company into the
 * two roles, and the same two actions then serve both. Removal leaves the product itself alone and
 * adds a row to unassignedProds.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { storeOfAssignments, supplierProducts, Viewer } from '@server/areas/cross-company';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuseIfEmpty } from '@server/channel/refusal';
import { listedIds } from '@server/channel/rows';
import { agreedCost } from './catalogue';
import { prods, unassignedProds } from './tables';

/** Tells which of the caller's company and the other one distributes, and which supplies. */
type Sides = (call: Call, other: number) => { distributor: Viewer; supplier: number };

/**
 * Keeps the caller's store but puts the other company in as owner, so that prices and assignments
 * are those of the distributor.
 */
const asSupplier: Sides = ({ store, owner }, other) => ({
  distributor: { store, owner: other },
  supplier: owner,
});
const asDistributor: Sides = (call, other) => ({ distributor: call, supplier: other });

/** The products that a distributor can order from a supplier. */
export const assignedProductActions: Area = {
  ...requireRight([FuncParam.DISTRIBUTORMGT], {
    getAssignedProdList: listAssigned(asSupplier),
    deleteAssignedProdList: unassign(asSupplier),
  }),
  ...requireRight([FuncParam.DISTRIBUTOR_SUPPLIER_MGT], {
    getAssignedProdListForDistributor: listAssigned(asDistributor),
    deleteAssignedProdListForDistributor: unassign(asDistributor),
  }),
};

function listAssigned(sides: Sides): Action {
  return (call) => {
    const { distributor, supplier } = sides(call, call.number('prod.owner'));
    const onSale = { stat: StatusParam.COMMON_ACTIVE };
    const rows = supplierProducts(distributor, supplier).find(onSale, call.page(prods));
    // An agreed cost of 0 means the list price, so a product at 20 without an agreement shows 20.
    return {
      Prod: rows.map((prod) => ({
        ...prod,
        distributeCost: agreedCost(distributor, prod) || prod.price,
      })),
    };
  };
}

function unassign(sides: Sides): Action {
  return (call) => {
    const { distributor, supplier } = sides(call, call.number('owner'));
    const store = storeOfAssignments(distributor, supplier);
    const listed = { prodAttrId: listedIds(call, prods) };
    const assigned = supplierProducts(distributor, supplier).find(listed);
    // The ids are looked up among this supplier's products first, so foreign ones are passed over.
    // If none is left, the request is refused.
    for (const { prodAttrId } of refuseIfEmpty(assigned)) {
      store.insert(unassignedProds, { entId: distributor.owner, prodAttrId });
    }
    return 'Deleted';
  };
}
