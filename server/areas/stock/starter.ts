import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { NewCompany } from '@server/areas/company/create-company';
import { warehouses } from './tables';

export function starter({ store, owner, localName }: NewCompany): void {
  store.insert(warehouses, {
    owner,
    name: localName('Main Warehouse'),
    type: TypeParam.WAREHOUSE_T_STORAGE,
    stat: StatusParam.COMMON_ACTIVE,
  });
}
