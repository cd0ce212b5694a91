/*
 * Gives a new company its first ledger accounts. `starter` walks the categories of `CHART` in
 * order and inserts one `stmts` row per account, merged from the company's currency, the fields
 * its category shares and the account's own exceptions. Other ledger code looks accounts up by
 * these codes: the balance sheet adds the profit to `Account.RETAINED_EARNINGS`, and the cash
 * flows need `Account.INTEREST_PAID` and `Account.INCOME_TAX`.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { NewCompany } from '@server/areas/company/create-company';
import { StarterName } from '@server/areas/company/editions';
import { Account, AccountUse } from './account';
import { stmts } from './tables';

/**
 * The side gives an amount its sign in a statement. Accumulated depreciation is credited but
 * stands in a debit category, so 50 of it shows as -50 and lowers the non-current assets: 1200 -
 * 50 = 1150.
 */
const { STMT_AK_CREDIT: CREDIT, STMT_AK_DEBIT: DEBIT } = TypeParam;

/**
 * Apart from `name` and `accounts`, whatever a category holds is copied into the row of each of
 * its accounts, so a field added here must suit `stmts` too.
 */
interface Category {
  name: StarterName;
  /**
   * Decides where an account may appear: the income report and the balance sheet refuse accounts
   * outside their own groups. It also picks the cash flow section: non-current assets are
   * investing, non-current liabilities and equity financing, the rest operating.
   */
  catgyVal: number;
  /** The side on which its accounts show a positive amount. */
  accountKind: number;
  /** The role of its accounts in a statement. */
  val?: number;
  /**
   * `also` holds what sets an account apart from its category, such as its own currency or a
   * `kind`. The cash flows depend on `AccountUse.MONEY` here: those accounts make up the change in
   * cash, and the others explain it.
   */
  accounts: [code: string, english: string, chinese: string, also?: Partial<Stmt>][];
}

