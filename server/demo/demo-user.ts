import { StatusParam } from '@app/core/entity/status-param';
import { Answer } from '@server/channel/action';
import { Call, Form, Upload } from '@server/channel/call';
import { Dispatcher } from '@server/channel/dispatcher';
import { users } from '@server/channel/tables';
import { getDocument } from '@server/documents/access';
import { backdateNotice } from '@server/documents/announce';
import { pendingStepOf, routeApprovals } from '@server/documents/steps';
import { Store } from '@server/store/store';
import { Table } from '@server/store/table';

type Value = string | number | undefined;

/** A signed-in user of a demo company, who calls actions without HTTP. */
export class DemoUser {
  /** The company's records. */
  readonly store: Store;
  readonly owner: number;
  readonly user: number;
  readonly accessToken: string;

  constructor(
    private readonly dispatcher: Dispatcher,
    everywhere: Store,
    userName: string,
  ) {
    const who = { userName, stat: StatusParam.COMMON_ACTIVE };
    const { userId, owner, roleId, lang } = everywhere.first(users, who)!;
    this.owner = owner;
    this.user = userId;
    this.store = everywhere.of(owner);
    this.accessToken = dispatcher.sessions.open({
      userName,
      owner,
      lang,
      user: userId,
      role: roleId,
      webSite: 0,
      webSiteKind: 0,
    }).accessToken;
  }

  /** For what no action does: hands a domain's own function this user's request, without a form. */
  call(): Call {
    const { sessions } = this.dispatcher;
    return new Call(this.store, sessions.find(this.accessToken), sessions, {});
  }

  /** Asks for an action, with `{ prod: { name: 'Tea' } }` for a form that holds "prod.name". */
  do(path: string, values: Record<string, Value | object>, upload?: Upload): Answer {
    const form: Form = { accessToken: this.accessToken };
    for (const [name, value] of Object.entries(values)) {
      if (typeof value === 'object') {
        for (const [field, one] of Object.entries(value) as [string, Value][]) {
          if (one !== undefined) form[`${name}.${field}`] = String(one);
        }
      } else form[name] = String(value ?? '');
    }
    return this.dispatcher.perform(path, form, { upload });
  }

  /** The company's newest row, for the actions that answer only a message. */
  latest<R extends object>(table: Table<R>): R {
    return this.store.first(table, {}, `${table.key} DESC`)!;
  }

  /** Says who approves this user's documents of an `AUDITREL_T_` type. */
  setApprover(type: number, approver: DemoUser): void {
    routeApprovals(this.store, { type, frId: this.user, toId: approver.user, owner: this.owner });
  }

  /** Decides a document's open step by an action such as "approveInvAudit". */
  decide<R extends object>(action: string, table: Table<R>, id: number): void {
    const { auditId } = pendingStepOf(getDocument(this.store, table, id))!;
    this.do(`audit/${action}`, { audit: { auditId } });
  }

  /** Moves a document's notice, which bears the present time, to when the document took place. */
  backdate<R extends object>(table: Table<R>, id: number, time: string): void {
    backdateNotice(getDocument(this.store, table, id), time);
  }
}

/** Finds a user of the demo companies by their user name. */
export type DemoUsers = (userName: string) => DemoUser;
