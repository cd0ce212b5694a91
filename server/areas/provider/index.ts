/*
 * Joins the provider's actions, tables and demo data into one domain. Each key under actions is
 * the first part of a path, as in prod/getProdRmkDataById.
 */
import { Domain } from '@server/areas/domain';
import { appActions, webSiteActions } from './apps';
import { demo } from './demo';
import { helpActions } from './help';
import { systemProductActions } from './system-product';
import * as tables from './tables';
import { trafficActions } from './traffic';

export const providerDomain: Domain = {
  actions: {
    ent: [appActions],
    log: [trafficActions],
    prod: [helpActions, systemProductActions],
    website: [webSiteActions],
  },
  tables,
  demo,
};
