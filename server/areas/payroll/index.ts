/*
 * Gathers the actions, tables and document kinds of payrolls and funds into one domain, where the
 * actions on payroll lines belong to the payroll group.
 */
import { Domain } from '@server/areas/domain';
import { demo } from './demo';
import { fundActions } from './funds';
import { fundKind, payrollKind } from './kinds';
import { lineActions } from './lines';
import { payrollActions } from './payrolls';
import { starter } from './starter';
import * as tables from './tables';

export const payrollDomain: Domain = {
  actions: {
    fund: [fundActions],
    payroll: [payrollActions, lineActions],
  },
  tables,
  documents: [payrollKind, fundKind],
  starter,
  demo,
};
