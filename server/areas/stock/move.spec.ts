/*
 * Checks how `move` values goods, which batches it takes them from, and when it passes over a
 * line. Each test gets a fresh product from `newProduct`, with functions that bring it in or take
 * it out and give the value moved. Calls build on each other within a test, since the price of one
 * movement depends on the batches left by those before it.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Account } from '@server/areas/ledger/account';
import { balanceOf, checkBooks } from '@server/testing/books';
import { openDemo } from '@server/testing/demo';
import { addProduct } from '@server/testing/products';
import { move, Movement } from './move';
import { pick, release } from './picks';
import { batches, stockLogs } from './tables';

const { IL_T_STORING, IL_T_SHIPING, PROD_T_SERVICE } = TypeParam;
const { RS_YES, RS_NO } = SystemParam;

function newProduct(more = {}) {
  const [mei] = openDemo().users('mei');
  const { store } = mei;
  const prod = { name: 'Saffron', cost: 2, invt: RS_YES, ...more };
  const { prodId } = addProduct(mei, prod);
  const mover =
    (type: typeof IL_T_STORING | typeof IL_T_SHIPING) =>
    (qty: number, movement: Partial<Movement> = {}, day = today()) =>
      move(store, { type, ref: 'X-1', day }, { prodId, qty, ...movement }, Account.FIXED_ASSETS)
        .value;
  // Without a filter on `qtyLeft`, emptied batches show up as 0.
  const left = () => store.find(batches, { prodId }).map(({ qtyLeft }) => qtyLeft);
  return { store, prodId, left, receive: mover(IL_T_STORING), deliver: mover(IL_T_SHIPING) };
}

describe('move', () => {
  it("prices what comes in as given, else at the average, else at the product's cost", () => {
    // With a cost of 2, the first ten are worth 20. After ten more at 3, the average is 50 / 20 =
    // 2.5, so two are worth 5. A price of 0 is a given price, not a missing one.
    const { store, receive } = newProduct();
    const before = balanceOf(store, Account.FIXED_ASSETS);
    expect([receive(10), receive(10, { price: 3 }), receive(2), receive(1, { price: 0 })]).toEqual([
      20, 30, 5, 0,
    ]);
    expect(balanceOf(store, Account.FIXED_ASSETS)).toBeCloseTo(before - 55);
    checkBooks(store);
  });

  it('gives what comes back after the last piece has left the worth that this had', () => {
    // The product's cost is 2, so a result of 20 shows that the last batch's price goes before it.
    const { receive, deliver } = newProduct();
    receive(10, { price: 20 });
    expect([deliver(10), receive(1)]).toEqual([200, 20]);
  });

  it('takes the oldest batches first, to the last cent, and never more than there is', () => {
    const { store, prodId, left, receive, deliver } = newProduct();
    // The day in the future is logged as today, so the batch received second is the older one.
    receive(0.3, { price: 50 }, '2999-01-01');
    receive(3, { price: 10 / 3 }, '2020-01-01');
    // Three units at 3.333333 are worth 10.00, then 6.67, then 3.33, which gives 3.33 and 3.34.
    // The 1.1 take the last 3.33 and 0.1 × 50 = 5 from the newer batch.
    expect([deliver(1), deliver(1), deliver(1.1), deliver(0.1)]).toEqual([3.33, 3.34, 8.33, 5]);
    expect(() => deliver(0.2)).toThrow('Not enough stock');
    expect(left()).toEqual([0.1, 0]);
    const days = store.find(stockLogs, { prodId }).map(({ crtDate }) => crtDate);
    expect(days.slice(0, 2)).toEqual([today(), '2020-01-01']);
    checkBooks(store);
  });

  it('keeps picked goods for whoever picked them, until they are released', () => {
    const { store, prodId, left, receive, deliver } = newProduct();
    receive(4, { price: 1 });
    receive(4, { price: 10 });
    const pickSome = (qty: number) =>
      pick(store, { prodId, qty }).map(({ batch, qty }) => ({ invtItmId: batch.invtItmId, qty }));
    // The second pick gets the one piece left of the first batch and two of the other, so only two
    // remain free.
    const [first, second] = [pickSome(3), pickSome(3)];
    expect(() => deliver(3)).toThrow('Not enough stock');
    expect(deliver(1)).toBe(10);
    // The picked goods are worth 1 + 2 × 10, and the fourth piece comes from the free rest at 10.
    expect(deliver(4, { picked: second })).toBe(31);
    release(store, first);
    expect(deliver(2)).toBe(2);
    expect(left()).toEqual([1, 0]);
    checkBooks(store);
  });

  it.each([
    ['a product that is not stocked', { invt: RS_NO }, {}, []],
    ['a service', { prodType: PROD_T_SERVICE }, {}, []],
    ['a line written before its product was stocked', {}, { invt: RS_NO }, []],
    ['no line written while its product was stocked', { invt: RS_NO }, { invt: RS_YES }, [5]],
  ])('passes over %s', (_, prod, line, expected) => {
    // The line's own `invt` decides if it has one, otherwise the product does.
    const { left, receive } = newProduct(prod);
    receive(5, line);
    expect(left()).toEqual(expected);
  });
});
