import type {
  Column as PageColumn,
  Content,
  CustomTableLayout,
  TableCell,
  TDocumentDefinitions,
} from 'pdfmake/interfaces';
import { cents, priceText } from '@app/core/entity/money';
import { fit } from './fit';
import { inFonts, MAIN_FONT } from './fonts';
import { Column, Paper, Party } from './paper';
import { paperCode } from './paper-code';

const INK = '#1c2526';
const GREY = '#5f6e73';
const RULE = '#dfe5e6';
const ACCENT = '#0f6e6e';
const WARNING = '#b3261e';

const MARGIN = 48;
const CODE_SIZE = 56;
/** Bytes beyond which the dots of a code of that size are too small to be scanned. */
const LONGEST_CODE = 100;
/** Texts beyond this length, in characters, stand in a column of fixed width and wrap there. */
const SHORT_TEXT = 24;
const SHORT_VALUE = 12;

const amounts = new Intl.NumberFormat('en', { minimumFractionDigits: 2, maximumFractionDigits: 2 });
const quantities = new Intl.NumberFormat('en', { maximumFractionDigits: 4 });

export const styles = { small: { fontSize: 8, color: GREY } };

/** The page layout of a document. Sizes are in points. */
export function layout(given: Paper): TDocumentDefinitions {
  const paper = fit(given);
  const { company, title, reference } = paper;
  return {
    info: { title: `${title} ${reference}`, author: company.name },
    pageSize: 'A4',
    pageMargins: [MARGIN, MARGIN, MARGIN, 60],
    defaultStyle: { font: MAIN_FONT, fontSize: 9, color: INK },
    styles,
    content: [
      head(paper, code(given)),
      parties(paper),
      lines(paper),
      totals(paper),
      remarks(paper),
    ],
    footer: (page, pages) => ({
      columns: [
        inFonts(`${company.name}  ·  ${reference || title}`),
        { text: `${page} / ${pages}`, width: 'auto', noWrap: true },
      ],
      style: 'small',
      margin: [MARGIN, 16, MARGIN, 0],
    }),
  };
}

/** The code by which the app finds the document; nothing where it is too long to be scanned. */
export function code({ reference, company }: Paper): PageColumn {
  const qr = paperCode(reference, company.entId);
  if (!qr || Buffer.byteLength(qr) > LONGEST_CODE) return { width: 0, text: '' };
  return { width: CODE_SIZE, qr, fit: CODE_SIZE, foreground: INK, alignment: 'right' };
}

function head({ company, title, reference, state = '' }: Paper, qr: PageColumn): Content {
  return {
    columns: [
      [{ text: company.name, bold: true, fontSize: 14 }, ...small(company)],
      {
        width: widthFor([reference], 180),
        alignment: 'right',
        stack: [
          // Otherwise a long address of the company beside them would wrap them.
          { text: title, fontSize: 16, color: ACCENT, noWrap: true },
          { text: reference, bold: true, noWrap: reference.length <= SHORT_TEXT },
          { text: state, bold: true, color: WARNING },
        ],
      },
      qr,
    ],
    columnGap: 14,
    margin: [0, 0, 0, 28],
  };
}

function parties({ addresses, facts }: Paper): Content {
  return {
    columns: [
      ...addresses.map((address): Content => [
        { text: address.label, style: 'small' },
        { text: address.name, bold: true },
        ...small(address),
      ]),
      pairs(facts),
    ],
    columnGap: 20,
    margin: [0, 0, 0, 20],
  };
}

export function lines({ columns, lines, boldLines = [] }: Paper): Content {
  return {
    layout: {
      hLineWidth: (row) => (row ? 0.5 : 0),
      hLineColor: (row) => (row === 1 ? GREY : RULE),
      vLineWidth: () => 0,
      paddingLeft: (column) => (column ? 8 : 0),
      paddingRight: (column) => (column < columns.length - 1 ? 8 : 0),
      paddingTop: () => 5,
      paddingBottom: () => 5,
    },
    table: {
      headerRows: 1,
      dontBreakRows: true,
      widths: columns.map(({ kind }, at) =>
        kind === 'text'
          ? '*'
          : widthFor(
              lines.map((line) => String(line[at])),
              90,
            ),
      ),
      body: [
        columns.map(({ heading, kind }) => ({
          text: heading,
          style: 'small',
          // Otherwise two Chinese characters could stand one below the other.
          noWrap: heading.length <= 4,
          ...aligned(kind),
        })),
        ...lines.map((line, row) =>
          columns.map(({ kind }, at) => cell(line[at], kind, boldLines.includes(row))),
        ),
      ],
    },
  };
}

const formats: Partial<Record<Column['kind'], (value: number) => string>> = {
  price: priceText,
  amount: moneyText,
};

function cell(value: string | number, kind: Column['kind'], bold: boolean): TableCell {
  if (typeof value === 'number') {
    const text = (formats[kind] ?? quantities.format)(value);
    return { text, bold, ...aligned(kind) };
  }
  const [first, ...more] = value.split('\n');
  return {
    stack: [first, ...more.map((text) => ({ text, style: 'small' }))],
    bold,
    ...aligned(kind),
  };
}

function moneyText(amount: number): string {
  return amounts.format(cents(amount) || 0);
}

function aligned(kind: Column['kind']) {
  return { alignment: kind === 'text' || kind === 'code' ? 'left' : 'right' } as const;
}

export function totals({ totals = [] }: Paper): Content {
  const last = totals.length - 1;
  const sums = totals.map(([label, sum]): [string, string] => [label, moneyText(sum)]);
  return { columns: ['', pairs(sums, last)], margin: [0, 10, 0, 0], unbreakable: true };
}

const PAIRS: CustomTableLayout = {
  hLineWidth: () => 0,
  vLineWidth: () => 0,
  paddingLeft: (column) => (column ? 16 : 0),
  paddingRight: () => 0,
  paddingTop: () => 1,
  paddingBottom: () => 2,
};

/** Labels with right-aligned values; the grand total is emphasised. */
export function pairs(rows: [label: string, value: string][], main = -1): PageColumn {
  if (!rows.length) return '';
  const body = rows.map(([label, value], at): TableCell[] => {
    const noWrap = label.length <= SHORT_TEXT;
    return at === main
      ? [
          { text: label, bold: true, fontSize: 11, noWrap },
          { text: value, bold: true, fontSize: 11, color: ACCENT, alignment: 'right' },
        ]
      : [
          { text: label, style: 'small', margin: [0, 1, 0, 0], noWrap },
          // A day stays on one line beside wide addresses.
          { text: value, alignment: 'right', noWrap: value.length <= SHORT_VALUE },
        ];
  });
  // Beside a long label, the roll of a receipt has room for an amount of millions.
  const widths = [90, 120].map((fixed, at) =>
    widthFor(
      rows.map((row) => row[at]),
      fixed,
    ),
  );
  return { width: 'auto', table: { body, widths }, layout: PAIRS };
}

export function remarks({ remarks = [] }: Paper): Content {
  return remarks.map(([label, text]) => ({
    stack: [{ text: label, style: 'small' }, text],
    margin: [0, 16, 0, 0],
    // A long remark continues on the next page.
    unbreakable: text.length < 1000,
  }));
}

function small({ lines }: Party): Content[] {
  return lines.map((text) => ({ text, style: 'small' }));
}

/** A column is as wide as its short texts; a long one must not take the room of the others. */
function widthFor(texts: string[], fixed: number): number | 'auto' {
  return texts.every((text) => text.length <= SHORT_TEXT) ? 'auto' : fixed;
}
