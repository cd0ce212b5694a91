import { Prod } from '@app/pms/entity/prod';
import { prods } from '@server/areas/products/tables';
import { DemoUser } from '@server/demo/demo-user';

/** Creates a product, and gives its stored row. */
export function addProduct(user: DemoUser, prod: Partial<Prod>) {
  user.do('prod/createProd', { prod });
  return user.latest(prods);
}
