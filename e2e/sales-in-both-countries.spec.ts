/*
 * Sells as mei and as chen, each with their own language, tax rate and totals, in the same walk:
 * first a service alone, then the service together with tea. The service is entered through the
 * records before the browser signs in, so that its barcode can be scanned. Each sale goes through
 * order and then bill, which leaves the page where the next order can begin.
 */
import assert from 'node:assert/strict';
import { it } from 'node:test';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { taxes } from '@server/areas/settings/tables';
import { addProduct } from '@server/testing/products';
import zh from '../src/assets/i18n/zh.json';
import { App } from './app';
import { openRecords } from './records';
import { stepsOn, tap } from './steps';

const [TEA, PRINTING] = ['2900000000018', '4711'];

const app = await App.start();

// The service costs 0.0545 before tax. With 9% that is 0.059405, and 10000 pieces make 594.05; two
// teas at 18.50 add 40.33 with tax, for 634.38. With 13% the price is 0.061585 and the first total
// 615.85. A price rounded to 0.06 would give 600.00, so these figures show that the small digits
// survive.
for (const { user, dictionary, customer, tea, warehouse, invoice, priceWithTax, totals } of [
  {
    user: 'mei',
    dictionary: {},
    customer: 'Daniel Tan',
    tea: 'Jasmine Tea, 500 g',
    warehouse: 'Main Warehouse',
    invoice: 'Create Invoice',
    priceWithTax: '0.059405',
    totals: ['594.05', '634.38'],
  },
  {
    user: 'chen',
    dictionary: zh,
    customer: '外滩茶馆',
    tea: '西湖龙井 250克',
    warehouse: '主仓库',
    invoice: 'Create Income',
    priceWithTax: '0.061585',
    totals: ['615.85', '1,221.53'],
  },
]) {
  it(`sells cheap services, alone and with goods, as ${user}`, async () => {
    const records = openRecords(app, user);
    const tax = records.store.first(taxes, { type: TypeParam.TAX_T_SALES });
    addProduct(records, {
      name: 'Label printing',
      barcode: PRINTING,
      unit: 'pc',
      price: 0.0545,
      salesTaxId: tax?.taxId,
      kind: TypeParam.PROD_K_P_S,
      invt: SystemParam.RS_NO,
    });
    const page = await app.signIn(user);
    const { front, press, answer, fill, pick, scanItem, expectScreen, print, expectClosed } =
      stepsOn(page, dictionary);
    // A text without a translation stays as it is, so mei's empty dictionary gives the texts
    // themselves.
    const say = (text: string) => (dictionary as Record<string, string>)[text] ?? text;

    /** Orders so many pieces of each product, with the tax inside the prices from then on. */
    async function order(items: [barcode: string, name: string, qty: string][], total: string) {
      await press('Create');
      await tap(page.locator('biz-action-popover').getByText(say('Sale'), { exact: true }));
      await tap(page.locator('sale form-pick').first());
      await pick(customer);
      for (const [barcode, name, qty] of items) {
        await scanItem(barcode, name);
        await fill({ 'Qty.': qty });
        await press('Done');
        await expectScreen('sale', name);
      }
      // The total is checked before and after the switch, because moving the tax into the prices
      // must not change what the customer pays.
      await front.locator('draft-bar').getByText(total).waitFor();
      await tap(front.getByRole('switch', { name: say('Price Inclusive Tax') }));
      await front.getByText(say('Inclusive')).first().waitFor();
      await front.locator('draft-bar').getByText(total).waitFor();
      await press('Submit');
      await expectClosed('sale');
      await tap(front.getByText(say('Sales'), { exact: true }).first());
      await tap(front.getByText(total).first());
      await press('Create DO');
      await press('Done');
    }

    // Starts where order or the picking ends, and goes back twice so that order can press Create
    // again.
    async function bill(total: string): Promise<void> {
      await press('Delivery');
      await press(invoice);
      await expectScreen('inv-with-do', total);
      await press('Done');
      await expectScreen('order-detail', 'Pending Receiving Invoices');
      await press('Back');
      await press('Back');
    }

    await order([[PRINTING, 'Label printing', '10000']], totals[0]);
    const printed = await print();
    assert.ok(printed.includes(`${priceWithTax} ${totals[0]}`), printed);
    await bill(totals[0]);

    await order(
      [
        [PRINTING, 'Label printing', '10000'],
        [TEA, tea, '2'],
      ],
      totals[1],
    );
    await press('Picking');
    await answer(warehouse);
    await expectScreen('do-picking', tea);
    // A count does not wait, so it proves something only after the tea has shown that the picking
    // form is filled.
    assert.equal(await front.getByText('Label printing').count(), 0);
    await press('Done');
    await bill(totals[1]);
  });
}
