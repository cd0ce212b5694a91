/*
 * Defines the roles that a company starts with and writes them to its store. Each entry of the
 * list joins a name in two languages to the rights of the role and, for some, to the feature
 * without which the role is of no use. addStarterRoles goes through the list, leaves out what does
 * not fit or is there already, and stores each new role followed by its rights. It can be run
 * again whenever the site gains features, provided that these are stored first.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { funcs } from '@server/channel/tables';
import { Store } from '@server/store/store';
import { areaRights, StarterName } from './editions';
import { homeCountry } from './profile';
import { roles, webSites } from './tables';

interface StarterRole {
  /**
   * The English name comes first and the Chinese one second; addStarterRoles picks by this
   * position.
   */
  name: StarterName;
  rights: number[];
  /** Only a company with this feature gets the role. */
  feature?: number;
}

/** Own working hours, jobs, leave, claims and payslips. Every role has them, since a user has one. */
const OWN_RECORDS = [
  Func.SCHEDULEMGT,
  Func.ATTENDANCEMGT,
  Func.ATTENDANCEEDIT,
  Func.PRJ_JOB,
  Func.LEAVEMGT,
  Func.LEAVEEDIT,
  Func.CLAIMMGT,
  Func.CLAIMEDIT,
  Func.PAYROLLMGT,
];

/** Whoever holds this right can be sent to a customer. */
const { RENTAL_SERVICE_ENGINEER } = Func;

/**
 * For roles that do office work in these areas but should not be offered as engineers. The
 * Administrator's list is not filtered, so an administrator does hold that right.
 */
function officeRights(...areas: number[]): number[] {
  return areaRights(...areas).filter((code) => code !== RENTAL_SERVICE_ENGINEER);
}

const STARTER_ROLES: StarterRole[] = [
  { name: ['Administrator', '管理员'], rights: Object.values(Func) },
  {
    name: ['Manager', '经理'],
    rights: [
      ...OWN_RECORDS,
      Func.ORD_AUDIT,
      ...officeRights(3, 4, 5, 6, 7, 8, 9, 11, 12),
      Func.SCHEDULEEDIT,
      Func.SCHEDULEAUDIT,
      Func.ATTENDANCEAUDIT,
      Func.PAYROLLAUDIT,
      Func.FUNDMGT,
      Func.FUNDAUDIT,
      Func.LEAVEAUDIT,
      Func.CLAIMAUDIT,
      Func.CLAIMAUDIT_NONHR,
    ],
  },
  {
    name: ['Sales', '销售'],
    rights: [...OWN_RECORDS, Func.BIZMEMMGT, Func.SALE, Func.SALE_TO_REL, Func.QUOTATION],
  },
  {
    name: ['Purchasing', '采购'],
    rights: [
      ...OWN_RECORDS,
      Func.BIZMEM_SUPPLIER,
      Func.DISTRIBUTOR_SUPPLIER_MGT,
      Func.PURCHASE,
      Func.ORD_REL_PURCHASE,
      Func.PRODMGT,
      Func.PRODEDIT,
    ],
  },
  {
    name: ['Warehouse', '仓库'],
    rights: [
      ...OWN_RECORDS,
      ...areaRights(7),
      Func.PRODCODEMGT,
      Func.PRODCODEEDIT,
      Func.PRODCODE_REGISTER,
      Func.PRODSERIALNUMMGT,
      Func.PRODSERIALNUMEDIT,
      Func.PRODSERIALNUM_REGISTER,
    ],
  },
  {
    name: ['Accounts', '会计'],
    // Invoices are made on their orders.
    rights: [
      ...OWN_RECORDS,
      Func.SALE,
      Func.PURCHASE,
      Func.ORD_REL_PURCHASE,
      ...areaRights(3, 8, 9),
    ],
  },
  { name: ['Staff', '员工'], rights: OWN_RECORDS },
  { name: ['Cashier', '收银员'], rights: [...OWN_RECORDS, ...areaRights(11)], feature: Func.POS },
  {
    name: ['Cook', '厨师'],
    rights: [...OWN_RECORDS, Func.DO_ITM_KITCHEN_JOB],
    feature: Func.DO_ITM_KITCHEN_JOB,
  },
  {
    name: ['Rental Office', '租赁内勤'],
    rights: [...OWN_RECORDS, ...officeRights(3, 4, 7, 8, 12)],
    feature: Func.RENTAL,
  },
  {
    name: ['Engineer', '工程师'],
    rights: [
      ...OWN_RECORDS,
      Func.RENTAL,
      Func.RENTAL_SERVICE,
      Func.RENTAL_SERVICE_EDIT,
      RENTAL_SERVICE_ENGINEER,
    ],
    feature: Func.RENTAL,
  },
];

/** Gives a company the roles for what its site has, beside those that it has already. */
export function addStarterRoles(store: Store): void {
  // The company's site has to be stored before this runs, as there is no fallback without it.
  const { webSiteId, owner: entId } = store.first(webSites, {})!;
  const { COMMON_ACTIVE: stat } = StatusParam;
  for (const { name: names, rights, feature } of STARTER_ROLES) {
    const name = names[homeCountry(store) === 'CN' ? 1 : 0];
    // Role 0 holds the features of the site itself. A site without Func.POS, for example, gets no
    // Cashier until that feature is opened.
    if (feature && !store.count(funcs, { roleId: 0, val: feature })) continue;
    // The name alone decides. A role that exists keeps its rights as they are, and one that was
    // renamed is added afresh under its starter name.
    if (store.count(roles, { name })) continue;
    const { roleId } = store.insert(roles, { name, entId, type: TypeParam.ROLE_USER, stat });
    // Rights are stored even if the site lacks the feature, so nothing has to be added to the role
    // when the feature is opened later.
    for (const val of rights) store.insert(funcs, { webSiteId, roleId, val, statFunc: stat });
  }
}
