/*
 * Joins the partner areas into one domain, together with their tables and demo data. A key under
 * `actions` is the first part of a request path, so `user/createMember` leads to `memberActions`;
 * the three areas under `ent` share one prefix.
 */
import { Domain } from '@server/areas/domain';
import { addressActions, staffAddressActions } from './addresses';
import { companyActions } from './companies';
import { contactActions } from './contacts';
import { demo } from './demo';
import { distributorRequestActions } from './distributor-requests';
import { grantActions } from './grants';
import { locationActions } from './locations';
import { guestActions, memberActions } from './members';
import { relationActions } from './relations';
import * as tables from './tables';

export const partnersDomain: Domain = {
  actions: {
    addr: [addressActions],
    contact: [contactActions],
    ent: [companyActions, distributorRequestActions, grantActions],
    location: [locationActions],
    mny: [relationActions],
    staff: [staffAddressActions],
    trans: [guestActions],
    user: [memberActions],
  },
  tables,
  demo,
};
