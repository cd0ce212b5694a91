import { foreignRuns } from './fonts';
import { Paper, Party } from './paper';

/** Characters of a name, an address line, a reference or a label; what is longer is cut off. */
const LONGEST_LABEL = 300;
/**
 * Bytes of all lines and remarks together, which take about a second to lay out. Bytes are counted
 * because a Chinese character takes as long as two or three letters.
 */
const LONGEST_BODY = 50_000;
/** What a line break counts for in that sum, since it takes as much room as a row of text. */
const ROW = 20;
/** What a change of font counts for: ten thousand of them take many seconds. */
const RUN = 3;

const ZERO_WIDTH_SPACE = '\u200b';

/** The pictures that phones offer among their letters, for each of which the fonts print a box. */
const EMOJI = / ?(?:[\p{Emoji_Presentation}\p{Emoji_Modifier}✔❤\ufe0f]\u200d?)+/gu;

/** Whether all other papers would wait too long while this one is printed. */
export function isTooLong({ lines, remarks = [] }: Paper): boolean {
  const body = [...lines, ...remarks].flat().join('');
  const breaks = body.split('\n').length * ROW + foreignRuns(body) * RUN;
  return Buffer.byteLength(body) + breaks > LONGEST_BODY;
}

/** The paper with texts that fit on a page and are quick to lay out, whatever users have typed. */
export function fit(paper: Paper): Paper {
  const { company, reference, facts, addresses, lines, totals = [], remarks = [] } = paper;
  return {
    ...paper,
    company: fitParty(company),
    reference: shorten(reference),
    facts: facts.map(([label, value]) => [label, shorten(value)]),
    addresses: addresses.map(fitParty),
    lines: lines.map((line) =>
      line.map((cell) => (typeof cell === 'string' ? wrappable(cell) : cell)),
    ),
    totals: totals.map(([label, amount]) => [shorten(label), amount]),
    remarks: remarks.map(([label, text]) => [label, wrappable(text)]),
  };
}

function fitParty<P extends Party>(party: P): P {
  return { ...party, name: shorten(party.name), lines: party.lines.map(shorten) };
}

function shorten(text: string): string {
  const characters = [...text.replace(/\s+/g, ' ')];
  const end = characters.length > LONGEST_LABEL ? '…' : '';
  return wrappable(characters.slice(0, LONGEST_LABEL).join('') + end);
}

/**
 * Lets a line end inside a very long word. Otherwise the word pushes its column off the page, and
 * pdfmake's time and memory grow with the square of its length. A letter keeps its marks.
 */
function wrappable(text: string): string {
  // A no-break space doesn't end a word.
  return text
    .replace(EMOJI, '')
    .replace(/[^ \n]{25,}/gu, (word) =>
      word.replace(/(?:\P{M}\p{M}*){10}/gu, `$&${ZERO_WIDTH_SPACE}`),
    );
}
