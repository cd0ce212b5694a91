import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { Ent } from '@app/crm/entity/ent';
import { Store } from '@server/store/store';
import { ents } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

/** Inserts a company, with the code that its users can type at sign-in. */
export function insertCompany({ everywhere }: Store, ent: Partial<Ent>): number {
  const { entId } = everywhere.insert(ents, { fullName: ent.name, crtDate: today(), stat, ...ent });
  everywhere.update(ents, entId, { entCode: `C${String(entId).padStart(5, '0')}` });
  return entId;
}
