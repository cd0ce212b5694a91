/*
 * Drives the product form and its price and part editors against a test server, from typed fields
 * to what is stored and shown again. Pages are opened as a demo user, with navigation and dialogs
 * whose calls can be checked, while the store and the demo users' own requests prepare and inspect
 * data without a page. A picker is answered by setting what the modal resolves to before the click
 * that opens it.
 */
import { TestBed } from '@angular/core/testing';
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';
import { ProdPrice } from '@app/pms/entity/prod-price';
import { ProdService } from '@app/pms/service/prod-service';
import { stmts } from '@server/areas/ledger/tables';
import { brands, prodCatgys, prodPrices, prods } from '@server/areas/products/tables';
import { taxes } from '@server/areas/settings/tables';
import { users } from '@server/channel/tables';
import { beginSale } from '@server/testing/orders';
import { PHOTO } from '@server/testing/uploads';
import { fillForm } from '@testing/fill-form';
import { demoUsers, open, startServer } from '@testing/open';
import { ProdCreate } from './prod-create';
import { ProdRelBuildCreate } from './prod-rel-build-create';
import { ProdRelPriceCreate } from './prod-rel-price-create';
import { ProdSubPriceCreate } from './prod-sub-price-create';

const as = 'mei';

/**
 * Reads the product straight from the server's store, so a test sees what was saved and not what a
 * form still holds. The name must exist, since the result is not checked.
 */
async function stored(name: string): Promise<Prod> {
  return (await startServer()).first(prods, { name })!;
}

it('shows a saved product again with every field and its brand', async () => {
  const { screen, fixture, navigation, waitForReplies, store } = await open(ProdCreate, { as });
  const { prod } = screen.record!;
  const { barcode, text1 } = prod;
  // A new form already holds the next reference and barcode. The reference is written over below,
  // while the barcode is kept and compared at the end.
  expect([barcode, text1]).toEqual(['000001', '000001']);
  const company = store.of(store.first(users, { userName: as })!.owner);
  const [salesTaxId, purchaseTaxId] = company.find(taxes).map(({ taxId }) => taxId);
  // The first rows found are enough here, since the test is about the ids coming back unchanged
  // and not about which account suits which side.
  const [salesStmtId, purchaseStmtId, invtStmtId] = company.find(stmts).map(({ stmtId }) => stmtId);
  // The photo is uploaded beforehand, because the product itself stores only the path that the
  // upload returns.
  const icon = demoUsers(as)[0].do('file/uploadProdIconPhoto', {}, PHOTO) as string;
  const fields: Partial<Prod> = {
    name: 'Rooibos & Honey',
    text1: 'TEA-900',
    prodType: 9,
    kind: 3,
    prodCatgyId: company.first(prodCatgys, {})!.prodCatgyId,
    unit: 'box',
    price: 12.345,
    cost: 6.5,
    curr: 'SGD',
    priceType: 3,
    salesTaxId,
    salesStmtId,
    salesDescri: 'Two lines\nof text',
    purchaseTaxId,
    purchaseStmtId,
    purchaseDescri: 'By the box',
    invt: 1,
    invtStmtId,
    qtyLowAlert: 2.5,
    img: icon,
    thumbImg: icon,
  };
  Object.assign(prod, fields);
  const brand = store.first(brands, { name: 'Larkhill' })!;
  // The modal must have its answer before the click, because the form takes the brand from what
  // the modal resolves to.
  navigation.modal.mockResolvedValue(brand);
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('form-pick')!.click();
  await waitForReplies();
  await screen.saveAndClose();
  expect(navigation.close).toHaveBeenCalled();

  const { prodAttrId } = await stored('Rooibos & Honey');
  // A second page is opened so that the values come from the server and not from the record of the
  // first form.
  const again = await open(ProdCreate, { as, params: { prodAttrId } });
  expect(again.screen.record!.prod).toMatchObject({ ...fields, barcode });
  expect(again.text()).toContain('Larkhill');
});

