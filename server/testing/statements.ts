import { today } from '@app/core/entity/today';
import {
  BALANCE_GROUPS,
  balanceSheet,
  cashFlowStatement,
  INCOME_GROUPS,
  incomeStatement,
  linesOf,
  StatementSection,
} from '@app/fms/entity/statement';
import { Stmt } from '@app/fms/entity/stmt';
import { stmts } from '@server/areas/ledger/tables';
import { DemoUser } from '@server/demo/demo-user';

/**
 * What the three statements show the user: the amounts by the names of their rows and headings,
 * without those of 0. The balance sheet is that of the last day.
 */
export function statementsOf(user: DemoUser, frDate: string, toDate = today()) {
  const say = (text: string) => text;
  const rowsOf = (action: string, catgyVal: number[] = []) => {
    const stmtIdList = user.store.find(stmts, { catgyVal }).map(({ stmtId }) => `${stmtId},`);
    const form = {
      stmt: { frDate, toDate: `${toDate} 23:59:59` },
      stmtIdList: stmtIdList.join(''),
    };
    return (user.do(`report/${action}`, form) as { Stmt: Stmt[] }).Stmt;
  };
  return {
    income: amountsOf(incomeStatement(rowsOf('generateIncomeReport', INCOME_GROUPS), say).sections),
    balance: amountsOf(balanceSheet(rowsOf('generateBalanceSheetReport', BALANCE_GROUPS)).sections),
    cash: amountsOf(cashFlowStatement(rowsOf('generateCashFlowsReport'), say)),
  };
}

function amountsOf(sections: StatementSection[]): Record<string, number | undefined> {
  const rows = linesOf(sections);
  return Object.fromEntries(rows.filter(({ mny }) => mny).map(({ name, mny }) => [name, mny]));
}
