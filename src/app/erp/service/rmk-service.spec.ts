/*
 * Runs the remark service against the test server to show how storing depends on the type. A
 * second memo for the same document replaces the first, whereas a note for a company is added to
 * those already there.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { TypeParam } from '@app/core/entity/type-param';
import { beginSale } from '@server/testing/orders';
import { demoUsers, signIn, startServer } from '@testing/open';
import { RmkService } from './rmk-service';

it('keeps one memo for a document, and many notes for a company', async () => {
  await startServer();
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  await signIn('mei');
  const service = TestBed.inject(RmkService);
  const [mei] = demoUsers('mei');
  const order = { owner: beginSale(mei), type: TypeParam.RMK_T_TRANS, rmk1: '' };
  const memo = async (owner = order.owner) =>
    (await service.getRmkByAttr({ ...order, owner })).data?.rmk1;
  expect(await memo()).toBe('');
  await service.createRmk({ ...order, rmk1: 'Ring twice' });
  await service.createRmk({ ...order, rmk1: 'Ring once' });
  expect(await memo()).toBe('Ring once');
  // A new sale is another owner, so the memo of the first must not show up here.
  expect(await memo(beginSale(mei))).toBe('');
  // `order` itself carries an empty `rmk1`, so storing it blanks the memo.
  await service.createRmk(order);
  expect(await memo()).toBe('');

  const note = { owner: 2, type: TypeParam.RMK_T_PROD_NOTE, rmk1: 'Ring twice' };
  const notes = async () => (await service.getRmkListByAttr(note)).data!.length;
  // The test compares with this count, so notes that company 2 already has don't matter.
  const before = await notes();
  await service.createRmk(note);
  expect(await notes()).toBe(before + 1);
});