/** The chart of accounts that every company starts with. */
const CHART: Category[] = [
  {
    name: ['Current assets', '流动资产'],
    catgyVal: TypeParam.STMT_CATGY_T_CURRENT_ASSENTS,
    accountKind: DEBIT,
    accounts: [
      [Account.CASH, 'Cash', '现金', { kind: AccountUse.MONEY }],
      [Account.BANK, 'Bank account', '银行存款', { kind: AccountUse.MONEY }],
      ['1020', 'Foreign currency account', '外币存款', { kind: AccountUse.MONEY, curr: 'USD' }],
      [Account.RECEIVABLE, 'Accounts receivable', '应收账款'],
      ['1200', 'Prepayments', '预付账款'],
      [Account.INVENTORY, 'Inventory', '库存商品', { kind: AccountUse.INVENTORY }],
      [Account.RELATED_COMPANIES, 'Related companies', '关联公司往来'],
    ],
  },
  {
    name: ['Non-current assets', '非流动资产'],
    catgyVal: TypeParam.STMT_CATGY_T_NON_CURRENT_ASSENTS,
    accountKind: DEBIT,
    accounts: [
      [Account.FIXED_ASSETS, 'Fixed assets', '固定资产'],
      [
        Account.ACCUMULATED_DEPRECIATION,
        'Accumulated depreciation',
        '累计折旧',
        { kind: AccountUse.DEPRECIATION },
      ],
    ],
  },
  {
    name: ['Current liabilities', '流动负债'],
    catgyVal: TypeParam.STMT_CATGY_T_CURRENT_LIABILITIES,
    accountKind: CREDIT,
    accounts: [
      [Account.PAYABLE, 'Accounts payable', '应付账款'],
      [Account.GOODS_NOT_BILLED, 'Goods not yet billed', '暂估应付款'],
      [Account.TAX_PAYABLE, 'Tax payable', '应交税费'],
      [Account.WAGES_PAYABLE, 'Wages payable', '应付职工薪酬'],
      [Account.DEPOSITS, 'Customer deposits', '预收账款'],
    ],
  },
  {
    name: ['Non-current liabilities', '非流动负债'],
    catgyVal: TypeParam.STMT_CATGY_T_NON_CURRENT_LIABILITIES,
    accountKind: CREDIT,
    accounts: [[Account.LOANS, 'Long-term loans', '长期借款']],
  },
  {
    name: ['Equity', '所有者权益'],
    catgyVal: TypeParam.STMT_CATGY_T_EQUITY,
    accountKind: CREDIT,
    accounts: [
      [Account.SHARE_CAPITAL, 'Share capital', '实收资本'],
      [Account.RETAINED_EARNINGS, 'Retained earnings', '未分配利润'],
    ],
  },
  {
    name: ['Revenue', '主营业务收入'],
    catgyVal: TypeParam.STMT_CATGY_T_MAIN_REVENUE,
    accountKind: CREDIT,
    val: TypeParam.STMT_V_SALES_REVENUE,
    accounts: [
      [Account.SALES_OF_GOODS, 'Sales of goods', '商品销售收入'],
      [Account.SERVICE_INCOME, 'Service income', '服务收入'],
    ],
  },
  {
    name: ['Cost of sales', '主营业务成本'],
    catgyVal: TypeParam.STMT_CATGY_T_MAIN_COST_OF_SALES,
    accountKind: DEBIT,
    val: TypeParam.STMT_V_COST_OF_SALES,
    accounts: [
      [Account.COST_OF_GOODS, 'Cost of goods sold', '商品销售成本'],
      [Account.COST_OF_SERVICES, 'Cost of services', '服务成本'],
      ['5200', 'Freight and duties', '运费及关税'],
      [Account.STOCK_DIFFERENCES, 'Stock differences', '存货盘盈盘亏'],
    ],
  },
  {
    name: ['Operating expenses', '营业费用'],
    catgyVal: TypeParam.STMT_CATGY_T_MAIN_EXPENSES,
    accountKind: DEBIT,
    accounts: [
      [Account.WAGES, 'Wages and benefits', '工资及福利'],
      [Account.RENT, 'Rent', '房租'],
      [Account.UTILITIES, 'Utilities', '水电费'],
      [Account.TELEPHONE, 'Telephone and internet', '通讯费'],
      [Account.OFFICE_SUPPLIES, 'Office supplies', '办公用品'],
      [Account.TRAVEL, 'Transport and travel', '交通差旅费'],
      ['6600', 'Marketing', '市场推广费'],
      [Account.DEPRECIATION, 'Depreciation', '折旧费'],
      [Account.BANK_CHARGES, 'Bank charges', '银行手续费'],
    ],
  },
  {
    name: ['Other income', '营业外收入'],
    catgyVal: TypeParam.STMT_CATGY_T_NON_MAIN_REVENUE,
    accountKind: CREDIT,
    accounts: [
      [Account.INTEREST_RECEIVED, 'Interest received', '利息收入'],
      [Account.SUNDRY_INCOME, 'Sundry income', '其他收入'],
    ],
  },
  {
    name: ['Other expenses', '营业外支出'],
    catgyVal: TypeParam.STMT_CATGY_T_NON_MAIN_EXPENSES,
    accountKind: DEBIT,
    accounts: [
      [Account.INTEREST_PAID, 'Interest paid', '利息支出'],
      [Account.EXCHANGE_DIFFERENCES, 'Exchange differences', '汇兑损益'],
      [Account.SUNDRY_EXPENSES, 'Sundry expenses', '其他支出'],
      [Account.ROUNDING, 'Rounding', '尾差'],
      [Account.INCOME_TAX, 'Income tax', '所得税'],
    ],
  },
];

/** Adds the chart of accounts, in the company's currency. */
export function starter({ store, curr, localName }: NewCompany): void {
  // Runs on across categories: the seven current assets get 1 to 7, and fixed assets follow with
  // 8. The cash flow rows are sorted by it.
  let ord = 0;
  for (const { name: category, accounts, ...shared } of CHART) {
    for (const [code, english, chinese, also] of accounts) {
      // Later parts win, so the order matters. `curr` comes first to let `also` replace it, which
      // keeps the foreign currency account in USD whatever the company uses. `code` and `name`
      // come last, so that nothing before them can replace them.
      const account = { curr, ...shared, ...also, code, name: localName(english, chinese) };
      // The label uses the merged currency, for example 'Foreign currency account (USD)'. Names
      // are stored as plain text, in the language that `localName` picks now.
      store.insert(stmts, {
        ...account,
        labelName: `${account.name} (${account.curr})`,
        catgyName: localName(...category),
        ord: ++ord,
        stat: StatusParam.COMMON_ACTIVE,
      });
    }
  }
}
