/*
 * Checks two rules of projects against the demo data: a category of the wrong type is refused, and
 * a deleted project stays readable by its id while it leaves the list. All tests share one store,
 * opened once when the module loads, so what one test saves is there for the next. The refused
 * calls use the same name as the project created later, which is looked up by that name.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { catgyDatas } from '@server/areas/settings/tables';
import { openDemo } from '@server/testing/demo';
import { prjs } from './tables';

const [mei] = openDemo().users('mei');
/**
 * The ids come back in the order of the two types, so the first is a project category and the
 * second a department. Both are rows of catgyDatas, which is why a mix-up is possible at all.
 */
const [category, department] = [TypeParam.CATGYDATA_T_PRJ, TypeParam.CATGYDATA_T_DEPARTMENT].map(
  (type) => mei.store.first(catgyDatas, { type })!.catgyId,
);
/**
 * Any project that the demo made will do, as the update below is expected to be refused.
 */
const { prjId } = mei.store.first(prjs, {})!;
const name = 'Depot';

// Each case posts an id that exists but has the wrong type: a department as the category of a
// project, a department as num1 of a project category, or a project category as num1 of a
// department. Create and update are both covered, since each checks its own form.
it.each([
  ['prj/createPrj', { prj: { name, catgyId: department } }],
  ['prj/updatePrj', { prj: { prjId, name, catgyId: department } }],
  ['prod/createCatgyData', { catgyData: { name, num1: department } }],
  ['prod/updateCatgyData', { catgyData: { catgyId: category, name, num1: department } }],
  ['confighr/createDepartment', { catgyData: { name, num1: category } }],
])('keeps departments and project categories apart in %s', (action, form) => {
  // The call is wrapped in a function so that the matcher can catch what it throws. A wrong type
  // gets the same answer as an id that isn't there.
  expect(() => mei.do(action, form)).toThrow('does not exist');
});

it('still answers a deleted project, but no longer lists it', () => {
  mei.do('prj/createPrj', { prj: { name, catgyId: category } });
  // The id is taken while the project is still active, and the later calls address the project by
  // it alone.
  const prj = { prjId: mei.store.first(prjs, { name })!.prjId };
  mei.do('prj/disablePrjList', { prjIdList: prj.prjId });
  mei.do('prj/deletePrjListByStat', { prjIdList: prj.prjId });
  // Only the name is compared, so the answer may carry further fields.
  expect(mei.do('prj/getPrjByAttr', { prj })).toMatchObject({ name });
  // The search uses the name that the previous line still found by id, so the empty list comes
  // from the deletion and not from a wrong name.
  expect(mei.do('prj/getPrjList', { prj: { name } })).toEqual({ Prj: [] });
});
