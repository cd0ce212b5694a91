import { Domain } from '@server/areas/domain';
import { printActions } from '@server/documents/printing';
import { contractKind, quotaKind } from './agreement-kinds';
import { decisionActions, operatorActions } from './agreements';
import { contractLineActions } from './contract-lines';
import { contractActions } from './contracts';
import { demo } from './demo';
import { installationActions } from './installations';
import { quotaActions } from './quotations';
import * as tables from './tables';

export const rentalDomain: Domain = {
  actions: {
    audit: [decisionActions],
    rental: [
      printActions,
      quotaActions,
      contractActions,
      contractLineActions,
      installationActions,
      operatorActions,
    ],
  },
  tables,
  documents: [quotaKind, contractKind],
  demo,
};
