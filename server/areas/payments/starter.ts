/*
 * Gives a new company its first pay items, each tied to a ledger account. The list is grouped by
 * category, and `starter` flattens it into one row per item, with names in the language that
 * `localName` picks. The ledger accounts have to be in the company's store before this runs, since
 * each item stores the id of its account.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { NewCompany } from '@server/areas/company/create-company';
import { StarterName } from '@server/areas/company/editions';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { payItms } from './tables';

/**
 * Renamed so that it can go into each inserted row as it is.
 */
const { COMMON_ACTIVE: stat } = StatusParam;

/**
 * A group of items that share a category type and a description.
 */
interface Category {
  /**
   * Written to each item of the group, as no row is stored for the group itself.
   */
  catgyType: number;
  /**
   * English first and then Chinese, the order in which `localName` takes them.
   */
  descri: StarterName;
  /** Without a wage class, an item doesn't count for the statutory fund. */
  items: [account: Account, ...name: StarterName, fundType?: number][];
}

/** What a company pays its staff, and what else it spends and earns. */
const PAY_ITEMS: Category[] = [
  {
    catgyType: Type.PAYITM_T_ADDITION,
    descri: ['Added to the salary', '在工资之外加发'],
    items: [
      [Account.WAGES, 'Overtime', '加班费', Type.WAGE_T_ORDINARY],
      [Account.WAGES, 'Bonus', '奖金', Type.WAGE_T_ADDITIONAL],
    ],
  },
  {
    catgyType: Type.PAYITM_T_REIMBURSEMENT,
    descri: ['Paid back with the salary', '随工资报销'],
    items: [[Account.SUNDRY_EXPENSES, 'Expenses without a claim', '未报销的费用']],
  },
  {
    catgyType: Type.PAYITM_T_DEDUCTION,
    descri: ['Taken off the salary', '从工资中扣除'],
    items: [[Account.WAGES, 'Salary deduction', '工资扣款']],
  },
  {
    catgyType: Type.PAYITM_T_ALLOWANCE,
    descri: ['Paid with the salary', '随工资发放'],
    items: [
      [Account.WAGES, 'Transport allowance', '交通补贴', Type.WAGE_T_ORDINARY],
      [Account.WAGES, 'Meal allowance', '餐费补贴', Type.WAGE_T_ORDINARY],
    ],
  },
  {
    catgyType: Type.PAYITM_T_EXPENSE,
    descri: ['Spent without an invoice', '无发票的支出'],
    items: [
      [Account.RENT, 'Rent', '房租'],
      [Account.UTILITIES, 'Utilities', '水电费'],
      [Account.TELEPHONE, 'Telephone and internet', '通讯费'],
      [Account.OFFICE_SUPPLIES, 'Office supplies', '办公用品'],
      [Account.BANK_CHARGES, 'Bank charges', '银行手续费'],
      [Account.SUNDRY_EXPENSES, 'Other expenses', '其他费用'],
      // What no payroll makes a cost.
      [Account.WAGES, 'Wages', '社保、公积金和个税'],
      [Account.WAGES_PAYABLE, 'Wages and claims paid', '支付工资和报销'],
    ],
  },
  {
    catgyType: Type.PAYITM_T_INCOME,
    descri: ['Earned without an invoice', '无发票的收入'],
    items: [
      [Account.INTEREST_RECEIVED, 'Interest', '利息'],
      [Account.SUNDRY_INCOME, 'Commission', '佣金'],
      [Account.SUNDRY_INCOME, 'Other income', '其他收入'],
    ],
  },
];

/**
 * Inserts a row for each item, in the order of the list.
 */
export function starter({ store, localName }: NewCompany): void {
  for (const { catgyType, descri, items } of PAY_ITEMS) {
    // Rent has no fourth entry and so gets `WAGE_T_NO_FUND`, while Overtime keeps its
    // `WAGE_T_ORDINARY`.
    for (const [account, english, chinese, fundType = Type.WAGE_T_NO_FUND] of items) {
      // The description is that of the category, so Overtime and Bonus are both stored with "Added
      // to the salary".
      store.insert(payItms, {
        name: localName(english, chinese),
        descri: localName(...descri),
        catgyType,
        fundType,
        stmtId: findAccount(store, account).stmtId,
        stat,
      });
    }
  }
}
