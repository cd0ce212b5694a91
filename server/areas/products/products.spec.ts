/*
 * Tests the product actions from the outside: users send them as a client would, and the tests
 * then read the store or a later answer. They cover what an update may change, how sub prices
 * follow their product, who can see an icon, which supplier price counts, and how parts nest. The
 * users are opened once for all tests, and each test creates products of its own.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { openDemo } from '@server/testing/demo';
import { addProduct } from '@server/testing/products';
import { PHOTO } from '@server/testing/uploads';
import { adoptProduct } from './adopted';
import { prods } from './tables';

const [mei, wei, chen] = openDemo().users('mei', 'wei', 'chen');

/**
 * The result also serves as `prodAttrId`, since `insertProd` gives a new product the same number
 * for both ids.
 */
const createProd = (name: string) => addProduct(mei, { name }).prodId;

it("keeps a product's owner and status, whatever the form says", () => {
  const prodAttrId = createProd('Tea');
  // `updateProd` passes on the posted columns without naming these two, so the test guards that a
  // form can neither hand a product to another company nor delete it.
  const prod = {
    prodAttrId,
    name: 'Green tea',
    owner: chen.owner,
    stat: StatusParam.COMMON_DELETE,
  };
  mei.do('prod/updateProd', { prod });
  expect(mei.store.get(prods, prodAttrId)).toMatchObject({
    name: 'Green tea',
    owner: mei.owner,
    stat: StatusParam.COMMON_ACTIVE,
  });
});

it('changes sub prices along with their product, but for what they have of their own', () => {
  const former = { name: 'Chai', price: 10, cost: 4, unit: 'pack' };
  const { prodAttrId } = addProduct(mei, former);
  for (const subName of ['Small', 'Large']) {
    mei.do('prod/saveProdPrice', { prod: { parProdAttrId: prodAttrId, subName, price: 10 } });
  }
  const large = mei.store.first(prods, { parProdAttrId: prodAttrId, subName: 'Large' })!;
  mei.do('prod/updateProd', { prod: { ...large, cost: 9 } });
  // Small still has the product's former cost of 4, so it follows to 5, while Large keeps its own
  // 9. Both prices stay at 10 although they equalled the former price, because `price` is among
  // the columns that a sub price never takes over.
  const changes = { name: 'Masala Chai', price: 12, cost: 5 };
  mei.do('prod/updateProd', { prod: { ...former, ...changes, prodAttrId } });
  expect(mei.store.find(prods, { parProdAttrId: prodAttrId })).toMatchObject([
    { name: 'Masala Chai', subName: 'Small', price: 10, cost: 5, unit: 'pack' },
    { name: 'Masala Chai', subName: 'Large', price: 10, cost: 9, unit: 'pack' },
  ]);
});

it('shows the icon that was saved with a product to colleagues, and takes no other address', () => {
  const upload = () => mei.do('file/uploadProdIconPhoto', {}, PHOTO) as string;
  const see = (address: string) => wei.do('file/image', { id: address.split('id=')[1] });
  const { prodAttrId } = addProduct(mei, { name: 'Assam', img: upload() });
  const save = (img: string) =>
    mei.do('prod/updateProd', { prod: { prodAttrId, name: 'Assam', img } });
  const iconOf = () => mei.store.get(prods, prodAttrId)!.thumbImg;
  const first = iconOf();
  see(first);
  // Once the second icon is saved, no product uses the first, so `dropIcon` deletes its file.
  save(upload());
  expect(() => see(first)).toThrow('not found');
  see(iconOf());
  // This upload is wei's, and `postedIcon` accepts a new address only for a file that is still
  // private to the caller, here mei.
  const waiting = wei.do('file/uploadAttendancePhoto', {}, PHOTO) as string;
  for (const img of ['\\\\host/x?a=1', 'https://host/x?id=1', waiting]) {
    expect(() => save(img)).toThrow('not found');
  }
  // The unchanged address passes because it equals the former one, and `dropIcon` keeps the file
  // as the product still uses it.
  save(iconOf());
  see(iconOf());
});

