/*
 * Runs the product ID actions against demo data, from making IDs for stocked pieces to
 * registering, deleting and logging them. Both tests begin with `withGrinders`, which stocks a new
 * product through the actions a form would call, and then read the made rows from the store, since
 * `create` answers with no more than a count.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { funcs } from '@server/channel/tables';
import { openDemo } from '@server/testing/demo';
import { addProduct } from '@server/testing/products';
import { prodCodes } from './tables';

/** Kopi Corner, which has no warehouses, with a new product of this quantity. */
function withGrinders(qty: number) {
  const [siti, mei] = openDemo().users('siti', 'mei');
  const { prodId: invtId } = addProduct(siti, { name: 'Grinder', invt: SystemParam.RS_YES });
  siti.do('invt/addInvtQty', { invtItm: { invtId, qty }, invtLog: { text1: 'Found' } });
  const create = () => siti.do('prod/createProdCodeListByInvt', { invt: { invtId } });
  return { siti, mei, create };
}

it('gives each whole piece one product ID, a thousand at a time, and replaces a deleted one', () => {
  const { siti, create } = withGrinders(1002.5);
  // The half piece gets no ID: 1002.5 counts as 1002, of which the first call makes 1000 and the
  // second the other 2.
  expect([create(), create()]).toEqual(['Product IDs created: 1000', 'Product IDs created: 2']);
  expect(create).toThrow('No piece in stock lacks a product ID');
  // A deleted ID keeps its row but no longer counts, so the batch has 1001 for 1002 pieces and
  // lacks one again.
  const { prodCodeId } = siti.store.first(prodCodes, {})!;
  siti.do('prod/deleteProdCodePoolListByStat', { prodCodePoolIdList: prodCodeId });
  expect(create()).toBe('Product IDs created: 1');
});

it("registers a company's own code once, and tells the position only in the full log", () => {
  const { siti, mei, create } = withGrinders(1);
  create();
  const { prodCodeId, code } = siti.store.first(prodCodes, {})!;
  const register = (prodCodeCodeList: string, user = siti) =>
    user.do('prod/registerProdCodeListWithProdCodeLogAttr', {
      prodCodeCodeList,
      prodCodeLog: { text1: '1.3|103.8' },
    });
  expect(() => register(' ')).toThrow('Please enter the product ID');
  // Mei works for another company, in whose store this code isn't found.
  expect(() => register(code, mei)).toThrow('unknown');
  register(code);
  expect(() => register(code)).toThrow('already registered');
  expect(() => siti.do('prod/deleteProdCodeListByStat', { prodCodeIdList: prodCodeId })).toThrow(
    'no longer',
  );

  const log = (action: string) => siti.do(`prod/${action}`, { prodCodeLog: { prodCodeId } });
  // The empty object stands for the line written when the ID was made; the second line is the
  // registration.
  const lines = (text1: string) => ({ ProdCodeLog: [{}, { toName: 'Siti Aziz', text1 }] });
  expect(log('getProdCodeLogListForPublic')).toMatchObject(lines(''));
  expect(log('getProdCodeLogList')).toMatchObject(lines('1.3|103.8'));
  siti.store.delete(funcs, { roleId: 0, val: FuncParam.PRODCODE_CHECK_ALL_DATA });
  expect(() => log('getProdCodeLogList')).toThrow('right');
});
