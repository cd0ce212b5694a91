import { Domain } from '@server/areas/domain';
import { accountActions } from './accounts';
import { demo } from './demo';
import { starter } from './starter';
import { statementActions } from './statement-actions';
import * as tables from './tables';

export const ledgerDomain: Domain = {
  actions: {
    report: [accountActions, statementActions],
  },
  tables,
  starter,
  demo,
};
