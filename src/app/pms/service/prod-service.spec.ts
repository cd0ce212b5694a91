/*
 * Checks which list action `getProdListByType` calls for each purpose, and that the filter arrives
 * under its prefixed key.
 */
import { TestBed } from '@angular/core/testing';
import { RequestService } from '@app/core/service/request-service';
import { ProdService } from './prod-service';

// The rows for 7 and `undefined` cover the fallback to the sales list. Building and decomposing
// share one action on purpose.
it.each([
  [ProdService.PROD_FOR_PURCHASE, 'prod/getProdListForPurchase.action'],
  [ProdService.PROD_FOR_SALES, 'prod/getCatgyProdListForSales.action'],
  [ProdService.PROD_FOR_BUILD, 'prod/getProdListForBuild.action'],
  [ProdService.PROD_FOR_DECOMPOSE, 'prod/getProdListForBuild.action'],
  [ProdService.PROD_FOR_SALES_ALL, 'prod/getCatgyAllProdListForSales.action'],
  [ProdService.PROD_FOR_ALL, 'prod/getProdList.action'],
  [7, 'prod/getCatgyProdListForSales.action'],
  [undefined, 'prod/getCatgyProdListForSales.action'],
])('offers the products for purpose %s', (purpose, url) => {
  const requestByPostWithToken = vi.fn();
  // Must come before `inject`, which creates the service with its dependencies.
  TestBed.overrideProvider(RequestService, { useValue: { requestByPostWithToken } });
  // The result isn't awaited, so the request has to be made during the call itself.
  void TestBed.inject(ProdService).getProdListByType({ name: 'tea' }, purpose);
  expect(requestByPostWithToken).toHaveBeenCalledWith(
    expect.objectContaining({ url, params: expect.objectContaining({ 'prod.name': 'tea' }) }),
  );
});
