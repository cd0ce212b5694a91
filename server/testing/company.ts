import { starters } from '@server/areas';
import { createCompany } from '@server/areas/company/create-company';
import { editions } from '@server/areas/company/editions';
import { Store } from '@server/store/store';

/** Registers a company beside the demo ones: a trading company in Singapore, unless it differs. */
export function registerCompany(
  store: Store,
  userName: string,
  differences?: Partial<Parameters<typeof createCompany>[2]>,
) {
  return createCompany(store, starters, {
    name: 'Newcomer',
    edition: editions[0],
    loc: 'SG',
    lang: 'en',
    userName,
    secret: Buffer.alloc(0),
    ...differences,
  });
}
