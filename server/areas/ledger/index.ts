/*
 * Gathers the ledger's actions, tables, document kind, starter and demo data into one domain.
 * Journals and their lines answer under `mny`; accounts, statements and the reading of a single
 * line under `report`.
 */
import { Domain } from '@server/areas/domain';
import { accountActions } from './accounts';
import { demo } from './demo';
import { journalLineActions, singleLineActions } from './journal-lines';
import { journalActions } from './journals';
import { journalKind } from './kinds';
import { starter } from './starter';
import { statementActions } from './statement-actions';
import * as tables from './tables';

export const ledgerDomain: Domain = {
  actions: {
    mny: [journalActions, journalLineActions],
    report: [accountActions, singleLineActions, statementActions],
  },
  tables,
  documents: [journalKind],
  starter,
  demo,
};
