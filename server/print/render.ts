import { createRequire } from 'node:module';
import { setImmediate } from 'node:timers/promises';
import type { TDocumentDefinitions } from 'pdfmake/interfaces';
import { layout } from './layout';
import { Paper } from './paper';
import { Ticket, ticketLayout } from './ticket';

type Printer = typeof import('pdfmake');

let printer: Promise<Printer> | undefined;

/** Prints a document on A4 pages, as a PDF file. */
export function render(paper: Paper): Promise<Buffer> {
  return toPdf(layout(paper));
}

export function renderTicket(ticket: Ticket): Promise<Buffer> {
  return toPdf(ticketLayout(ticket));
}

/** The latest document to be laid out. */
let last: Promise<unknown> = Promise.resolve();

/** One after another, so that other requests are answered between two documents. */
function toPdf(pages: TDocumentDefinitions): Promise<Buffer> {
  const pdf = last.then(async () => {
    await setImmediate();
    printer ??= load();
    return (await printer).createPdf(pages).getBuffer();
  });
  last = pdf.catch(() => undefined);
  return pdf;
}

/** The printer and its fonts take a moment to load, so they wait for the first document. */
async function load(): Promise<Printer> {
  const { default: pdfmake } = await import('pdfmake');
  const { resolve } = createRequire(import.meta.url);
  const normal = resolve('@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf');
  const bold = resolve('@expo-google-fonts/noto-sans-sc/600SemiBold/NotoSansSC_600SemiBold.ttf');
  pdfmake.setFonts({ Noto: { normal, bold } });
  pdfmake.setUrlAccessPolicy(() => false);
  pdfmake.setLocalAccessPolicy((path) => path === normal || path === bold);
  return pdfmake;
}
