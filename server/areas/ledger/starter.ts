import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { NewCompany } from '@server/areas/company/create-company';
import { Account } from './account';
import { AccountUse } from './account-use';
import { stmts } from './tables';

const { STMT_AK_CREDIT: CREDIT, STMT_AK_DEBIT: DEBIT } = TypeParam;

interface Category {
  name: string;
  catgyVal: number;
  /** The side on which its accounts show a positive amount. */
  accountKind: number;
  /** The role of its accounts in a statement. */
  val?: number;
  accounts: [code: string, name: string, also?: Partial<Stmt>][];
}

/** The chart of accounts that every company starts with. */
const CHART: Category[] = [
  {
    name: 'Current assets',
    catgyVal: TypeParam.STMT_CATGY_T_CURRENT_ASSENTS,
    accountKind: DEBIT,
    accounts: [
      [Account.CASH, 'Cash', { kind: AccountUse.MONEY }],
      [Account.BANK, 'Bank account', { kind: AccountUse.MONEY }],
      ['1020', 'Foreign currency account', { kind: AccountUse.MONEY, curr: 'USD' }],
      [Account.RECEIVABLE, 'Accounts receivable'],
      ['1200', 'Prepayments'],
      [Account.INVENTORY, 'Inventory', { kind: AccountUse.INVENTORY }],
      [Account.RELATED_COMPANIES, 'Related companies'],
    ],
  },
  {
    name: 'Non-current assets',
    catgyVal: TypeParam.STMT_CATGY_T_NON_CURRENT_ASSENTS,
    accountKind: DEBIT,
    accounts: [
      [Account.FIXED_ASSETS, 'Fixed assets'],
      [
        Account.ACCUMULATED_DEPRECIATION,
        'Accumulated depreciation',
        { kind: AccountUse.DEPRECIATION },
      ],
    ],
  },
  {
    name: 'Current liabilities',
    catgyVal: TypeParam.STMT_CATGY_T_CURRENT_LIABILITIES,
    accountKind: CREDIT,
    accounts: [
      [Account.PAYABLE, 'Accounts payable'],
      [Account.GOODS_NOT_BILLED, 'Goods not yet billed'],
      [Account.TAX_PAYABLE, 'Tax payable'],
      [Account.WAGES_PAYABLE, 'Wages payable'],
      ['2300', 'Customer deposits'],
    ],
  },
  {
    name: 'Non-current liabilities',
    catgyVal: TypeParam.STMT_CATGY_T_NON_CURRENT_LIABILITIES,
    accountKind: CREDIT,
    accounts: [['2500', 'Long-term loans']],
  },
  {
    name: 'Equity',
    catgyVal: TypeParam.STMT_CATGY_T_EQUITY,
    accountKind: CREDIT,
    accounts: [
      [Account.SHARE_CAPITAL, 'Share capital'],
      [Account.RETAINED_EARNINGS, 'Retained earnings'],
    ],
  },
  {
    name: 'Revenue',
    catgyVal: TypeParam.STMT_CATGY_T_MAIN_REVENUE,
    accountKind: CREDIT,
    val: TypeParam.STMT_V_SALES_REVENUE,
    accounts: [
      [Account.SALES_OF_GOODS, 'Sales of goods'],
      [Account.SERVICE_INCOME, 'Service income'],
    ],
  },
  {
    name: 'Cost of sales',
    catgyVal: TypeParam.STMT_CATGY_T_MAIN_COST_OF_SALES,
    accountKind: DEBIT,
    val: TypeParam.STMT_V_COST_OF_SALES,
    accounts: [
      [Account.COST_OF_GOODS, 'Cost of goods sold'],
      [Account.COST_OF_SERVICES, 'Cost of services'],
      ['5200', 'Freight and duties'],
      [Account.STOCK_DIFFERENCES, 'Stock differences'],
    ],
  },
  {
    name: 'Operating expenses',
    catgyVal: TypeParam.STMT_CATGY_T_MAIN_EXPENSES,
    accountKind: DEBIT,
    accounts: [
      [Account.WAGES, 'Wages and benefits'],
      ['6100', 'Rent'],
      ['6200', 'Utilities'],
      ['6300', 'Telephone and internet'],
      ['6400', 'Office supplies'],
      ['6500', 'Transport and travel'],
      ['6600', 'Marketing'],
      [Account.DEPRECIATION, 'Depreciation'],
      ['6800', 'Bank charges'],
    ],
  },
  {
    name: 'Other income',
    catgyVal: TypeParam.STMT_CATGY_T_NON_MAIN_REVENUE,
    accountKind: CREDIT,
    accounts: [
      ['7000', 'Interest received'],
      [Account.SUNDRY_INCOME, 'Sundry income'],
    ],
  },
  {
    name: 'Other expenses',
    catgyVal: TypeParam.STMT_CATGY_T_NON_MAIN_EXPENSES,
    accountKind: DEBIT,
    accounts: [
      [Account.INTEREST_PAID, 'Interest paid'],
      [Account.EXCHANGE_DIFFERENCES, 'Exchange differences'],
      [Account.SUNDRY_EXPENSES, 'Sundry expenses'],
      [Account.ROUNDING, 'Rounding'],
      [Account.INCOME_TAX, 'Income tax'],
    ],
  },
];

/** Adds the chart of accounts, in the company's currency. */
export function starter({ store, curr, localName }: NewCompany): void {
  let ord = 0;
  for (const { name: category, accounts, ...shared } of CHART) {
    for (const [code, name, also] of accounts) {
      const account = { curr, ...shared, ...also, code, name: localName(name) };
      store.insert(stmts, {
        ...account,
        labelName: `${account.name} (${account.curr})`,
        catgyName: localName(category),
        ord: ++ord,
        stat: StatusParam.COMMON_ACTIVE,
      });
    }
  }
}
