import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { MAIN_FONT } from './fonts';

/** What a queue ticket says. */
export interface Ticket {
  company: string;
  title: string;
  number: number;
  /** Printed as a QR code, and below it as text. */
  code: string;
  date: string;
}

/** 80 mm in points: the paper of a receipt printer. */
export const ROLL_WIDTH = 227;

export function ticketLayout({ company, title, number, code, date }: Ticket): TDocumentDefinitions {
  return {
    info: { title: `${title} ${number}`, author: company },
    pageSize: { width: ROLL_WIDTH, height: 'auto' },
    pageMargins: 20,
    defaultStyle: { font: MAIN_FONT, fontSize: 10, alignment: 'center' },
    content: [
      { text: company, bold: true, fontSize: 14, marginBottom: 12 },
      title,
      { text: String(number), bold: true, fontSize: 56, lineHeight: 0.9, marginBottom: 10 },
      { qr: code, fit: 130, marginBottom: 12 },
      code,
      date,
    ],
  };
}
