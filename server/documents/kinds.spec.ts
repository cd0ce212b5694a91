/*
 * Exercises approval, verification, printing and attachments through a made-up kind of document,
 * the staff request, whose actions are registered once under the `request` area. A test first
 * calls `declare`, which opens a demo company, fills the shared users `mei`, `wei` and `arun`, and
 * declares the kind with the differences that the test is about. It then enters requests with
 * `create` and acts on them through the returned handle, so that forms pass through the same
 * actions as a client's. Expectations read the stored request, its latest step, or the notices
 * that a user is shown.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { Attachment } from '@app/erp/entity/attachment';
import { areas } from '@server/areas';
import { roles } from '@server/areas/company/tables';
import { payments } from '@server/areas/payments/tables';
import { FileAnswer, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { funcs, users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { Row } from '@server/store/table';
import { openDemo } from '@server/testing/demo';
import {
  declareStaffRequests,
  StaffRequestKind,
  staffRequests as requests,
} from '@server/testing/staff-requests';
import { decideDocument, reassignSteps } from './approval';
import { createDocument, deriveDocument, submitDocument } from './changes';
import { Document } from './kind';
import { Step } from './steps';
import { activities, auditRels, audits } from './tables';

const { COMMON_CREATE, COMMON_SELECTION, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;
const { AUDITREL_T_CLAIM: APPROVAL, AUDITREL_T_CLAIM_VERIFIER: VERIFICATION } = TypeParam;
const { CLAIMAUDIT, CLAIMVERIFY } = FuncParam;
const NO_RIGHT = 'You do not have the right to do this';

/**
 * Reads the request's fields from the form. As the last argument of `approve` and `verify` it lets
 * a decision change figures, such as 50 entered and 40 approved; `reject` and `unverify` are given
 * no such reader.
 */
const posted = (call: Call) => call.record(requests);

areas['request'] = signedIn({
  create: (call) =>
    createDocument(call, requests, {
      ...posted(call),
      staffId: call.number('staffId') || call.user,
      auditor: call.number('auditor'),
      stat: COMMON_CREATE,
    }),
  // `staffId` stands beside the record in the form, not inside it. Without one, `|| undefined`
  // keeps a 0 from being handed on as the staff member.
  update: (call) =>
    submitDocument(call, requests, call.id(requests), ({ staffRequestId }) =>
      call.store.update(requests, staffRequestId, {
        ...posted(call),
        staffId: call.number('staffId') || undefined,
      }),
    ),
  approve: decideDocument(requests, 'approve', posted),
  reject: decideDocument(requests, 'reject'),
  verify: decideDocument(requests, 'verify', posted),
  unverify: decideDocument(requests, 'unverify'),
  // The user is made inactive before the steps are reassigned, so the search for another approver
  // already runs against the new status.
  disableUser: (call) => {
    call.store.update(users, call.number('userId'), { stat: COMMON_UNACTIVE });
    reassignSteps(call, call.number('userId'));
    return 'Done';
  },
});

let mei: DemoUser, wei: DemoUser, arun: DemoUser;

/** arun is of the staff, mei may do everything, and wei has the given role. */
function declare(differences: Partial<StaffRequestKind>, roleOfWei = 'Administrator') {
  // The users belong to the demo opened here, so `declare` has to run before `create`, `route` or
  // `switchOff` in each test. Handles from an earlier call would still point to the earlier demo.
  const demo = openDemo();
  [mei, wei, arun] = demo.users('mei', 'wei', 'arun');
  const roleId = (name: string) => mei.store.first(roles, { name })!.roleId;
  mei.store.update(users, arun.user, { roleId: roleId('Staff') });
  mei.store.update(users, wei.user, { roleId: roleId(roleOfWei) });
  // The spread is shallow: a test that passes `approval` replaces the whole default and must
  // repeat `type` and `column`.
  declareStaffRequests(demo.store, {
    approval: { type: APPROVAL, column: 'stat' },
    ...differences,
  });
}

/**
 * `more` is merged beside `staffRequest`, which is where the create action looks for `staffId` and
 * `auditor`. The handle remembers the user who entered the request, and `do` takes whoever acts on
 * it.
 */
function create(user: DemoUser, more = {}) {
  const form = { staffRequest: { mny: 50 }, ...more };
  const { staffRequestId } = user.do('request/create', form) as Row<typeof requests>;
  return {
    id: staffRequestId,
    // Both `read` and `step` query the store on each call, so they show the state after the latest
    // action. The highest `auditId` is the newest step, whether it is for approval or
    // verification.
    read: () => user.store.get(requests, staffRequestId)!,
    step: () => user.store.first(audits, { type: [APPROVAL, VERIFICATION] }, 'auditId DESC')!,
    // The action's name doubles as the remark, which lets a test tell from `rmk` which decision
    // was stored last.
    do: (by: DemoUser, action: string, mny?: number) =>
      by.do(`request/${action}`, { staffRequest: { staffRequestId, mny }, rmk: { rmk1: action } }),
  };
}

