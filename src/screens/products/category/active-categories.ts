import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ProdCatgy } from '@app/pms/entity/prod-catgy';

/** The query for the categories of a company that a form offers. */
export function activeCategories(owner: number): ProdCatgy {
  const criteria = { type: TypeParam.PRODCATGY_T_PROD, stat: StatusParam.COMMON_ACTIVE, owner };
  return Object.assign(new ProdCatgy(), criteria);
}
