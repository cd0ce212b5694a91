/*
 * Joins the actions for requests and entitlements under `leave`, and adds their tables, document
 * kind and demo data.
 */
import { Domain } from '@server/areas/domain';
import { demo } from './demo';
import { entitlementActions } from './entitlements';
import { leaveKind } from './kinds';
import { leaveActions } from './requests';
import * as tables from './tables';

export const leaveDomain: Domain = {
  actions: {
    leave: [leaveActions, entitlementActions],
  },
  tables,
  documents: [leaveKind],
  demo,
};
