/*
 * Checks that an action code picks the right list URL, for both the Rel and the RelCom variant,
 * and that a name filter reaches the request as `rel.frName`.
 */
import { TestBed } from '@angular/core/testing';
import { RequestService } from '@app/core/service/request-service';
import { RelService } from './rel-service';

// The last three codes have no list of their own and must fall back to the plain one.
it.each([
  [RelService.REL_PENDING_INV, 'ForPendingInv'],
  [RelService.REL_PENDING_PAYMENT, 'ForPendingPaid'],
  [RelService.REL_OVERDUE, 'ForOverdue'],
  [RelService.REL_LATEST_MON_PURCHASE, 'ForPurchase'],
  [RelService.REL_LATEST_MON_QUOTATION, 'ForLatestMonQuotation'],
  [RelService.REL_LATEST_MON_PAID, 'ForLatestMonPaid'],
  [0, ''],
  [undefined, ''],
  [7, ''],
])('lists the relations that %s names', (action, list) => {
  const requestByPostWithToken = vi.fn();
  TestBed.overrideProvider(RequestService, { useValue: { requestByPostWithToken } });
  const service = TestBed.inject(RelService);
  void service.getRelListByActionType({ frName: 'tea' }, action);
  void service.getRelComListByActionType({ frName: 'tea' }, action);
  const params = { 'rel.frName': 'tea' };
  // The nested array also fixes the number and order of the calls: one request per method, Rel
  // first.
  expect(requestByPostWithToken.mock.calls).toMatchObject([
    [{ url: `mny/getRelList${list}.action`, params }],
    [{ url: `mny/getRelComList${list}.action`, params }],
  ]);
});
