import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { list, one, requireName, setStatus, update } from '@server/channel/standard-actions';
import { prodCatgys } from './tables';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

/** The categories of the catalogue, each under another or under none. */
export const productCategoryActions: Area = {
  ...signedIn({
    getEntProdCatgyListByAttrOrdering: list(prodCatgys),
    getProdCatgyByAttr: one(prodCatgys),
  }),
  ...requireRight([FuncParam.PRODMGT], {
    createProdCatgy: requireName(prodCatgys, createProdCatgy),
    updateProdCatgy: requireName(prodCatgys, update(prodCatgys)),
    enableProdCatgyList: setStatus(prodCatgys, 'prodCatgyIdList', COMMON_ACTIVE, isEnable),
    disableProdCatgyList: setStatus(prodCatgys, 'prodCatgyIdList', COMMON_UNACTIVE, isDisable),
    deleteProdCatgyListByStat: setStatus(
      prodCatgys,
      'prodCatgyIdList',
      COMMON_DELETE,
      isDeleteable,
    ),
  }),
};

function createProdCatgy(call: Call): string {
  const { owner } = call;
  const own = { owner, frId: owner, entId: owner, stat: COMMON_ACTIVE };
  call.store.insert(prodCatgys, { ...call.record(prodCatgys), ...own });
  return 'Save successfully';
}
