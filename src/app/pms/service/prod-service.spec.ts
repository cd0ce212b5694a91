import { TestBed } from '@angular/core/testing';
import { TypeParam } from '@app/core/entity/type-param';
import { RequestService } from '@app/core/service/request-service';
import { ProdService } from './prod-service';

it.each([
  [TypeParam.PROD_FOR_PURCHASE, 'prod/getProdListForPurchase.action'],
  [TypeParam.PROD_FOR_SALES, 'prod/getCatgyProdListForSales.action'],
  [TypeParam.PROD_FOR_BUILD, 'prod/getProdListForBuild.action'],
  [TypeParam.PROD_FOR_DECOMPOSE, 'prod/getProdListForBuild.action'],
  [TypeParam.PROD_FOR_SALES_ALL, 'prod/getCatgyAllProdListForSales.action'],
  [TypeParam.PROD_FOR_ALL, 'prod/getProdList.action'],
  [7, 'prod/getCatgyProdListForSales.action'],
  [undefined, 'prod/getCatgyProdListForSales.action'],
])('offers the products for purpose %s', (purpose, url) => {
  const requestByPostWithToken = vi.fn();
  TestBed.overrideProvider(RequestService, { useValue: { requestByPostWithToken } });
  void TestBed.inject(ProdService).getProdListByType({ name: 'tea' }, purpose);
  expect(requestByPostWithToken).toHaveBeenCalledWith(
    expect.objectContaining({ url, params: expect.objectContaining({ 'prod.name': 'tea' }) }),
  );
});
