import { Domain } from '@server/areas/domain';
import { siteActions, webSiteActions } from './site';
import * as tables from './tables';

export const companyDomain: Domain = {
  actions: {
    system: [siteActions],
    website: [webSiteActions],
  },
  tables,
};