it('tells when the product is saved, but its brand is not', async () => {
  const { prodAttrId } = await stored('Oolong Tea, 500 g');
  const opened = await open(ProdCreate, { as, params: { prodAttrId } });
  // No brand has the id 9999, so the product request succeeds and the brand request after it
  // fails. The user gets one alert, and the page still closes because the product is stored.
  opened.navigation.modal.mockResolvedValue({ brandId: 9999, name: 'Withdrawn' });
  (opened.fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('form-pick')!.click();
  await opened.waitForReplies();
  await opened.screen.saveAndClose();
  expect(opened.dialogs.alertError).toHaveBeenCalledExactlyOnceWith('The brand was not saved');
  expect(opened.navigation.close).toHaveBeenCalled();
});

it.each([
  ['asks once a brand is picked', 'Larkhill', 1],
  ['asks nothing after a look at the picker', undefined, 0],
])('%s before it is left', async (_, name, questions) => {
  const { screen, fixture, navigation, dialogs, waitForReplies, store } = await open(ProdCreate, {
    as,
  });
  // Without a name the modal resolves to undefined, like a picker closed without a choice. The
  // draft then keeps its old brand and leaving needs no question.
  navigation.modal.mockResolvedValue(name && store.first(brands, { name }));
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('form-pick')!.click();
  await waitForReplies();
  await screen.back();
  expect(dialogs.confirm).toHaveBeenCalledTimes(questions);
});

it('saves nothing as long as the product is not there', async () => {
  const params = { prodAttrId: 9999 };
  const { screen, fixture, store, navigation, text } = await open(ProdCreate, { as, params });
  expect(text()).toContain('The product was not found Try Again');
  const count = store.count(prods);
  const save = (fixture.nativeElement as HTMLElement).querySelector('save-bar ion-button');
  expect(save).toHaveProperty('disabled', true);
  // The button is disabled already; calling the method directly proves that saving without a
  // loaded record also does nothing by itself.
  await screen.saveAndClose();
  expect(store.count(prods)).toBe(count);
  expect(navigation.close).not.toHaveBeenCalled();
});

it('keeps what was typed when the server refuses it', async () => {
  const { screen, dialogs, navigation } = await open(ProdCreate, { as });
  const { barcode } = await stored('Jasmine Tea, 500 g');
  // The barcode is taken from a product that exists, which makes the server refuse the new one.
  Object.assign(screen.record!.prod, { name: 'Another Tea', barcode });
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenCalledWith('This barcode belongs to Jasmine Tea, 500 g');
  expect(navigation.close).not.toHaveBeenCalled();
  expect(screen.record!.prod).toMatchObject({ name: 'Another Tea', barcode });
});

it('sells a product in several forms, each at its price', async () => {
  const parent = await stored('Masala Chai Blend');
  // The editor gets the parent product and adds one form of it, with a name and a price of its
  // own.
  const editor = await open(ProdSubPriceCreate, { as, params: { currParProd: parent } });
  Object.assign(editor.screen.record!, { subName: 'Sample', price: 1.5 });
  await editor.screen.saveAndClose();

  const { prodAttrId } = parent;
  const { screen, text } = await open(ProdCreate, { as, params: { prodAttrId } });
  expect(text()).toMatch(/Price List Add Sample 1\.50.*250 g pouch 9\.50/);
  // The parent gets a new name and price after the form was added. The name must reach the sale
  // line, but the price must not: the line below says Spiced Chai - Sample at 1.5, not 17.
  Object.assign(screen.record!.prod, { name: 'Spiced Chai', price: 17 });
  await screen.saveAndClose();

  const [mei] = demoUsers(as);
  const { prodId } = mei.store.first(prods, { subName: 'Sample' })!;
  const { price } = mei.do('prod/getProdByAttrWithInvtForSales', { prod: { prodId } }) as Prod;
  const line = mei.do('trans/createProdTransItmForSale', {
    prodTrans: { prodTransId: beginSale(mei) },
    prodTransItm: { prodId, price, qty: 1 },
  });
  expect(line).toMatchObject({ prodName: 'Spiced Chai - Sample', price: 1.5 });

  const again = await open(ProdCreate, { as, params: { prodAttrId } });
  const form = again.fixture.nativeElement as HTMLElement;
  // The first match belongs to the first row, Sample, and its last option deletes it. The 250 g
  // pouch is then the first entry after Add.
  form.querySelector<HTMLElement>('prod-sub-prices ion-item-option:last-child')!.click();
  await again.waitForReplies();
  expect(again.text()).toMatch(/Price List Add 250 g pouch 9\.50/);
});

it('buys from a supplier at the price agreed with it', async () => {
  const currProd = await stored('Oolong Tea, 500 g');
  const currProdPriceType = TypeParam.PRODPRICE_SUPPLIER_MEMBER;
  const editor = await open(ProdRelPriceCreate, { as, params: { currProd, currProdPriceType } });
  // The same editor is saved three times, with one more field filled in each time, which shows
  // that the company is checked before the price.
  await editor.screen.saveAndClose();
  expect(editor.dialogs.alertError).toHaveBeenCalledWith('Please select a company');
  editor.screen.record!.owner = 3;
  await editor.screen.saveAndClose();
  expect(editor.dialogs.alertError).toHaveBeenLastCalledWith('Please enter the price');
  editor.screen.record!.price = 10;
  await editor.screen.saveAndClose();

  const { text } = await open(ProdCreate, { as, params: { prodAttrId: currProd.prodAttrId } });
  expect(text()).toMatch(/Supplier Purchase Price .* 上海春风贸易 10\.00/);
  const costFrom = async (company: number) => {
    const asked = { 'prod.prodId': currProd.prodId, 'member.entId': company };
    const { data } = await TestBed.inject(ProdService).getProdByAttrWithInvtForPurchase(asked);
    return [data?.cost, data?.costHasTax];
  };
  // The second number includes 9% tax: 10 × 1.09 = 10.9 and 14.8 × 1.09 = 16.132. Company 4 was
  // given no price in this test, so the 10 agreed with company 3 must not show up for it.
  expect(await costFrom(3)).toEqual([10, 10.9]);
  expect(await costFrom(4)).toEqual([14.8, 16.132]);
});

it('gives a price to no other supplier than the one for whom it was typed', async () => {
  const currProd = await stored('Earl Grey, 100 bags');
  const { prodId, prodAttrId } = currProd;
  const [mei] = demoUsers(as);
  mei.do('prod/saveProdSupplierPrice', { prodPrice: { prodId, prodAttrId, owner: 3, price: 10 } });
  const currProdPrice = mei.latest(prodPrices);
  const currProdPriceType = TypeParam.PRODPRICE_SUPPLIER_MEMBER;
  const params = { currProd, currProdPriceType, currProdPrice };
  const mine = await open(ProdRelPriceCreate, { as, params });
  // Both pages start from the same stored price of supplier 3. The first to save changes the
  // price, and the other then changes only the supplier.
  const theirs = await mine.openBeside();
  await fillForm(theirs, (label) => label === 'Price');
  await theirs.screen.saveAndClose();
  await fillForm(mine, (label) => label === 'Supplier');
  await mine.screen.saveAndClose();
  const { owner, price } = mei.latest(prodPrices);
  // The new supplier gets the 10 that its own page was showing. The price typed on the other page
  // was meant for supplier 3 and must not move along.
  expect(owner).not.toBe(3);
  expect(price).toBe(10);
});

it("keeps a distributor's price after its access is disabled", async () => {
  const currProd = await stored('Oolong Tea, 500 g');
  const { prodAttrId } = currProd;
  const [mei, { owner }] = demoUsers(as, 'siti');
  const prodPrice = { prodAttrId, owner, price: 12 };
  mei.do('prod/saveProdDistributorPrice', { prodPrice });
  mei.do('ent/disableRelComListForDistributor', { entIdList: owner });
  // Runs when the test ends, even after a failed expectation, so the distributor does not stay
  // disabled for other tests.
  onTestFinished(() => void mei.do('ent/enableRelComListForDistributor', { entIdList: owner }));
  const { text } = await open(ProdCreate, { as, params: { prodAttrId } });
  expect(text()).toMatch(/Distributor Purchase Price .* Kopi Corner 12\.00/);

  const asked = { prodPrice: { prodAttrId } };
  // The reply holds the list under the key ProdPrice; its first entry is handed to the editor as
  // the price to change.
  const { ProdPrice: prices } = mei.do('prod/getProdDistributorPriceList', asked) as {
    ProdPrice: ProdPrice[];
  };
  const currProdPriceType = TypeParam.PRODPRICE_DISTRIBUTOR;
  const params = { currProd, currProdPriceType, currProdPrice: prices[0] };
  const editor = await open(ProdRelPriceCreate, { as, params });
  expect(editor.text()).toContain('Kopi Corner');
  editor.screen.record!.price = 11;
  await editor.screen.saveAndClose();
  // Changing the price of a distributor without access must go through without an alert, as only
  // its access has ended and not the agreement.
  expect(editor.dialogs.alertError).not.toHaveBeenCalled();
});

it('hides the sides that its kind rules out, and none while it has no kind', async () => {
  const { screen, fixture, waitForReplies } = await open(ProdCreate, { as });
  // Each pair gives a kind and the headings it leaves. For Inventory is expected in each case,
  // because the kind rules out only the sales and purchase sides.
  for (const [kind, sides] of [
    [undefined, ['For Sales', 'For Purchase']],
    [TypeParam.PROD_K_P, ['For Purchase']],
    [TypeParam.PROD_K_S, ['For Sales']],
    [TypeParam.PROD_K_N_P_S, []],
  ] as const) {
    // A missing kind is written as 0, which matches none of the kinds that hide a side.
    screen.record!.prod.kind = kind ?? 0;
    await waitForReplies();
    const titles = (fixture.nativeElement as HTMLElement).querySelectorAll('h2');
    expect([...titles].map((title) => title.textContent)).toEqual([...sides, 'For Inventory']);
  }
});

it('adds a part, which can then only be deleted', async () => {
  const prod = await stored('Jasmine Tea, 500 g');
  const editor = await open(ProdRelBuildCreate, { as, params: { prod } });
  editor.navigation.modal.mockResolvedValue(await stored('Gift Box, Large'));
  (editor.fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('form-pick')!.click();
  await editor.waitForReplies();
  await editor.screen.saveAndClose();

  const form = await open(ProdCreate, { as, params: { prodAttrId: prod.prodAttrId } });
  const parts = (form.fixture.nativeElement as HTMLElement).querySelector('prod-parts')!;
  // The row shows the quantity 1 and then Delete as its option, with no option to edit in between.
  expect(form.text()).toContain('Add Source Product Gift Box, Large 1 Delete');
  // Tapping the part itself must open no editor either.
  parts.querySelector('ion-item')!.click();
  expect(form.navigation.modal).not.toHaveBeenCalled();
});

it('only shows what comes from the catalogue of another company', async () => {
  const { prodAttrId } = await stored('Genmaicha, 250 g');
  // The product's frId now differs from its owner, which is how the form recognises a product it
  // may show but not save.
  (await startServer()).update(prods, prodAttrId!, { frId: 3 });
  const { text } = await open(ProdCreate, { as, params: { prodAttrId } });
  expect(text()).toContain('For Sales');
  expect(text()).not.toContain('Save');
});

// Both cases set the same two tags. The office stores them as 2,9, in text3 and 0 in text4, while
// the other site leaves text3 empty although the record held tags.
it.each([
  { as: 'mei', name: 'Earl Grey, 100 bags', isOffice: false, tags: { text3: '' } },
  { as: 'grace', name: 'Mono Copier A4', isOffice: true, tags: { text3: '2,9,', text4: '0' } },
])(
  'asks for the model and the tags of a product only where the site is an office ($as)',
  async ({ as, name, isOffice, tags }) => {
    const { prodAttrId } = await stored(name);
    const { screen, text } = await open(ProdCreate, { as, params: { prodAttrId } });
    expect(text().includes('Model')).toBe(isOffice);
    screen.record!.tags.scenesTagIdList = [2, 9];
    await screen.saveAndClose();
    expect(await stored(name)).toMatchObject(tags);
  },
);
