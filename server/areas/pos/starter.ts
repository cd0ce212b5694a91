import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { NewCompany } from '@server/areas/company/create-company';
import { resources } from './tables';

/** The numbered tables of a restaurant. */
export function starter({ store, edition }: NewCompany): void {
  const type = TypeParam.RESOURCE_PHYSICAL;
  for (let num2 = 1; num2 <= (edition.tables ?? 0); num2++) {
    store.insert(resources, { type, name: String(num2), num2, stat: StatusParam.COMMON_ACTIVE });
  }
}
