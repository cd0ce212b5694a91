/*
 * Binds the requests on product categories to the standard actions. Any signed-in user may read
 * them, but changes need the PRODMGT right, and creating or updating one also passes requireName
 * first.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { Answer, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import {
  create,
  disable,
  enable,
  list,
  one,
  remove,
  requireName,
  update,
} from '@server/channel/standard-actions';
import { prodCatgys } from './tables';

/** The categories of the catalogue, each under another or under none. */
export const productCategoryActions: Area = {
  ...signedIn({
    getEntProdCatgyListByAttrOrdering: list(prodCatgys),
    getProdCatgyByAttr: one(prodCatgys),
  }),
  ...requireRight([FuncParam.PRODMGT], {
    createProdCatgy: requireName(prodCatgys, createProdCatgy),
    updateProdCatgy: requireName(prodCatgys, update(prodCatgys)),
    enableProdCatgyList: enable(prodCatgys),
    disableProdCatgyList: disable(prodCatgys),
    deleteProdCatgyListByStat: remove(prodCatgys),
  }),
};

/**
 * The owner differs from call to call, so the standard action is built anew for each and run at
 * once.
 */
function createProdCatgy(call: Call): Answer {
  return create(prodCatgys, { frId: call.owner, entId: call.owner })(call);
}