/**
 * Routes start from arun, so they matter for requests that concern arun, including those that
 * somebody else enters with arun's `staffId`.
 */
const route = (type: number, to: DemoUser) =>
  mei.store.insert(auditRels, { type, frId: arun.user, toId: to.user });

/**
 * Rows with `roleId` 0 act as the company's switches. Rights are held in the same table, so
 * leaving out `roleId` would also take the right away from the roles.
 */
const switchOff = (val: number) => mei.store.delete(funcs, { val, roleId: 0 });

describe('a kind without a switch', () => {
  it('asks the routed approver, else another holder of the right, else the asker', () => {
    declare({});
    // No route exists yet. Arun's request goes to mei, while mei's own goes to wei, the other
    // administrator, because another holder comes before the asker.
    expect(create(arun).step()).toMatchObject({ auditor: mei.user, custRef: 'SR-000001' });
    expect(create(mei).step().auditor).toBe(wei.user);
    route(APPROVAL, wei);
    const routed = create(mei, { staffId: arun.user });
    expect(routed.step()).toMatchObject({ asker: arun.user, auditor: wei.user });

    // The step that was waiting for wei moves to mei and stays undecided. With wei inactive mei is
    // the last holder of the right, so her next request is put to herself, and once the right is
    // deleted for all roles creating fails.
    mei.do('request/disableUser', { userId: wei.user });
    expect(routed.step()).toMatchObject({ auditor: mei.user, stat: COMMON_CREATE });
    expect(mei.do('activity/getPendingAuditNotificationActivityList', {})).toMatchObject({
      Activity: expect.arrayContaining([expect.objectContaining({ ref: routed.read().ref })]),
    });
    expect(create(mei).step().auditor).toBe(mei.user);
    mei.store.delete(funcs, { val: CLAIMAUDIT });
    expect(() => create(arun)).toThrow('Nobody has the right to approve this');
  });

  it('is decided by its own id with adjusted figures, and hears of every change', () => {
    const changes: unknown[] = [];
    // `pending` takes the place of the status that the create action posts, so a new request
    // starts as COMMON_SELECTION. `isEditable` bars just the approved state, which is why a
    // rejected request can be updated and asked again.
    declare({
      approval: { type: APPROVAL, column: 'stat', pending: COMMON_SELECTION },
      isEditable: ({ stat }) => stat !== COMMON_ACTIVE,
      afterChange: (_, { stat, mny }, before) => changes.push([before?.stat, stat, mny]),
    });
    const request = create(arun);
    expect(() => request.do(arun, 'approve')).toThrow(NO_RIGHT);
    expect(() => request.do(wei, 'approve')).toThrow(NO_RIGHT);
    request.do(mei, 'reject');
    request.do(arun, 'update', 45);
    request.do(mei, 'approve', 40);
    expect(() => request.do(mei, 'reject')).toThrow('This has been decided already');
    // The first entry has no earlier state because the request is new. The amount goes from 50 to
    // 45 by the update and to 40 by the approval. The list is compared exactly, so the three
    // refused attempts must not have reported a change.
    expect(changes).toEqual([
      [undefined, COMMON_SELECTION, 50],
      [COMMON_SELECTION, COMMON_UNACTIVE, 50],
      [COMMON_UNACTIVE, COMMON_SELECTION, 45],
      [COMMON_SELECTION, COMMON_ACTIVE, 40],
    ]);
    expect(request.step().rmk).toBe('approve');

    // Nothing follows the approval, so it is no to-do, and is listed only for a while.
    const activity = { type: TypeParam.ACTIVITY_T_CLAIM };
    // A function, since the list is asked for twice: once with a fresh notice and once after the
    // notice is dated back beyond the seven days. An empty approved list is an ordinary answer,
    // whereas the empty to-do list is a refusal.
    const approved = () =>
      arun.do('activity/getApprovedAuditNotificationActivityList', { activity });
    expect(() => arun.do('activity/getNotificationActivityList', { activity })).toThrow('No Data');
    expect(approved()).toMatchObject({
      Activity: [{ custId: request.id, custStat1: COMMON_ACTIVE, mny1: 40 }],
    });
    arun.store.update(activities, activity, { crtDate: '2020-01-01 09:00' });
    expect(approved()).toEqual({ Activity: [] });
  });

  it('is verified before it is approved, in a company that verifies', () => {
    const verifier = { type: VERIFICATION, switch: CLAIMVERIFY };
    declare({ approval: { type: APPROVAL, column: 'stat', verifier } });
    route(VERIFICATION, wei);
    route(APPROVAL, mei);
    const request = create(arun);
    const state = () => [request.read().stat, request.step().auditor];
    // The client asks for the approval step, yet gets the verification step, since that is the one
    // now waiting.
    const question = { audit: { type: APPROVAL, custId: request.id, stat: COMMON_CREATE } };
    expect((wei.do('audit/getTransAuditByAttr', question) as Step).type).toBe(VERIFICATION);
    for (const decision of ['approve', 'unverify'] as const) {
      expect(() => request.do(wei, decision)).toThrow('This has to be verified first');
    }
    // Verifying at 48 moves the request to COMMON_SELECTION and the step to mei; `unverify` takes
    // both back. The later decisions carry no amount, so the 48 must survive them until the final
    // check.
    request.do(wei, 'verify', 48);
    expect(state()).toEqual([COMMON_SELECTION, mei.user]);
    expect(() => request.do(mei, 'verify')).toThrow('This has been decided already');
    request.do(mei, 'unverify');
    expect(state()).toEqual([COMMON_CREATE, wei.user]);
    request.do(wei, 'verify');
    request.do(mei, 'approve');
    expect(request.read()).toMatchObject({ stat: COMMON_ACTIVE, mny: 48 });

    const declined = create(arun);
    declined.do(wei, 'reject');
    expect(declined.read().stat).toBe(COMMON_UNACTIVE);
    // A request entered after the switch is off starts directly with the approval step.
    switchOff(CLAIMVERIFY);
    expect(create(arun).step()).toMatchObject({ type: APPROVAL, auditor: mei.user });
  });

  it('is neither verified nor approved by whoever entered it for another, unless they alone may', () => {
    const verifier = { type: VERIFICATION, switch: CLAIMVERIFY };
    declare({ approval: { type: APPROVAL, column: 'stat', verifier } });
    route(VERIFICATION, wei);
    route(APPROVAL, wei);
    // Both routes lead to wei, but wei entered this request for arun, so mei is asked instead. Mei
    // may decide both stages, as she did not enter it. Only when she is disabled does the step
    // fall to wei.
    const request = create(wei, { staffId: arun.user });
    const asked = () => request.step().auditor;
    expect(asked()).toBe(mei.user);
    request.do(mei, 'verify');
    expect(asked()).toBe(mei.user);
    request.do(mei, 'unverify');
    expect(asked()).toBe(mei.user);
    mei.do('request/disableUser', { userId: mei.user });
    expect(asked()).toBe(wei.user);
  });
});

