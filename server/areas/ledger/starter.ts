import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';
import { NewCompany } from '@server/areas/company/create-company';
import { AccountUse } from './account-use';
import { stmts } from './tables';

const { STMT_AK_CREDIT: CREDIT, STMT_AK_DEBIT: DEBIT } = TypeParam;

interface Category {
  name: string;
  catgyVal: number;
  /** The side on which its accounts grow. */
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
      ['1000', 'Cash', { kind: AccountUse.MONEY }],
      ['1010', 'Bank account', { kind: AccountUse.MONEY }],
      ['1020', 'Foreign currency account', { kind: AccountUse.MONEY, curr: 'USD' }],
      ['1100', 'Accounts receivable'],
      ['1200', 'Prepayments'],
      ['1300', 'Inventory', { kind: AccountUse.INVENTORY }],
    ],
  },
  {
    name: 'Non-current assets',
    catgyVal: TypeParam.STMT_CATGY_T_NON_CURRENT_ASSENTS,
    accountKind: DEBIT,
    accounts: [
      ['1500', 'Fixed assets'],
      ['1590', 'Accumulated depreciation', { kind: AccountUse.DEPRECIATION, accountKind: CREDIT }],
    ],
  },
  {
    name: 'Current liabilities',
    catgyVal: TypeParam.STMT_CATGY_T_CURRENT_LIABILITIES,
    accountKind: CREDIT,
    accounts: [
      ['2000', 'Accounts payable'],
      ['2100', 'Tax payable'],
      ['2200', 'Wages payable'],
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
      ['3000', 'Share capital'],
      ['3100', 'Retained earnings'],
    ],
  },
  {
    name: 'Revenue',
    catgyVal: TypeParam.STMT_CATGY_T_MAIN_REVENUE,
    accountKind: CREDIT,
    val: TypeParam.STMT_V_SALES_REVENUE,
    accounts: [
      ['4000', 'Sales of goods'],
      ['4100', 'Service income'],
    ],
  },
  {
    name: 'Cost of sales',
    catgyVal: TypeParam.STMT_CATGY_T_MAIN_COST_OF_SALES,
    accountKind: DEBIT,
    val: TypeParam.STMT_V_COST_OF_SALES,
    accounts: [
      ['5000', 'Cost of goods sold'],
      ['5100', 'Cost of services'],
      ['5200', 'Freight and duties'],
    ],
  },
  {
    name: 'Operating expenses',
    catgyVal: TypeParam.STMT_CATGY_T_MAIN_EXPENSES,
    accountKind: DEBIT,
    accounts: [
      ['6000', 'Wages and benefits'],
      ['6100', 'Rent'],
      ['6200', 'Utilities'],
      ['6300', 'Telephone and internet'],
      ['6400', 'Office supplies'],
      ['6500', 'Transport and travel'],
      ['6600', 'Marketing'],
      ['6700', 'Depreciation'],
      ['6800', 'Bank charges'],
    ],
  },
  {
    name: 'Other income',
    catgyVal: TypeParam.STMT_CATGY_T_NON_MAIN_REVENUE,
    accountKind: CREDIT,
    accounts: [
      ['7000', 'Interest received'],
      ['7100', 'Sundry income'],
    ],
  },
  {
    name: 'Other expenses',
    catgyVal: TypeParam.STMT_CATGY_T_NON_MAIN_EXPENSES,
    accountKind: DEBIT,
    accounts: [
      ['8000', 'Interest paid'],
      ['8100', 'Exchange differences'],
      ['8200', 'Sundry expenses'],
    ],
  },
  {
    name: 'Profit',
    catgyVal: TypeParam.STMT_CATGY_T_PROFIT,
    accountKind: DEBIT,
    val: TypeParam.STMT_V_INCOME_TAX,
    accounts: [['9000', 'Income tax']],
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
