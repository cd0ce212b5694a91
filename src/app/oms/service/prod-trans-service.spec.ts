/*
 * Checks that a search for orders goes to the action that belongs to their type.
 */
import { TestBed } from '@angular/core/testing';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { ProdTransService } from './prod-trans-service';

// The last two rows, a type without an action of its own and no type, fall back to the general
// list.
it.each([
  [TypeParam.PRODTRANS_T_S, 'trans/getSaleProdTransList.action'],
  [TypeParam.PRODTRANS_T_Q, 'trans/getQuotationProdTransList.action'],
  [TypeParam.PRODTRANS_T_S_REL, 'trans/getProdTransList.action'],
  [undefined, 'trans/getProdTransList.action'],
])('lists the orders of type %s', (transType, url) => {
  const requestByPostWithToken = vi.fn();
  // Must come before inject, which creates the service with this fake.
  TestBed.overrideProvider(RequestService, { useValue: { requestByPostWithToken } });
  void TestBed.inject(ProdTransService).searchProdTransList({ transType });
  expect(requestByPostWithToken).toHaveBeenCalledWith(expect.objectContaining({ url }));
});
