/*
 * Gives a new company twelve tables if its edition includes the right to manage resources.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { NewCompany } from '@server/areas/company/create-company';
import { Store } from '@server/store/store';
import { resources } from './tables';

const TABLES = 12;

export function starter({ store, edition }: NewCompany): void {
  if (edition.rights.includes(FuncParam.RESOURCEMGT)) addTables(store);
}

/** Gives a company numbered tables at which guests can sit, unless it has some. */
export function addTables(store: Store): void {
  // One stored resource is enough to stop here, so a second run adds nothing.
  if (store.count(resources)) return;
  const type = TypeParam.RESOURCE_PHYSICAL;
  for (let num2 = 1; num2 <= TABLES; num2++) {
    // The number is kept as a name and as num2, an integer.
    store.insert(resources, { type, name: String(num2), num2, stat: StatusParam.COMMON_ACTIVE });
  }
}
