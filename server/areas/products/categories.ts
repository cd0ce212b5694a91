import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import {
  disable,
  enable,
  list,
  one,
  remove,
  requireName,
  update,
} from '@server/channel/standard-actions';
import { prodCatgys } from './tables';

const { COMMON_ACTIVE } = StatusParam;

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

function createProdCatgy(call: Call): string {
  const { owner } = call;
  const own = { owner, frId: owner, entId: owner, stat: COMMON_ACTIVE };
  call.store.insert(prodCatgys, { ...call.record(prodCatgys), ...own });
  return 'Save successfully';
}
