/*
 * Registers the module and system actions of a company together with its tables.
 */
import { Domain } from '@server/areas/domain';
import { moduleActions } from './modules';
import { siteActions } from './site';
import * as tables from './tables';

export const companyDomain: Domain = {
  actions: {
    module: [moduleActions],
    system: [siteActions],
  },
  tables,
};
