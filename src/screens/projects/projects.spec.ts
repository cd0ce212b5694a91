/*
 * Runs the project screens against a test server, as the demo user raj. The first test goes from a
 * new category to a project and its parent, and the second covers search, paging and the status
 * options.
 */
import { prjs } from '@server/areas/projects/tables';
import { catgyDatas } from '@server/areas/settings/tables';
import { demoUsers, open } from '@testing/open';
import { PrjCatgyCreate } from './prj-catgy-create';
import { PrjCatgyMgt } from './prj-catgy-mgt';
import { PrjCreate } from './prj-create';
import { PrjMgt } from './prj-mgt';

const [raj] = demoUsers('raj');

it('files a project under a new category and a parent, but not under its own child', async () => {
  const category = await open(PrjCatgyCreate, { as: 'raj' });
  await category.screen.saveAndClose();
  // The new form has no name yet, so the first save must fail and leave the form usable.
  expect(category.dialogs.alertError).toHaveBeenCalledWith('Please enter the name');
  category.screen.record!.name = 'Repairs & Refits';
  await category.screen.saveAndClose();
  expect((await open(PrjCatgyMgt, { as: 'raj' })).text()).toContain('Repairs & Refits Enable');

  raj.do('prj/createPrj', { prj: { name: 'Depot' } });
  const { prjId } = raj.store.first(prjs, { name: 'Depot' })!;
  const { catgyId } = raj.store.first(catgyDatas, { name: 'Repairs & Refits' })!;
  const roof = await open(PrjCreate, { as: 'raj' });
  expect(roof.screen.prjCatgyList.value).toMatchObject([{ catgyId }]);
  Object.assign(roof.screen.record!, { name: 'Roof', catgyId, parId: prjId });
  await roof.screen.saveAndClose();

  const depot = await open(PrjCreate, { as: 'raj', params: { prjId } });
  const parents = depot.screen.parPrjList.value!;
  // Depot is missing from its own choice of parents, while its child Roof is there. The save below
  // must therefore be refused by the server.
  expect(parents).toMatchObject([{ name: 'Roof', catgyId, parId: prjId }]);
  depot.screen.record!.parId = parents[0].prjId;
  await depot.screen.saveAndClose();
  expect(depot.dialogs.alertError).toHaveBeenCalledWith('An entry can not stand under itself');
});

it('keeps the search on further pages, and deletes a project once it is disabled', async () => {
  // Makes Site 10 to Site 21, twelve projects. With a page size of 10 the search needs two pages,
  // and Yard would be a thirteenth row if the second page lost the search.
  for (let at = 10; at < 22; at++) raj.do('prj/createPrj', { prj: { name: `Site ${at}` } });
  raj.do('prj/createPrj', { prj: { name: 'Yard' } });
  const { screen } = await open(PrjMgt, { as: 'raj' });
  await screen.searchCurrPrj('site');
  await screen.loader.more();
  expect(screen.rows).toHaveLength(12);

  const [first] = screen.rows!;
  // Evaluated anew on each call, since the options on offer change with the row's status.
  const offered = () => screen.options.filter(({ show }) => show?.(first) ?? true);
  expect(offered().map(({ text }) => text)).toEqual(['Edit', 'Disable']);
  await offered()[1].run(first);
  expect(offered().map(({ text }) => text)).toEqual(['Edit', 'Enable', 'Delete']);
  await offered()[2].run(first);
  // Site 10 came first by name and is gone, so Site 11 moves up.
  expect(screen.rows![0].name).toBe('Site 11');
});
