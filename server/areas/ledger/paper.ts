/*
 * Prints one of the three financial statements. `askedStatement` reads the accounts, days and type
 * from the call, checks the right for that type and gathers the sections. `statementPaper` then
 * flattens these into lines, adds letterhead, dates and currency, and `printStatement` has the
 * result printed. One `Wording` in the session's language serves both steps.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';
import {
  balanceSheet,
  cashFlowStatement,
  incomeStatement,
  linesOf,
  StatementSection,
} from '@app/fms/entity/statement';
import { homeCurr } from '@server/areas/company/profile';
import { letterhead } from '@server/areas/partners/letterhead';
import { FileAnswer } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { readField } from '@server/channel/field';
import { refuse } from '@server/channel/refusal';
import { checkRight } from '@server/channel/rights';
import { printPaper } from '@server/documents/printing';
import { Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { balanceRows, cashFlowRows, incomeRows } from './statements';

interface Statement {
  title: string;
  /** The first and the last day, or the one day of a balance sheet. */
  days: string[];
  sections: StatementSection[];
  /**
   * Cash flows set none, and `statementPaper` then takes an empty list.
   */
  totals?: { text: string; amount: number }[];
}

export function printStatement(call: Call): FileAnswer {
  return printPaper(statementPaper(call));
}

function statementPaper(call: Call): Paper {
  const words = new Wording(call.session.lang);
  const { title, days, sections, totals = [] } = askedStatement(call, words);
  // The bold lines are found in this list by identity, so it must hold the sections' own row
  // objects: a copy would give index -1.
  const rows = linesOf(sections);
  // A row with `cust` prints an empty amount, while one that merely lacks `mny` prints 0.
  return {
    company: letterhead(call, call.store, call.owner),
    title: words.say(title),
    reference: '',
    facts: [
      [
        words.say(days.length > 1 ? 'Period' : 'Date'),
        days.map((day) => words.day(day)).join(' – '),
      ],
      [words.say('Currency'), homeCurr(call.store)],
    ],
    addresses: [],
    columns: [
      { heading: words.say('Description'), kind: 'text' },
      { heading: words.say('Amount'), kind: 'amount' },
    ],
    lines: rows.map(({ name, cust, mny = 0 }) => [name, cust ? '' : mny]),
    // The rows of a section without a heading stand out like headings, or they would seem to belong
    // to the section above.
    boldLines: sections
      .flatMap((section) => section.heading ?? section.rows)
      .map((row) => rows.indexOf(row)),
    totals: totals.map(({ text, amount }) => [words.say(text), amount]),
  };
}

function askedStatement(call: Call, words: Wording): Statement {
  const { store } = call;
  const say = (text: string) => words.say(text);
  const ids = call.ids('stmtIdList');
  // '2020-03-01_2020-03-31' gives two days and '2020-03-31' one; whatever follows a second
  // underscore is dropped. A part that doesn't read as a day refuses the request.
  const days = call
    .text('reportDateList')
    .split('_', 2)
    .map((day) => readField(day, 'day') || refuse('This was not found'));
  const [frDate, toDate = frDate] = days;
  // The download action names both rights, so each case checks its statement's own before it reads
  // an account.
  switch (call.number('type')) {
    case TypeParam.REPORT_T_INCOMESTATEMENT: {
      checkRight(call, FuncParam.INCOME_REPORT);
      const rows = incomeRows(store, ids, { frDate, toDate });
      return { title: 'Profit & Loss', days, ...incomeStatement(rows, say) };
    }
    case TypeParam.REPORT_T_BALANCESHEET: {
      checkRight(call, FuncParam.BALANCE_SHEET_REPORT);
      const rows = balanceRows(store, ids, toDate);
      // Of two days the last counts. Passing on just that one makes the paper say 'Date' instead
      // of 'Period'.
      return { title: 'Balance Sheet', days: [toDate], ...balanceSheet(rows) };
    }
    case TypeParam.REPORT_T_CASH_FLOWS: {
      checkRight(call, FuncParam.BALANCE_SHEET_REPORT);
      // The ids aren't needed here, since the cash flows go through all accounts themselves.
      const rows = cashFlowRows(store, { frDate, toDate });
      return { title: 'Cash Flows', days, sections: cashFlowStatement(rows, say) };
    }
    default:
      return refuse('This was not found');
  }
}
