/*
 * Builds the content of two printouts from payroll rows: a payslip for one payroll and a table for
 * several. Each answers a Paper with columns, rows of cells and totals, worded in the language of
 * the caller's session. The amounts come ready from the rows and their lines; nothing is written
 * to the store.
 */
import { sumOf } from '@app/core/entity/money';
import { remarkWords } from '@app/core/entity/remark-markup';
import { homeCurr } from '@server/areas/company/profile';
import { letterhead } from '@server/areas/partners/letterhead';
import { Call } from '@server/channel/call';
import { users } from '@server/channel/tables';
import { nonEmpty, Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { linesOf, signedAmount } from './amounts';
import { PayrollRow } from './tables';

/**
 * The total is the stored mnyPayroll, not a sum of the printed lines, so the row must have been
 * calculated after its lines last changed. A claim or line of 0 is left out, while the basic
 * salary is printed even at 0.
 */
export function payslip(call: Call, payroll: PayrollRow): Paper {
  const { store, owner } = call;
  const { ref, staffId, staffName, curr, mnyBase, mnyClaim, mnyPayroll, rmk } = payroll;
  const words = new Wording(call.session.lang);
  // The user's row may be gone. The name still prints, as it is taken from the payroll.
  const staffCode = store.get(users, staffId)?.custCode;
  return {
    company: letterhead(call, store, owner),
    title: words.say('Payslip'),
    reference: ref,
    facts: [[words.say('Month'), monthText(payroll)]],
    addresses: [{ label: words.say('Staff'), name: staffName, lines: nonEmpty(staffCode) }],
    columns: [
      { heading: words.say('Pay Item'), kind: 'text' },
      { heading: words.say('Amount'), kind: 'amount' },
    ],
    lines: [
      [words.say('Basic Salary'), mnyBase],
      ...(mnyClaim ? [[words.say('Claim'), mnyClaim]] : []),
      ...linesOf(store, payroll)
        .filter(({ mny }) => mny)
        .map((line) => [nonEmpty(line.name, line.rmk).join('\n'), signedAmount(line)]),
    ],
    totals: [words.total(curr, mnyPayroll)],
    remarks: words.remarks(remarkWords(rmk)),
  };
}

/** Several payrolls, a line for each. */
export function payrollList(call: Call, rows: PayrollRow[]): Paper {
  const { store, owner } = call;
  const words = new Wording(call.session.lang);
  const total = sumOf(rows, (row) => row.mnyPayroll);
  // The order must match the four amounts of each row below. "Pay Item" is what remains of the
  // total without base and claim: 4242.25 - 3600 - 42.5 = 599.75.
  const amounts = ['Basic Salary', 'Claim', 'Pay Item', 'Total'];
  return {
    company: letterhead(call, store, owner),
    title: words.say('Payroll List'),
    reference: '',
    facts: [],
    addresses: [],
    columns: [
      { heading: words.say('Staff'), kind: 'text' },
      { heading: words.say('Month'), kind: 'code' },
      ...amounts.map((heading) => ({ heading: words.say(heading), kind: 'amount' as const })),
    ],
    lines: rows.map((row) => [
      `${row.staffName}\n${row.ref}`,
      monthText(row),
      row.mnyBase,
      row.mnyClaim,
      row.mnyPayroll - row.mnyBase - row.mnyClaim,
      row.mnyPayroll,
    ]),
    totals: [words.total(homeCurr(store), total)],
  };
}

/**
 * Cuts the day off: "2024-03-01" becomes "2024-03".
 */
function monthText({ bizDate }: PayrollRow): string {
  return bizDate.slice(0, 7);
}
