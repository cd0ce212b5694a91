/*
 * Assembles the server from its domains: one ordered list is flattened into starters, demos,
 * tables and the actions that clients can call. A domain that lacks one of the optional parts
 * simply adds nothing to it. Importing the module also has an effect, since it fills the shared
 * `kinds` array.
 */
import * as channelTables from '@server/channel/tables';
import { documentsDomain } from '@server/documents';
import { kinds } from '@server/documents/kind';
import { Shape } from '@server/store/table';
import { assetsDomain } from './assets';
import { attendanceDomain } from './attendance';
import { authDomain } from './auth';
import { claimsDomain } from './claims';
import { companyDomain } from './company';
import { deliveriesDomain } from './deliveries';
import { Domain, joinActions } from './domain';
import { invoicesDomain } from './invoices';
import { leaveDomain } from './leave';
import { ledgerDomain } from './ledger';
import { ordersDomain } from './orders';
import { partnersDomain } from './partners';
import { paymentsDomain } from './payments';
import { payrollDomain } from './payroll';
import { posDomain } from './pos';
import { productsDomain } from './products';
import { projectsDomain } from './projects';
import { providerDomain } from './provider';
import { rentalDomain } from './rental';
import { reportsDomain } from './reports';
import { settingsDomain } from './settings';
import { staffDomain } from './staff';
import { stockDomain } from './stock';
import { walletDomain } from './wallet';

/** Starters and demos run in this order, so a domain stands after those whose records it needs. */
const domains: Domain[] = [
  documentsDomain,
  companyDomain,
  providerDomain,
  walletDomain,
  ledgerDomain,
  settingsDomain,
  partnersDomain,
  productsDomain,
  projectsDomain,
  ordersDomain,
  stockDomain,
  deliveriesDomain,
  invoicesDomain,
  paymentsDomain,
  assetsDomain,
  staffDomain,
  attendanceDomain,
  leaveDomain,
  claimsDomain,
  payrollDomain,
  posDomain,
  rentalDomain,
  reportsDomain,
];

// Changes the imported array in place, so code that reads `kinds` finds these document kinds only
// after this module has run.
kinds.push(...domains.flatMap(({ documents }) => documents ?? []));

/**
 * Has to be computed before `areas`, because `authDomain` takes it as its argument. Within
 * `domains`, `authDomain` would need a list that is itself derived from `domains`.
 */
export const starters = domains.flatMap(({ starter }) => starter ?? []);

export const demos = domains.flatMap(({ demo }) => demo ?? []);

/**
 * Takes every exported value of a tables module as a table, so such a module must export nothing
 * but shapes.
 */
export const tables = [channelTables, ...domains.map((domain) => domain.tables ?? {})].flatMap(
  (module) => Object.values<Shape>(module),
);

/** Every action that clients can ask for: "user/userLogout" is `areas.user.userLogout`. */
export const areas = joinActions([authDomain(starters), ...domains]);
