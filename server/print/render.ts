import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { fonts, inFonts } from './fonts';
import { layout } from './layout';
import { Paper } from './paper';
import { receiptLayout } from './receipt';
import { Ticket, ticketLayout } from './ticket';

type Printer = typeof import('pdfmake');

let printer: Promise<Printer> | undefined;

/** Prints a document as a PDF file. */
export function render(paper: Paper): Promise<Buffer> {
  return toPdf(paper.isReceipt ? receiptLayout(paper) : layout(paper));
}

export function renderTicket(ticket: Ticket): Promise<Buffer> {
  return toPdf(ticketLayout(ticket));
}

async function toPdf(pages: TDocumentDefinitions): Promise<Buffer> {
  printer ??= load();
  const content = inFonts(pages.content);
  return (await printer).createPdf({ ...pages, content }).getBuffer();
}

/** The printer and its fonts take a moment to load, so they wait for the first document. */
async function load(): Promise<Printer> {
  const { default: pdfmake } = await import('pdfmake');
  const files = Object.values(fonts).flatMap(({ normal, bold }) => [normal, bold]);
  pdfmake.setFonts(fonts);
  pdfmake.setUrlAccessPolicy(() => false);
  pdfmake.setLocalAccessPolicy((path) => files.includes(path));
  return pdfmake;
}
