/*
 * Checks the product search on the device's own copy against a test server whose rows the tests
 * control. The rows are entered once, and before each test a user signs in and the copy is
 * awaited. Tests then change the server's store, the copy or both, and compare what the search
 * gives. Since no test restores the store as a whole, added rows such as the nuts stay for later
 * tests, and the order of the tests matters.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { ProdRmk } from '@app/pms/entity/prod-rmk';
import { ProdService } from '@app/pms/service/prod-service';
import { prods } from '@server/areas/products/tables';
import { users } from '@server/channel/tables';
import { Store } from '@server/store/store';
import { signIn, startServer } from '@testing/open';
import { LocalDataService } from './local-data-service';
import { ProdLocalService } from './prod-local-service';
import { ProdRmkLocalService } from './prod-rmk-local-service';

const { PROD_K_P_S, PROD_K_P, PROD_K_S, PROD_K_N_P_S } = TypeParam;
const { PROD_FOR_ALL, PROD_FOR_PURCHASE, PROD_FOR_SALES, PROD_FOR_SALES_ALL } = ProdService;

let store: Store;
let local: LocalDataService;
let service: ProdLocalService;

/**
 * The given fields come last and override the defaults, so a row is active and of kind PROD_K_P_S
 * unless the test says otherwise.
 */
function add(prod: Partial<Prod>): void {
  store.insert(prods, { stat: StatusParam.COMMON_ACTIVE, kind: PROD_K_P_S, ...prod });
}

async function find(name: string, purpose: number = PROD_FOR_ALL): Promise<string[]> {
  // The fixed ordering lets the tests compare whole lists of names.
  const criteria = { name, ordering: 'prod.name ASC' };
  const { data } = await service.getProdListByType(criteria, purpose);
  return data!.map((prod) => prod.name);
}

beforeAll(async () => {
  const everywhere = await startServer();
  // The rows must belong to the owner of the user who signs in before each test.
  store = everywhere.of(everywhere.first(users, { userName: 'raj' })!.owner!);
  // Removes the products that the server starts with, so that the expected lists can be exact.
  store.delete(prods, {});
  // Lets a search for the cutter find the hex bolt, whose own name lacks the word.
  const sub = { subProd: SystemParam.RS_YES, subName: 'with cutter' };
  add({ name: 'Hex bolt', kind: PROD_K_P, barcode: '0042', ...sub });
  add({ name: 'BOLT cutter', kind: PROD_K_S, barcode: '77' });
  // The quote and the percent sign have a meaning in SQL, and the search must take them as plain
  // characters. The barcode repeats that of the cutter on purpose.
  add({ name: "O'Hara's 100% oil", barcode: '77' });
  add({ name: 'Old bolt', kind: PROD_K_N_P_S });
  add({ name: 'Plain bolt', kind: 0 });
  add({ name: 'Bolt of another age', stat: StatusParam.COMMON_UNACTIVE });
});

beforeEach(async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  await signIn('raj');
  local = TestBed.inject(LocalDataService);
  service = TestBed.inject(ProdLocalService);
  // The tests read the copy directly, so they must not begin before it is there.
  await vi.waitUntil(() => local.has('prod'), 10_000);
});

