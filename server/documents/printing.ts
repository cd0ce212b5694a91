import { Area, download, FileAnswer, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { isTooLong } from '@server/print/fit';
import { Paper } from '@server/print/paper';
import { render } from '@server/print/render';
import { readDocument } from './access';
import { DocumentKind, kinds } from './kind';

/** A domain whose papers are fetched from an area of its own lists this group there too. */
export const printActions: Area = signedIn({ download: download(printDocument) });

export function printDocument(call: Call): FileAnswer {
  const paperOf = ({ papers }: DocumentKind) =>
    papers?.find(({ type }) => type === call.number('type'));
  const kind = kinds.find(paperOf) ?? refuse('This was not found');
  const idField = paperOf(kind)?.idField;
  const id = idField ? call.number(idField) : call.id(kind.table);
  const document = readDocument(call, kind.table, id);
  const paper = paperOf(document.kind) ?? refuse('This was not found');
  return printPaper(paper.compose(call, document));
}

export function printPaper(paper: Paper): FileAnswer {
  if (isTooLong(paper)) refuse('The document is too long to print');
  return new FileAnswer('application/pdf', render(paper));
}
