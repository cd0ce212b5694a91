import { cents, sumOf } from '@app/core/entity/money';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { MessageText } from '@app/erp/entity/message-text';
import { Stmt } from './stmt';

// How the statements are made of their accounts' rows, on screen and on paper.

/** The categories of the profit and loss statement, in the order in which it shows them. */
export const INCOME_GROUPS: number[] = [
  Type.STMT_CATGY_T_MAIN_REVENUE,
  Type.STMT_CATGY_T_MAIN_COST_OF_SALES,
  Type.STMT_CATGY_T_MAIN_EXPENSES,
  Type.STMT_CATGY_T_NON_MAIN_REVENUE,
  Type.STMT_CATGY_T_NON_MAIN_EXPENSES,
];

export const BALANCE_GROUPS: number[] = [
  Type.STMT_CATGY_T_CURRENT_ASSENTS,
  Type.STMT_CATGY_T_NON_CURRENT_ASSENTS,
  Type.STMT_CATGY_T_CURRENT_LIABILITIES,
  Type.STMT_CATGY_T_NON_CURRENT_LIABILITIES,
  Type.STMT_CATGY_T_EQUITY,
];

/** The sections of the cash flow statement. */
const CASH_SECTIONS = [
  {
    catgyVal: Type.STMT_CATGY_T_CASH_FROM_OPERATING_ACTIVITIES,
    text: 'Cash from Operating Activities',
  },
  {
    catgyVal: Type.STMT_CATGY_T_CASH_FROM_INVESTING_ACTIVITIES,
    text: 'Cash from Investing Activities',
  },
  {
    catgyVal: Type.STMT_CATGY_T_CASH_FROM_FINANCING_ACTIVITIES,
    text: 'Cash from Financing Activities',
  },
];

/** The single figures below those sections. */
const CASH_FIGURES = [
  { val: Type.STMT_V_FOREIGN_EXCHANGE_EFFECTS, text: 'Foreign Exchange Effects' },
  { val: Type.STMT_V_NET_CHANGE_IN_CASH, text: 'Net Change in Cash' },
  { val: Type.STMT_V_CASH_INTEREST_PAID, text: 'Cash Interest Paid Supplemental' },
  { val: Type.STMT_V_CASH_TAXES_PAID, text: 'Cash Taxes Paid Supplemental' },
];

/** Rows that stand together. Its heading shows their total, unless it is marked `cust`. */
export interface StatementSection {
  heading?: Stmt;
  rows: Stmt[];
}

/** Gives an English text in the reader's language. */
type Say = (text: string) => string;

export function incomeStatement(rows: Stmt[], say: Say) {
  const figures = incomeFigures(rows);
  const profits: StatementSection = {
    heading: { ...heading(say(MessageText.l_profit), []), cust: true },
    rows: [
      row(say(MessageText.l_operating_profit), figures.operatingProfit),
      row(say(MessageText.l_total_profit), figures.totalProfit),
      row(say(MessageText.l_net_profit), figures.netProfit),
      row(say(MessageText.l_gross_profit), figures.grossProfit),
    ],
  };
  const totals = [
    { text: 'Revenue Total', amount: figures.income },
    { text: 'Expense Total', amount: figures.expense },
    { text: 'Profit Total', amount: figures.totalProfit },
  ];
  return { totals, sections: [...groupRows(rows, INCOME_GROUPS), profits] };
}

export function incomeFigures(rows: Stmt[]) {
  const [
    mainRevenueTotal,
    mainCostOfSalesTotal,
    mainExpenseTotal,
    nonMainRevenueTotal,
    nonMainExpenseTotal,
  ] = INCOME_GROUPS.map((group) => totalOf(rowsOf(rows, group)));
  const tagged = (tag: number) => totalOf(rows.filter(({ val }) => val === tag));
  const incomeTax = tagged(Type.STMT_V_INCOME_TAX);
  const salesRevenue = tagged(Type.STMT_V_SALES_REVENUE);
  const costOfSales = tagged(Type.STMT_V_COST_OF_SALES);
  // Where a chart marks its income tax, the total profit is the one before that tax.
  const income = cents(mainRevenueTotal + nonMainRevenueTotal + incomeTax);
  const expense = cents(mainCostOfSalesTotal + mainExpenseTotal + nonMainExpenseTotal);
  const totalProfit = cents(income - expense);
  return {
    income,
    expense,
    totalProfit,
    operatingProfit: cents(mainRevenueTotal - mainCostOfSalesTotal - mainExpenseTotal),
    netProfit: cents(totalProfit - incomeTax),
    grossProfit: cents(salesRevenue - costOfSales),
  };
}

export function balanceSheet(rows: Stmt[]) {
  const totalOfGroups = (groups: number[]) =>
    totalOf(rows.filter(({ catgyVal = 0 }) => groups.includes(catgyVal)));
  const totals = [
    { text: 'Total Assets', amount: totalOfGroups(BALANCE_GROUPS.slice(0, 2)) },
    { text: 'Total Liabilities and Equity', amount: totalOfGroups(BALANCE_GROUPS.slice(2)) },
  ];
  return { totals, sections: groupRows(rows, BALANCE_GROUPS) };
}

export function cashFlowStatement(rows: Stmt[], say: Say): StatementSection[] {
  const activities = CASH_SECTIONS.map(({ catgyVal, text }) => {
    const flows = rowsOf(rows, catgyVal).map(({ labelName, name, mny = 0 }) =>
      row(labelName || name, mny),
    );
    return { heading: heading(say(text), flows), rows: flows };
  });
  const figures = CASH_FIGURES.map(({ val, text }) =>
    row(say(text), rows.findLast((one) => one.val === val)?.mny ?? 0),
  );
  return [...activities, { rows: figures }];
}

/** The headings and rows in the order in which they are read. */
export function linesOf(sections: StatementSection[]): Stmt[] {
  return sections.flatMap(({ heading, rows }) => (heading ? [heading, ...rows] : rows));
}

export function totalOf(rows: { mny?: number }[]): number {
  return cents(sumOf(rows, ({ mny = 0 }) => mny));
}

/** A section for each of the categories that has an account. */
function groupRows(rows: Stmt[], groups: number[]): StatementSection[] {
  return groups
    .map((group) => rowsOf(rows, group))
    .filter((accounts) => accounts.length)
    .map((accounts) => ({ heading: heading(accounts[0].catgyName, accounts), rows: accounts }));
}

function rowsOf(rows: Stmt[], category: number): Stmt[] {
  return rows.filter(({ catgyVal }) => catgyVal === category);
}

function heading(name: string, rows: Stmt[]): Stmt {
  return { ...row(name, totalOf(rows)), catgy: true };
}

function row(name: string, mny: number): Stmt {
  return { ...new Stmt(), name, mny };
}
