import { Domain } from '@server/areas/domain';
import { accountActions } from './accounts';
import { demo } from './demo';
import { starter } from './starter';
import * as tables from './tables';

export const ledgerDomain: Domain = {
  actions: {
    report: [accountActions],
  },
  tables,
  starter,
  demo,
};
