import { Domain } from '@server/areas/domain';
import { demo } from './demo';
import { entitlementActions } from './entitlements';
import * as tables from './tables';

export const leaveDomain: Domain = {
  actions: {
    leave: [entitlementActions],
  },
  tables,
  demo,
};
