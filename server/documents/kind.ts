import { today } from '@app/core/entity/today';
import { Activity } from '@app/erp/entity/activity';
import { StatusKind } from '@app/erp/entity/status-labels';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { Paper } from '@server/print/paper';
import { Criteria, ReadonlyStore, Store } from '@server/store/store';
import { Shape, Table } from '@server/store/table';
import { Notice } from './tables';

/** What is stored beside a document or one of its lines, by the type codes that forms use. */
export interface Extras {
  /** An `RMK_T_` code. */
  memo?: number;
  /** An `ALBUM_T_` code. */
  album?: number;
  /** An `ATTACHMENT_T_` code. */
  attachments?: number;
  /** `TRANSFADDR_T_` codes. */
  addresses?: number[];
}

/** What notices, approval steps and bookmarks show of a document. `entId` is a company, never a user. */
export type Summary = Partial<
  Pick<Activity, 'ref' | 'entId' | 'entName' | 'custStat1' | 'custStat2' | 'curr' | 'mny1'>
>;

interface Approval<R> {
  /** An `AUDITREL_T_` code. `getFuncValByAuditType` gives the right that its approvers hold. */
  type: number;
  /**
   * The feature with which a company turns this approval on; a step is then opened only for those
   * who have an approver. A kind without a switch always opens one.
   */
  switch?: number;
  /** The column that says pending, verified, approved or rejected. */
  column: keyof R & ('stat' | 'statAudit');
  /** The code for pending, where it isn't `COMMON_CREATE`. */
  pending?: number;
  /**
   * The rights to do what comes next: to deliver, invoice or pay it. An approved document is its
   * asker's to-do if they hold one of them.
   */
  nextRights?: number[];
  /** Whether others write a personal document. Its asker is then whoever saved it last. */
  isPrepared?: boolean;
  /** A step that comes before the approver's, in the companies that have its switch on. */
  verifier?: { type: number; switch: number };
  /**
   * The payroll that has used an approved record, or 0. Until there is one, whoever may approve the
   * record can delete it. Without this, an approval is final.
   */
  usedBy?(store: ReadonlyStore, record: R): number;
  /** The last day on which it can be submitted or approved; "" for always. */
  lastDay?(record: R): string;
  /** The approver whom the document itself names. Its form checks them by `requireApprover`. */
  approverOf?(record: R): number;
}

/** All that this folder knows of a kind of document. Several kinds may share a table. */
export interface DocumentKind<R extends object = object> extends Extras {
  table: Table<R>;
  /** Which rows of a shared table are of this kind. */
  covers?(record: R): boolean;
  /** Begins the number that goes into `ref` and `custRef`: "SO-" for "SO-000142". */
  prefix?: string;

  /** Any one of these rights allows to read, create and change such documents. */
  writers: number[];
  /** Further rights that allow to read them. Whoever is asked to approve one may read it too. */
  readers: number[];
  /** The only rights that allow to read this record, where they aren't those of its kind. */
  onlyReaders?(call: Call, record: R): number[] | undefined;
  /** The user whose personal record it is. For anybody else it takes a right of the `readers`. */
  personOf?(record: R): number;
  /** For documents that other companies may see: the store in which the caller finds this one. */
  findStore?(call: Call, id: number): ReadonlyStore;
  /** Whether its memo reads as empty to the caller, who may read all the rest. */
  hidesMemo?(call: Call, record: R): boolean;

  /** Whether its content may be changed: head, lines and extras. */
  isEditable(record: R): boolean;
  /** No longer a draft, and neither cancelled nor deleted. A rejected one is still submitted. */
  isSubmitted(record: R): boolean;
  approval?: Approval<R>;
  /**
   * What makes a draft again of one that waited or was approved, as soon as it is changed. A kind
   * without drafts to go back to is asked for anew after each change.
   */
  reopened?: Partial<R>;
  /** What makes a draft of a rejected one when approvals are turned off, where `reopened` doesn't say it. */
  draft?: Partial<R>;

  /** An `ACTIVITY_T_` code. */
  notice?: number;
  /** The latest notices of those that another company has placed with the caller. They are its rows. */
  receivedNotices?(call: Call, entId: number, size?: number): Notice[];
  /** Those of these notices, from one company or from all, that are the caller's to-dos. */
  receivedTodos?(call: Call, entId?: number): Notice[];
  /** A `FAVORITE_T_` code. */
  bookmark?: number;
  summary(record: R, store: ReadonlyStore): Summary;
  /** The users on whose to-do lists it stands in its present state. */
  todoOf?(call: Call, record: R): number[];
  /** Where `todoOf` goes by rights: selects the documents for which it may name somebody. */
  waiting?: Criteria<R>;

  /** How its paper calls the `custStat1` of a draft or a cancelled one; else as its notice does. */
  statusKind?: StatusKind;
  /** Tables of lines that have extras. They name the document in a column called like its id. */
  lines?: (Extras & { table: Shape })[];
  papers?: {
    /** A `REPORT_T_` code. */
    type: number;
    /** The field that names the document, where it isn't its usual one ("prodTrans.prodTransId"). */
    idField?: string;
    compose(call: Call, document: ReadonlyDocument<R>): Paper;
  }[];

  /** Runs before a user changes its content, to keep what a rejection puts back. */
  beforeEdit?(call: Call, record: R): void;
  /**
   * Runs after every change, decisions included, once the approval state is up to date: books the
   * document and moves the counters. `before` is missing for a new document.
   */
  afterChange?(call: Call, record: R, before?: R): void;
}

/** One document, as it stood when it was read. It may be another company's. */
export interface ReadonlyDocument<R extends object = object> {
  kind: DocumentKind<R>;
  id: number;
  record: R;
  /** The store of the company that wrote it. */
  store: ReadonlyStore;
}

/** A document of the caller's own company. */
export interface Document<R extends object = object> extends ReadonlyDocument<R> {
  store: Store;
}

/** The kinds of all domains, added where the domains are joined. */
export const kinds: DocumentKind[] = [];

/** Checks a declaration against its table's record, so that it can stand in one list with others. */
export function documentKind<R extends object>(kind: DocumentKind<R>): DocumentKind {
  return kind as unknown as DocumentKind;
}

export function kindsOf<R extends object>(table: Table<R>): DocumentKind<R>[] {
  const sharing = kinds.filter((kind) => kind.table.name === table.name);
  return sharing as unknown as DocumentKind<R>[];
}

/** The summary of a document and, as long as it is submitted, its `statAudit`. */
export function summaryOf<R extends object>({ kind, record, store }: ReadonlyDocument<R>) {
  const { statAudit = 0 } = record as { statAudit?: number };
  return { ...kind.summary(record, store), statAudit: kind.isSubmitted(record) ? statAudit : 0 };
}

/** The code in the column that says pending, verified, approved or rejected. */
export function approvalStateOf<R extends object>({ kind, record }: ReadonlyDocument<R>): unknown {
  return kind.approval && kind.isSubmitted(record) ? record[kind.approval.column] : undefined;
}

/** Refuses to submit or approve an offer that no longer holds. */
export function requireValid<R extends object>({ kind, record }: ReadonlyDocument<R>): void {
  const lastDay = kind.approval?.lastDay?.(record);
  if (lastDay && lastDay < today()) refuse('The expiry date has passed');
}

/** The `AUDITREL_T_` codes of a kind's steps. */
export function stepTypes<R extends object>({ approval }: DocumentKind<R>): number[] {
  return [approval?.type, approval?.verifier?.type].filter((type) => type !== undefined);
}
