import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { NewCompany } from '@server/areas/company/create-company';
import { rmks } from '@server/documents/tables';

/** The preset notes for the lines of an order. */
export function starter({ store, owner, edition, localName }: NewCompany): void {
  const type = TypeParam.RMK_T_PROD_NOTE;
  for (const note of edition.notes) {
    store.insert(rmks, { owner, type, rmk1: localName(note), stat: StatusParam.COMMON_ACTIVE });
  }
}
