/*
 * Joins the claim actions, tables, document kinds and demo data into one domain.
 */
import { Domain } from '@server/areas/domain';
import { claimActions } from './claims';
import { demo } from './demo';
import { claimKinds } from './kinds';
import * as tables from './tables';

export const claimsDomain: Domain = {
  actions: {
    claim: [claimActions],
  },
  tables,
  documents: claimKinds,
  demo,
};