it('sells a sub price once its product is saved with several prices, and no longer than that', () => {
  const { PROD_PRICE_MULTI, PROD_PRICE_UNIT } = TypeParam;
  const { prodAttrId } = addProduct(mei, { name: 'Sencha', price: 10 });
  mei.do('prod/saveProdPrice', { prod: { parProdAttrId: prodAttrId, subName: 'Tin', price: 4 } });
  const { prodAttrId: subId } = mei.latest(prods);
  const isOnSale = () => mei.store.get(prods, subId)!.stat === StatusParam.COMMON_ACTIVE;
  const save = (priceType: number) =>
    mei.do('prod/updateProd', { prod: { prodAttrId, name: 'Sencha', priceType } });
  expect(isOnSale()).toBe(false);
  save(PROD_PRICE_MULTI);
  expect(isOnSale()).toBe(true);
  save(PROD_PRICE_UNIT);
  // Enabling works out the status of the sub prices anew from the price type, so a product with a
  // single price comes back on sale without them.
  mei.do('prod/disableProdAttrList', { prodAttrIdList: prodAttrId });
  mei.do('prod/enableProdAttrList', { prodAttrIdList: prodAttrId });
  expect(isOnSale()).toBe(false);
});

it('buys at the newest price of each kind that was agreed with a supplier', () => {
  const { prodId, prodAttrId } = addProduct(mei, { name: 'Gyokuro', price: 30 });
  const agree = (price: number, kind: number) =>
    mei.do('prod/saveProdSupplierPrice', {
      prodPrice: { prodId, prodAttrId, owner: chen.owner, price, kind },
    });
  agree(20, 1);
  agree(24, 2);
  // Replaces the 20, which has the same kind, and leaves the 24 alone. The lowest kind takes
  // precedence, so the purchase below costs 18.
  agree(18, 1);
  const asked = { prod: { prodId }, member: { entId: chen.owner } };
  expect(mei.do('prod/getProdByAttrWithInvtForPurchase', asked)).toMatchObject({ cost: 18 });
  expect(mei.do('prod/getProdSupplierPriceList', { prodPrice: { prodId } })).toMatchObject({
    ProdPrice: [{ price: 24 }, { price: 18 }],
  });
});

it('lets no product become a part of itself, at any depth', () => {
  const [hamper, box, lid] = ['Hamper', 'Box', 'Lid'].map(createProd);
  const addPart = (toProdId: number, frProdId: number) =>
    mei.do('prod/createProdRel', { prodRel: { toProdId, frProdId, num1: 1 } });
  addPart(hamper, box);
  addPart(box, lid);
  // A part may be reached by two ways, here directly and through the box; only a circle is
  // refused.
  addPart(hamper, lid);
  expect(() => addPart(lid, lid)).toThrow('a part of itself');
  // The walk from the hamper finds the box and then the lid, which is the very product that the
  // hamper would go into.
  expect(() => addPart(lid, hamper)).toThrow('a part of itself');
  expect(() => addPart(lid, lid + 0.5)).toThrow('not a whole number');
});

it("keeps prices and parts, but no other brand, for a product from another company's catalogue", () => {
  const theirs = addProduct(chen, { name: 'Lychee' });
  adoptProduct(mei, chen.owner, theirs.prodId);
  const { prodId, prodAttrId } = mei.store.first(prods, { name: 'Lychee' })!;
  const prodPrice = { prodId, prodAttrId, owner: chen.owner, price: 4 };
  // No kind is posted, so the price is stored under the default kind, 1.
  mei.do('prod/saveProdSupplierPrice', { prodPrice });
  const asked = { prod: { prodId }, member: { entId: chen.owner } };
  expect(mei.do('prod/getProdByAttrWithInvtForPurchase', asked)).toMatchObject({ cost: 4 });

  const brandRel = { relId: prodId, brandId: 1 };
  expect(() => mei.do('brand/saveBrandRel', { brandRel })).toThrow('was not found');

  const toProdId = createProd('Fruit Basket');
  mei.do('prod/createProdRel', { prodRel: { toProdId, frProdId: prodId, num1: 6 } });
  expect(mei.do('prod/getProdRelList', { prodRel: { toProdId } })).toMatchObject({
    ProdRel: [{ name: 'Lychee', relNum1: 6 }],
  });
});
