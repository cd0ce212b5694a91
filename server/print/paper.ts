/**
 * What a printed document says, in English or in Chinese. Numbers are formatted when it is printed.
 */
export interface Paper {
  company: Party & { entId: number };
  /** The kind of document: "Tax Invoice". */
  title: string;
  /** Also printed as a code that the app can scan. A report has an empty one. */
  reference: string;
  /** What stands below the title of a document that isn't final: "Draft". */
  state?: string;
  /** Dates, terms, the person in charge. */
  facts: [label: string, value: string][];
  /** Who it is for, and where the goods go. */
  addresses: (Party & { label: string })[];
  columns: Column[];
  lines: (string | number)[][];
  /** The positions of the lines that stand out, such as the headings of a report. */
  boldLines?: number[];
  /** The last one is the grand total. */
  totals?: [label: string, amount: number][];
  remarks?: [label: string, text: string][];
  /** Is printed on the roll of a receipt printer, else on A4 pages. */
  isReceipt?: boolean;
}

export interface Party {
  name: string;
  lines: string[];
}

export interface Column {
  heading: string;
  /**
   * A text takes the room that is left, and its lines after the first are printed smaller; a code
   * is a short text; a quantity or a price has as many decimals as it needs, an amount two.
   */
  kind: 'text' | 'code' | 'quantity' | 'price' | 'amount';
}
