/*
 * Gathers the asset actions, tables, document kind and demo data into the one domain object
 * exported here.
 */
import { Domain } from '@server/areas/domain';
import { assetActions } from './assets';
import { demo } from './demo';
import { assetKind } from './kinds';
import * as tables from './tables';

export const assetsDomain: Domain = {
  actions: {
    asset: [assetActions],
  },
  tables,
  documents: [assetKind],
  demo,
};