it('follows its own switch, and asks the approver whom the document names', () => {
  declare({
    approval: {
      type: APPROVAL,
      switch: CLAIMVERIFY,
      column: 'statAudit',
      approverOf: ({ auditor }) => auditor,
    },
  });
  // Another switch is turned off to show that this kind heeds just its own. A request that names
  // no auditor is approved at once; one that names its asker, arun, goes to mei instead.
  switchOff(FuncParam.ORD_AUDIT);
  expect(create(arun).read().statAudit).toBe(COMMON_ACTIVE);
  expect(create(arun, { auditor: arun.user }).step().auditor).toBe(mei.user);
  // The route to mei must lose against the auditor named in the document. The decision is written
  // to `statAudit`, so `stat` keeps its value from the creation.
  route(APPROVAL, mei);
  const request = create(arun, { auditor: wei.user });
  request.do(wei, 'approve');
  expect(request.read()).toMatchObject({ stat: COMMON_CREATE, statAudit: COMMON_ACTIVE });
  switchOff(CLAIMVERIFY);
  expect(create(arun).read().statAudit).toBe(0);
});

it('makes another document on a decision, although the approver may write none', () => {
  const payment = { transType: TypeParam.MNYTRANS_TT_PAYMENT, stat: StatusParam.COMMON_CREATING };
  declare({
    afterChange: (call, { stat, mny }) => {
      // `afterChange` also hears of the creation, so without this condition a payment would be
      // made before anybody approved. The approved amount, 41.5, is already in the record handed
      // over here.
      if (stat === COMMON_ACTIVE) {
        deriveDocument(call, payments, { ...payment, frId: call.owner, mny });
      }
    },
  });
  // Deleted for every role, so the payment below cannot come from a right that mei holds herself.
  mei.store.delete(funcs, { val: FuncParam.PAYEDIT });
  create(arun).do(mei, 'approve', 41.5);
  const made = mei.store.first(payments, {}, 'mnyTransId DESC');
  expect(made).toMatchObject({ mny: 41.5, custRef: expect.stringMatching(/^PV-/) });
});