it('finds products on the device', async () => {
  // Case is ignored and the word may stand anywhere in the name; the inactive bolt stays out.
  expect(await find('bolt')).toEqual(['BOLT cutter', 'Hex bolt', 'Old bolt', 'Plain bolt']);
  // Of the four bolts just one has a kind for purchase; kind 0 and PROD_K_N_P_S turn up only when
  // all are asked for.
  expect(await find('bolt', PROD_FOR_PURCHASE)).toEqual(['Hex bolt']);
  expect(await find('', PROD_FOR_SALES)).toEqual(['BOLT cutter', "O'Hara's 100% oil"]);
  expect(await find('', PROD_FOR_SALES_ALL)).toHaveLength(2);
  expect(await find("o'h")).toEqual(["O'Hara's 100% oil"]);
  expect(await find('0% o')).toEqual(["O'Hara's 100% oil"]);
  // If the percent sign were a wildcard, this would find every bolt.
  expect(await find('b%t')).toEqual([]);
  // The copy was filled before this row was entered, so finding it shows that a search without a
  // local match looks further.
  add({ name: 'Brass nut' });
  expect(await find('nut')).toEqual(['Brass nut']);
  store.delete(prods, { name: 'Brass nut' });
  // The accent and the trailing space must not prevent a match.
  expect(await find('óil ')).toEqual(["O'Hara's 100% oil"]);
  expect(await find('0042')).toEqual(['Hex bolt']);
  expect(await find('CUTTER')).toEqual(['BOLT cutter', 'Hex bolt']);
});

it('takes a product from the device only when it is the one that was meant', () => {
  expect(local.findOne('prod', { barcode: '0042' })).toMatchObject({ name: 'Hex bolt', kind: 2 });
  // Two products share this barcode, so neither is given. An empty barcode likewise identifies
  // none.
  expect(local.findOne('prod', { barcode: '77' })).toBeUndefined();
  expect(local.findOne('prod', { barcode: '' })).toBeUndefined();
});

it('serves the old rows until all the new ones are there', async () => {
  const before = local.find('prod', {})!.length;
  store.transaction(() => {
    for (let i = 0; i < 1100; i++) add({ name: `Nut ${i}` });
  });
  const refill = service.updateProdData();
  // The refill is still under way here, yet the copy counts as present and gives the old number of
  // rows.
  await vi.waitUntil(() => local.has('prod'));
  expect(local.find('prod', {})).toHaveLength(before);
  await refill;
  expect(local.find('prod', {})).toHaveLength(before + 1100);
  // The set drops repeated names, so a size of 1100 proves that no nut was lost or stored in place
  // of another.
  expect(new Set(await find('nut')).size).toBe(1100);
});

it('fetches the products again only when one was entered or taken off sale', async () => {
  const getProdList = vi.spyOn(TestBed.inject(ProdService), 'getProdList');
  // With nothing new, one call of getProdList is enough to find that out, and renew answers false.
  expect(await local.renew('prod')).toBe(false);
  expect(getProdList).toHaveBeenCalledOnce();
  add({ name: 'Bolt of tomorrow' });
  expect(await local.renew('prod')).toBe(true);
  expect(await find('bolt')).toContain('Bolt of tomorrow');
  // The row stays in the store and only its status changes, which renew must notice as well.
  store.update(prods, { name: 'Bolt of tomorrow' }, { stat: StatusParam.COMMON_UNACTIVE });
  expect(await local.renew('prod')).toBe(true);
  expect(await find('bolt')).not.toContain('Bolt of tomorrow');
});

it('gives further pages of products that the copy lacks', async () => {
  for (let i = 0; i < 12; i++) add({ name: `Washer ${i}` });
  // The index counts rows, not pages: of 12 washers, skipping 10 leaves 2.
  const nextPage = { name: 'washer', index: 10, size: 10 };
  expect((await service.getProdListByType(nextPage, PROD_FOR_ALL)).data).toHaveLength(2);
});

it('keeps an article of the help whose new text can not be had', async () => {
  const articles = TestBed.inject(ProdRmkLocalService);
  const article = Object.assign(new ProdRmk(), { prodRmkId: 99_999, rmk: 'How to begin' });
  // The test puts the article into the device's copy only, not into the server's store.
  local.save('prodRmk', article);
  await articles.saveProdRmk({ ...article, text2: 'Begin' });
  // The edit must not reach the copy by itself, so text2 is still empty and the old text is kept.
  expect(articles.getProdRmkById(99_999)).toMatchObject({ rmk: 'How to begin', text2: '' });
});
