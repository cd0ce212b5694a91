/*
 * Turns a download request into a PDF: `type` selects the paper, the id selects the record, and
 * the record's kind composes the content. A label for its state is added, and the length is
 * checked before rendering.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { activityStatusKind, statusLabel } from '@app/erp/entity/status-labels';
import { Area, download, FileAnswer, long, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { isTooLong } from '@server/print/fit';
import { Paper } from '@server/print/paper';
import { render } from '@server/print/render';
import { readDocument } from './access';
import { approvalStateOf, DocumentKind, kinds, ReadonlyDocument } from './kind';
import { Wording } from './wording';

/** A domain whose papers are fetched from an area of its own lists this group there too. */
export const printActions: Area = signedIn({ download: long(download(printDocument)) });

export function printDocument(call: Call): FileAnswer {
  const paperOf = ({ papers }: DocumentKind) =>
    papers?.find(({ type }) => type === call.number('type'));
  const kind = kinds.find(paperOf) ?? refuse('This was not found');
  // A paper can name the form field that holds its id; otherwise the id is read for the kind's
  // table.
  const idField = paperOf(kind)?.idField;
  const id = idField ? call.number(idField) : call.id(kind.table);
  const document = readDocument(call, kind.table, id);
  // Looked up again because the document's own kind can differ from the first one that has this
  // type.
  const { compose } = paperOf(document.kind) ?? refuse('This was not found');
  const paper = compose(call, document);
  // A `state` from `compose` is spread last, so it replaces this one.
  return printPaper({ state: stateOnPaper(call, document), ...paper });
}

/** Says of a document that isn't final whether it is a draft, waits, was rejected or was cancelled. */
export function stateOnPaper<R extends object>(call: Call, document: ReadonlyDocument<R>): string {
  const { kind, record, store } = document;
  const approval = Number(approvalStateOf(document) ?? 0);
  const { custStat1 } = kind.summary(record, store);
  // Once submitted, only the approval counts, and 0 or `COMMON_ACTIVE` prints nothing. Before
  // that, `custStat1` is worded by the kind's own status list, else its notice's, else the audit
  // one.
  const label = kind.isSubmitted(record)
    ? approval && approval !== StatusParam.COMMON_ACTIVE && statusLabel('audit', approval)
    : statusLabel(kind.statusKind ?? activityStatusKind(kind.notice) ?? 'audit', custStat1);
  return label ? new Wording(call.session.lang).state(label.text) : '';
}

export function printPaper(paper: Paper): FileAnswer {
  if (isTooLong(paper)) refuse('The document is too long to print');
  return new FileAnswer('application/pdf', render(paper));
}