it('prints the paper of its declaration, by the field that this names', async () => {
  const type = TypeParam.REPORT_T_MNY_PAYROLL;
  const compose = (_: Call, { record }: Document<Row<typeof requests>>) => ({
    company: { entId: 2, name: 'Lion City Trading', lines: [] },
    title: 'Request',
    reference: record.ref,
    facts: [],
    addresses: [],
    columns: [{ heading: 'Amount', kind: 'amount' as const }],
    lines: [[record.mny]],
  });
  declare({ papers: [{ type, idField: 'slip.requestId', compose }] }, 'Staff');
  // The id sits under `slip.requestId`, the declared `idField`, instead of the usual place in the
  // form. Wei has the Staff role here and is refused the paper of arun's request.
  const form = { type, slip: { requestId: create(arun).id } };
  const pdf = await (arun.do('trans/download', form) as FileAnswer).bytes;
  expect(pdf.toString('latin1', 0, 5)).toBe('%PDF-');
  expect(() => wei.do('trans/download', form)).toThrow(NO_RIGHT);
});

it('keeps a personal record, its notice and its files from colleagues', () => {
  declare({ todoOf: (_, { staffId }) => [staffId] }, 'Staff');
  const request = create(arun);
  const upload = (user: DemoUser) =>
    user.do(
      'file/uploadClaimReceiptFile',
      {},
      { name: 'fare.pdf', bytes: Buffer.from('%PDF-1.7') },
    );
  const attach = (user: DemoUser, owner: number, fileId: unknown) =>
    user.do('attachment/createClaimAttachment', { attachment: { owner, fileId } });
  const list = (user: DemoUser) => {
    const attachment = { owner: request.id, type: TypeParam.ATTACHMENT_T_CLAIM };
    return (user.do('attachment/getAttachmentList', { attachment }) as { Attachment: Attachment[] })
      .Attachment;
  };
  const notices = (user: DemoUser, action: string) =>
    (user.do(`activity/${action}`, { activity: { ref: 'SR-000001' } }) as { Activity: Activity[] })
      .Activity.length;

  // The file is not attached to a document yet, so wei is told that it does not exist, even when
  // trying to attach it to a request of wei's own.
  const fileId = upload(arun) as number;
  const ofWei = create(wei).id;
  expect(() => wei.do('file/image', { id: fileId })).toThrow('was not found');
  expect(() => attach(wei, ofWei, fileId)).toThrow('was not found');
  attach(arun, request.id, fileId);
  // The query of `fileUrl` becomes the form for `file/image`. It names the document as well as the
  // file, and so lets mei open a file that arun uploaded.
  const [{ attachmentId, fileUrl }] = list(mei);
  const address = Object.fromEntries(new URLSearchParams(fileUrl!.split('?')[1]));
  expect((mei.do('file/image', address) as FileAnswer).type).toBe('application/pdf');

  const remove = (user: DemoUser) =>
    user.do('attachment/deleteAttachmentList', { attachmentIdList: attachmentId });
  // Each attempt is kept as a function, so that it runs inside `expect` and its refusal is caught
  // there. The last two try to place a request in arun's name, by creating one and by changing
  // wei's own.
  for (const attempt of [
    () => list(wei),
    () => remove(wei),
    () => wei.do('file/image', address),
    () => attach(wei, request.id, upload(wei)),
    () => request.do(wei, 'update', 1),
    () => create(wei, { staffId: arun.user }),
    () => wei.do('request/update', { staffRequest: { staffRequestId: ofWei }, staffId: arun.user }),
  ]) {
    expect(attempt).toThrow(NO_RIGHT);
  }
  expect(() => wei.do('file/image', { id: fileId })).toThrow('was not found');
  // Wei may read the document named here, but the file does not belong to it, so access to one
  // document must not open the files of another.
  expect(() => wei.do('file/image', { ...address, document: ofWei })).toThrow('was not found');
  const otherCase = { ...address, table: address.table.toLowerCase() };
  expect(() => wei.do('file/image', otherCase)).toThrow('was not found');
  expect([arun, mei, wei].map((user) => notices(user, 'getActivityList'))).toEqual([1, 1, 0]);
  const todoLists = ['getNotificationActivityList', 'getApprovedAuditNotificationActivityList'];
  // The approved list repeats the to-dos, so the request shows in both. After the approval it
  // qualifies twice for the second list, and the count of 1 proves that it is not doubled.
  expect(todoLists.map((list) => notices(arun, list))).toEqual([1, 1]);

  request.do(mei, 'approve');
  expect(todoLists.map((list) => notices(arun, list))).toEqual([1, 1]);
  expect(() => remove(arun)).toThrow('This can no longer be changed');
});
