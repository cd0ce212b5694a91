/*
 * Lists, creates and changes the products and product categories of the caller's company. The
 * plain requests come from shared builders, which get a table and, for a change of status, the
 * name of the id list, the new status and a rule from status-rules. The functions below handle
 * what needs more: each takes the record from the call, checks the name before it writes, and
 * answers with a message.
 */
import { isDeleteable, isDisable, isEnable } from '@app/core/entity/status-rules';
import { StatusParam } from '@app/core/entity/status-param';
import { Prod } from '@app/pms/entity/prod';
import { Area, count, list, mark, one } from '../channel/area';
import { Call } from '../channel/call';
import { refuse } from '../channel/refusal';
import { prodCatgys, prods } from '../store/tables/pms';

const { COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } = StatusParam;

export const products: Area = {
  getProdList: list(prods),
  getProdListCount: count(prods),
  getProdByAttr: one(prods),
  enableProdAttrList: mark(prods, 'prodAttrIdList', COMMON_ACTIVE, isEnable),
  disableProdAttrList: mark(prods, 'prodAttrIdList', COMMON_UNACTIVE, isDisable),
  deleteProdAttrListByStat: mark(prods, 'prodAttrIdList', COMMON_DELETE, isDeleteable),
  createProd,

  getEntProdCatgyListByAttrOrdering: list(prodCatgys),
  getProdCatgyByAttr: one(prodCatgys),
  createProdCatgy,
  updateProdCatgy,
  enableProdCatgyList: mark(prodCatgys, 'prodCatgyIdList', COMMON_ACTIVE, isEnable),
  disableProdCatgyList: mark(prodCatgys, 'prodCatgyIdList', COMMON_UNACTIVE, isDisable),
  deleteProdCatgyListByStat: mark(prodCatgys, 'prodCatgyIdList', COMMON_DELETE, isDeleteable),
};

function createProd(call: Call): string {
  const record: Partial<Prod> = call.record(prods);
  if (!record.name?.trim()) refuse('Please enter the name');
  const { owner } = call;
  // The form's values are spread first, so owner, frId and stat win over whatever the form holds
  // for them.
  const { prodAttrId } = call.store.insert(prods, {
    ...record,
    owner,
    frId: owner,
    stat: COMMON_ACTIVE,
  });
  // The row's id is known only after the insert, so a second write copies it: the product in row
  // 57 gets prodId 57.
  call.store.update(prods, prodAttrId!, { prodId: prodAttrId });
  return 'Save successfully';
}

function createProdCatgy(call: Call): string {
  const { owner } = call;
  const catgy = call.record(prodCatgys);
  if (!catgy.name?.trim()) refuse('Please enter the name');
  call.store.insert(prodCatgys, {
    ...catgy,
    owner,
    frId: owner,
    entId: owner,
    stat: COMMON_ACTIVE,
  });
  return 'Save successfully';
}

function updateProdCatgy(call: Call): string {
  const { prodCatgyId = 0, ...changes } = call.record(prodCatgys);
  // Unlike at creation, an undefined name passes here; one of nothing but spaces does not.
  if (changes.name?.trim() === '') refuse('Please enter the name');
  // Walking up from the new parent must not lead back here.
  for (let parent = changes.parId; parent; parent = call.store.get(prodCatgys, parent)?.parId) {
    // With 3 under 2 and 2 under 1, moving 1 under 3 visits 3, 2, then 1, and is refused. Once
    // stored, such a ring would keep this loop from ending for a category moved into it.
    if (parent === prodCatgyId) refuse('A category can not stand under itself');
  }
  if (!call.store.update(prodCatgys, prodCatgyId, changes)) refuse('No Data');
  return 'Update successfully';
}
