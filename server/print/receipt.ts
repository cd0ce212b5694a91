/*
 * Lays a document out as one strip as wide as `ROLL_WIDTH`, with a page height that follows the
 * content instead of page breaks. The company and title stand centred above the facts, then come
 * the blocks that `layout` builds.
 */
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { fit } from './fit';
import { MAIN_FONT } from './fonts';
import { code, lines, pairs, remarks, styles, totals } from './layout';
import { Paper } from './paper';
import { ROLL_WIDTH } from './ticket';

/** A document as a shop prints it: one below the other, on the roll of a receipt printer. */
export function receiptLayout(given: Paper): TDocumentDefinitions {
  // `fit` supplies what is printed here, except that `code` further down gets the paper as it was
  // given.
  const paper = fit(given);
  const { company, title, reference, state = '', facts, addresses } = paper;
  // The lines of an address are left out: only its label and name follow the facts, as further
  // pairs.
  const parties = addresses.map(({ label, name }): [string, string] => [label, name]);
  return {
    info: { title: `${title} ${reference}`, author: company.name },
    pageSize: { width: ROLL_WIDTH, height: 'auto' },
    pageMargins: 14,
    defaultStyle: { font: MAIN_FONT, fontSize: 9 },
    styles,
    content: [
      {
        alignment: 'center',
        stack: [
          { text: company.name, bold: true, fontSize: 13 },
          ...company.lines,
          { text: `${title} ${reference}`, bold: true, marginTop: 8 },
          { text: state, bold: true },
        ],
      },
      { columns: [pairs([...facts, ...parties])], marginTop: 8, marginBottom: 8 },
      lines(paper),
      totals(paper),
      remarks(paper),
      { columns: ['', code(given), ''], marginTop: 12 },
    ],
  };
}
