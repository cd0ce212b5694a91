/*
 * Lets a company open and close the optional parts of the program. A module is a fixed list of
 * feature numbers, and which ones are open is worked out from the features that the site holds.
 * Opening inserts a funcs row for each feature the site lacks, then adds the roles and tables that
 * go with them; closing deletes the site's rows again. Both turn the posted module ids into
 * features first, and both end by passing their features on to the approval switches.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { addTables } from '@server/areas/pos/starter';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { readIds } from '@server/channel/field';
import { refuse } from '@server/channel/refusal';
import { siteHas } from '@server/channel/rights';
import { funcs, users } from '@server/channel/tables';
import { followApprovalSwitches } from '@server/documents/approval-switch';
import { NOT_DELETED } from '@server/store/codes';
import { areaRights, featuresNamed } from './editions';
import { addStarterRoles } from './starter-roles';

interface Module {
  moduleId: number;
  title: string;
  /**
   * Closing deletes these numbers without asking whether another module needs them, so a number
   * listed twice would be taken from both modules.
   */
  features: number[];
}

/**
 * What a company can do without. No feature belongs to two of them. The relation reports also show the
 * counter's sales, and the pay items are the types of other expenses too, so both stay open.
 */
const MODULES: Module[] = [
  { moduleId: 1, title: 'Quotations', features: featuresNamed(/QUOTATION/) },
  { moduleId: 2, title: 'Distributor', features: featuresNamed(/DISTRIBUTOR|_REL(_|$)/) },
  { moduleId: 3, title: 'Product ID', features: featuresNamed(/^PRODCODE/) },
  { moduleId: 4, title: 'Build and Decompose', features: featuresNamed(/BUILD|DECOMPOSE/) },
  { moduleId: 5, title: 'Assets', features: featuresNamed(/ASSET/) },
  { moduleId: 6, title: 'Project', features: featuresNamed(/^PRJ/) },
  { moduleId: 7, title: 'Attendances', features: featuresNamed(/ATTENDANCE|SCHEDULE/) },
  { moduleId: 8, title: 'Leaves', features: featuresNamed(/LEAVE/) },
  { moduleId: 9, title: 'Claim', features: featuresNamed(/CLAIM/) },
  { moduleId: 10, title: 'Payroll', features: featuresNamed(/^PAYROLL|FUND|SALARY/) },
  { moduleId: 11, title: 'POS', features: [...areaRights(11), FuncParam.SALE_JOB_CHECKING] },
  { moduleId: 12, title: 'Rental', features: areaRights(12) },
  { moduleId: 13, title: 'Order and Payment Approvals', features: [FuncParam.ORD_AUDIT] },
  { moduleId: 14, title: 'Invoices by Delivery', features: [FuncParam.FINANCE_INV_BY_DO] },
  {
    moduleId: 15,
    title: 'Price Inclusive Tax',
    features: [FuncParam.ORDER_AMTTYPE_CUST_INC_TAX],
  },
  { moduleId: 16, title: 'Several Roles for a User', features: [FuncParam.APP_ROLE_MULT] },
  { moduleId: 17, title: 'Lists Kept on the Phone', features: [FuncParam.APP_LOCAL_DATA] },
];

export const moduleActions: Area = requireRight([FuncParam.MODULE_CUST], {
  getModuleList: (call) => listByName(call, MODULES),
  getCurrWebSiteModuleList,
  openWebSiteModuleList,
  closeWebSiteModuleList,
});

function getCurrWebSiteModuleList(call: Call) {
  const open = MODULES.filter(({ features }) => siteHas(call, ...features));
  return listByName(call, open);
}

/**
 * Sorts after translating, since the order of the English titles means nothing in another
 * language. Only the first two letters of the language go to the collator, which throws on a
 * malformed tag; an empty language would throw as well and so becomes 'en'.
 */
function listByName(call: Call, modules: Module[]) {
  const { compare } = new Intl.Collator(call.session.lang.slice(0, 2) || 'en');
  const named = modules.map(({ moduleId, title }) => ({ moduleId, name: call.say(title) }));
  return { Module: named.sort((a, b) => compare(a.name, b.name)) };
}

function openWebSiteModuleList(call: Call): string {
  const { webSite: webSiteId } = call.session;
  // Keeps only what the site lacks, so that opening a module again inserts no second row, and the
  // steps below see just the features that are new.
  const features = postedFeatures(call).filter((val) => !siteHas(call, val));
  for (const val of features) {
    call.store.insert(funcs, { webSiteId, val, statFunc: StatusParam.COMMON_ACTIVE });
  }
  // Must follow the inserts, because it reads the funcs rows to decide which roles the site can
  // use.
  addStarterRoles(call.store);
  if (features.includes(FuncParam.RESOURCEMGT)) addTables(call.store);
  followApprovalSwitches(call, features);
  return 'Update successfully';
}

/** The roles keep their rights, which count again when the module is opened. */
function closeWebSiteModuleList(call: Call): string {
  const features = postedFeatures(call);
  // Asked before anything is deleted, so a refusal leaves the module open.
  if (features.includes(FuncParam.APP_ROLE_MULT)) requireSingleRoles(call);
  call.store.delete(funcs, { roleId: 0, val: features });
  followApprovalSwitches(call, features);
  return 'Update successfully';
}

/** Only the first of a user's roles would be left, and so perhaps no administrator. */
function requireSingleRoles({ store }: Call): void {
  const staff = store.find(users, { stat: NOT_DELETED });
  if (staff.some(({ roleList }) => readIds(roleList).length > 1)) {
    refuse('Please give each user a single role first');
  }
}

/**
 * Ids that match no module are passed over as long as one does: 13 and 99 give just the feature of
 * module 13. Only when none matches is the call refused, so callers get the features of at least
 * one module.
 */
function postedFeatures(call: Call): number[] {
  const ids = call.ids('moduleIdList');
  const modules = MODULES.filter(({ moduleId }) => ids.includes(moduleId));
  return modules.length
    ? modules.flatMap(({ features }) => features)
    : refuse('This was not found');
}
