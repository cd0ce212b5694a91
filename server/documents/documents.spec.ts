/*
 * Acts as several demo users through their app's requests and checks what changing, deciding and
 * reading a document does to its approval step, its notices and the answers that others get. A
 * fresh demo is opened before each test; `submit` then builds an order of 40.00 in it, and the
 * small helpers query that order through a user's requests or straight from the store. The
 * `changes` table and `reads` hold requests that several tests share, so an entry added there is
 * tried against approvals, missing rights and other companies at once.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { Album } from '@app/erp/entity/album';
import { AlbumImg } from '@app/erp/entity/album-img';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { invoices } from '@server/areas/invoices/tables';
import { orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { payments } from '@server/areas/payments/tables';
import { prods } from '@server/areas/products/tables';
import { FileAnswer } from '@server/channel/action';
import { files, funcs, users } from '@server/channel/tables';
import { DemoUser } from '@server/demo/demo-user';
import { openDemo } from '@server/testing/demo';
import { beginOrder } from '@server/testing/orders';
import { PHOTO } from '@server/testing/uploads';
import { Step } from './steps';
import { auditRels } from './tables';

const { COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;
const { PRODTRANS_T_S, PRODTRANS_T_P, PRODTRANS_T_P_REL, AUDITREL_T_SALES } = TypeParam;
const { RMK_T_TRANS, RMK_T_PT_PRODITM, ALBUM_T_TRANS_ATTACHMENT: ALBUM } = TypeParam;
/**
 * The refusal for lacking a right. Tests keep it apart from "was not found", which a caller gets
 * where not even the document's existence is told.
 */
const NO_RIGHT = 'You do not have the right to do this';

let demo: ReturnType<typeof openDemo>;
let mei: DemoUser, arun: DemoUser, wei: DemoUser, siti: DemoUser, chen: DemoUser;

// Tests insert rights, disable users and switch features off, so each needs its own demo and users
// signed in to it.
beforeEach(() => {
  demo = openDemo();
  [mei, arun, wei, siti, chen] = demo.users('mei', 'arun', 'wei', 'siti', 'chen');
});

/** A submitted order with two lines of 20.00 without tax, a memo, an address and a photo. */
function submit(user = arun, head: Partial<ProdTrans> = { transType: PRODTRANS_T_S }) {
  const { entId } = mei.store.first(members, { fullName: 'Harbour Café' })!;
  const { prodId } = mei.store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
  // `head` is spread last, so a test can replace the partner as well as the type, as the one with
  // `frId: mei.owner` does.
  const id = beginOrder(user, { frId: entId, toId: entId, ...head });
  const prodTrans = { prodTransId: id };
  const line = { prodTrans, prodTransItm: { prodId, qty: 1, price: 20 } };
  // The same line is posted twice. The id kept is the second one's, so deleting or changing that
  // line leaves the first with its 20.00.
  user.do('trans/createProdTransItmForSale', line);
  const { prodTransItmId } = user.do('trans/createProdTransItmForSale', line) as ProdTransItm;
  user.do('file/uploadProdTransAttachmentPhoto', { albumType: ALBUM, albumOwner: id }, PHOTO);
  const extras = { transRmk: { rmk1: 'Pays late' }, transBillAddr: { contact: 'Ravi Menon' } };
  // This request ends the draft: it comes after the lines and the photo, because a later change
  // would withdraw the approval step again.
  user.do('trans/doneProdTransAllData', { prodTrans, ...extras });
  return { id, prodTrans, line, prodTransItmId, photo: photosOf(user, id)[0] };
}

type Order = ReturnType<typeof submit>;

/** Submits an order again with another remark. */
function changeHead(user: DemoUser, { prodTrans }: Order, rmk: string): void {
  user.do('trans/doneProdTransAllData', { prodTrans: { ...prodTrans, rmk } });
}

function photosOf(user: DemoUser, owner: number, type: number = ALBUM): AlbumImg[] {
  const album = { owner, type };
  // Images are listed by album, so the album's id has to be asked for first; an owner without one
  // gets it here.
  const { albumId } = user.do('content/checkOrCreateProdTransAttachments', { album }) as Album;
  const answer = user.do('content/getAlbumImgListByAttr', { albumImg: { albumId } });
  return (answer as { AlbumImg: AlbumImg[] }).AlbumImg;
}

/**
 * Finds the pending step of a sales order. It asks as arun, so it suits orders that he may read; a
 * step already decided doesn't match `stat`.
 */
function stepOf({ id }: Order): Step {
  const audit = { custId: id, type: AUDITREL_T_SALES, stat: COMMON_CREATE };
  return arun.do('audit/getTransAuditByAttr', { audit }) as Step;
}

/**
 * Sends nothing but the step's id. A caller that holds a step from before a change therefore
 * decides on the outdated one, which the tests use on purpose.
 */
function decide(user: DemoUser, decision: 'approve' | 'reject', { auditId }: Step) {
  return user.do(`audit/${decision}ProdTransAudit`, { audit: { auditId } });
}

function assign(from: DemoUser, to: DemoUser, { auditId }: Step) {
  return from.do('staff/assignAudit', { audit: { auditId, auditor: to.user } });
}

/** The amounts under which the order stands in one of a user's lists of notices. */
function listed(user: DemoUser, list: 'Pending' | 'Approved', { id }: Order) {
  const answer = user.do(`activity/get${list}AuditNotificationActivityList`, {});
  const { Activity: notices } = answer as { Activity: Activity[] };
  // An empty array means that the order isn't in the list, `[40]` that it stands there once with
  // 40.00; a second notice for the same order would show as a second amount.
  return notices.filter(({ custId }) => custId === id).map(({ mny1 }) => mny1);
}

const statAuditOf = ({ id }: Order) => mei.store.get(orders, id)!.statAudit;

/**
 * A tuple, so that a request can be spread into `do` with an upload added behind it.
 */
type Request = [path: string, form: Parameters<DemoUser['do']>[1]];

/** Every way to change an order, with its amount afterwards. */
const changes: [string, number, (order: Order) => Request][] = [
  ['a new line', 60, ({ line }) => ['trans/createProdTransItmForSale', line]],
  [
    'a quantity',
    20020,
    ({ prodTransItmId }) => [
      'trans/updateProdTransItmAllData',
      { prodTransItm: { prodTransItmId, qty: 1000 } },
    ],
  ],
  [
    'a deleted line',
    20,
    (order) => ['trans/deleteProdTransItmList', { prodTransItmIdList: order.prodTransItmId }],
  ],
  [
    'the currency',
    20,
    ({ prodTrans }) => [
      'trans/updateProdTransCurr',
      { prodTrans: { ...prodTrans, curr: 'USD', toCurrRate: 2 } },
    ],
  ],
  [
    'the head',
    40,
    ({ prodTrans }) => [
      'trans/saveProdTransAllData',
      { prodTrans: { ...prodTrans, termDays: 90 } },
    ],
  ],
  [
    'an address',
    40,
    ({ prodTrans }) => [
      'trans/saveProdTransShippingInfo',
      { prodTrans, transShippingAddr: { stName: 'Jalan Buroh' } },
    ],
  ],
  [
    'the memo',
    40,
    ({ id }) => ['rmk/createRmk', { rmk: { type: RMK_T_TRANS, owner: id, rmk1: 'Free' } }],
  ],
  [
    "a line's remark",
    40,
    (order) => [
      'rmk/createRmk',
      { rmk: { type: RMK_T_PT_PRODITM, owner: order.prodTransItmId, rmk1: 'Free' } },
    ],
  ],
  [
    'a new photo',
    40,
    ({ id }) => ['file/uploadProdTransAttachmentPhoto', { albumType: ALBUM, albumOwner: id }],
  ],
  [
    'a deleted photo',
    40,
    ({ photo }) => ['content/deleteAlbumImgList', { albumImgIdList: photo.albumImgId }],
  ],
];

// The amounts start from two lines of 20.00: a third line gives 60, a quantity of 1000 gives 1000
// × 20 + 20 = 20020, a deleted line leaves 20, and a rate of 2 turns 40 into 20. The remaining
// changes don't touch the sum and keep 40.
describe.each(changes)('%s', (_, amount, request) => {
  it('withdraws the open step until the order is submitted, and is refused after the approval', () => {
    const order = submit();
    // Read before the change, to stand for an approver who still has the old state on the screen.
    const seen = stepOf(order);
    // PHOTO goes along with each request, so that the upload in the table needs no case of its
    // own.
    arun.do(...request(order), PHOTO);
    expect(() => decide(mei, 'approve', seen)).toThrow('This has been changed in the meantime');
    expect([mei.store.get(orders, order.id)!.stat, listed(mei, 'Pending', order)]).toEqual([
      StatusParam.TRANS_PO,
      [],
    ]);
    // Nothing but the id is sent. The order is neither asked for nor approved at this point, so
    // `changeDocument` doesn't take its early return for unchanged documents, and a new step
    // opens.
    arun.do('trans/doneProdTransAllData', { prodTrans: order.prodTrans });
    expect(listed(mei, 'Pending', order)).toEqual([amount]);
    decide(mei, 'approve', stepOf(order));
    expect(listed(arun, 'Approved', order)).toEqual([amount]);

    // A second order is needed, since the first has already been through the request: its line or
    // photo may be gone.
    const approved = submit();
    decide(mei, 'approve', stepOf(approved));
    expect(() => arun.do(...request(approved), PHOTO)).toThrow('This can no longer be changed');
  });

  it('takes the right to write that kind', () => {
    // Names wei as the approver of mei's purchases: `frId` is the asker, `toId` the one who is
    // asked.
    mei.store.insert(auditRels, {
      type: TypeParam.AUDITREL_T_PURCHASE,
      frId: mei.user,
      toId: wei.user,
    });
    const purchase = submit(mei, { transType: PRODTRANS_T_P });
    // `changeDocument` checks the right to write before it looks at the state, so the refusal
    // names the right, whatever the purchase's approval.
    expect(() => arun.do(...request(purchase), PHOTO)).toThrow(NO_RIGHT);
  });
});

it('hands a document from one user to the next, and wakes their apps', () => {
  const push = vi.spyOn(demo.dispatcher.notifier, 'push');
  const { COMMAND_NEW_ACTIVITY, COMMAND_NEW_ACTIVITY_AUDIT } = TypeParam;
  const order = submit();
  expect(push).toHaveBeenLastCalledWith([mei.user], COMMAND_NEW_ACTIVITY_AUDIT);
  assign(mei, wei, stepOf(order));
  // The former holder is woken too, since the step has to vanish from their list as well.
  expect(push).toHaveBeenLastCalledWith([mei.user, wei.user], COMMAND_NEW_ACTIVITY_AUDIT);
  expect([mei, wei].map((user) => listed(user, 'Pending', order))).toEqual([[], [40]]);
  decide(wei, 'approve', stepOf(order));
  expect(push).toHaveBeenLastCalledWith([wei.user, arun.user], COMMAND_NEW_ACTIVITY);
  expect(listed(wei, 'Pending', order)).toEqual([]);
  arun.do('trans/cancelProdTransList', { prodTransIdList: order.id });
  expect(listed(arun, 'Approved', order)).toEqual([]);
});

it('assigns no step to its asker, although they hold the right', () => {
  // mei becomes the approver of wei, who could otherwise approve sales orders, as the test before
  // this one shows.
  mei.store.insert(auditRels, { type: AUDITREL_T_SALES, frId: wei.user, toId: mei.user });
  const order = submit(wei);
  expect(() => assign(mei, wei, stepOf(order))).toThrow('Nobody can approve their own request');
});

it('asks the approver who is set now, and the last one if none is set any more', () => {
  const order = submit();
  decide(mei, 'reject', stepOf(order));
  arun.setApprover(AUDITREL_T_SALES, wei);
  // mei saves the order, yet the step below still names arun as asker, and so it is arun's
  // approver who is looked up.
  changeHead(mei, order, 'By lorry');
  expect(stepOf(order)).toMatchObject({ asker: arun.user, auditor: wei.user });
  // With the relation gone there is no approver to look up, but this order has had one, so wei
  // stays. An order that never had an approver is approved without a step.
  mei.store.delete(auditRels, { type: AUDITREL_T_SALES, frId: arun.user });
  changeHead(arun, order, 'By ship');
  expect(stepOf(order).auditor).toBe(wei.user);
});

it("lets nobody approve what they have changed in another's order, unless they alone may", () => {
  arun.setApprover(AUDITREL_T_SALES, wei);
  const order = submit();
  // Changes a line and submits again, both as wei. The quantity differs between the two calls, so
  // that the second is a real change too.
  const changeByWei = (qty: number) => {
    const prodTransItm = { prodTransItmId: order.prodTransItmId, qty, price: 0.01 };
    wei.do('trans/updateProdTransItmAllData', { prodTransItm });
    wei.do('trans/doneProdTransAllData', { prodTrans: order.prodTrans });
    return stepOf(order);
  };
  const step = changeByWei(1000);
  expect(step.auditor).toBe(mei.user);
  expect(() => assign(mei, wei, step)).toThrow('Nobody can approve their own request');
  // With mei disabled, nobody but the one who made the change is left to decide, and the rule
  // gives way.
  mei.store.update(users, mei.user, { stat: COMMON_UNACTIVE });
  expect(changeByWei(2000).auditor).toBe(wei.user);
});

it('replaces an approver who is disabled by another holder of the right', () => {
  const earlier = submit();
  mei.store.update(users, mei.user, { stat: COMMON_UNACTIVE });
  changeHead(arun, earlier, 'By lorry');
  // Covers both moments at which the disabled approver could be picked: submitting an existing
  // order again and submitting a new one.
  for (const order of [earlier, submit()]) {
    expect([statAuditOf(order), stepOf(order).auditor]).toEqual([COMMON_CREATE, wei.user]);
  }
});

it('asks nobody for those who have no approver, or once approvals are switched off', () => {
  // mei has no approver, so her order counts as approved at once.
  expect(statAuditOf(submit(mei))).toBe(COMMON_ACTIVE);
  const order = submit();
  // Removes the row that turns order approval on. From then on the state is 0, neither pending nor
  // approved, unlike the order of mei above.
  mei.store.delete(funcs, { val: FuncParam.ORD_AUDIT, roleId: 0 });
  changeHead(arun, order, 'By lorry');
  expect(statAuditOf(order)).toBe(0);
  expect(listed(mei, 'Pending', order)).toEqual([]);
});

describe('reading', () => {
  /** Every way to read something of an order. */
  function reads({ id, prodTrans, photo }: Order): Request[] {
    const bill = { transfId: id, transfType: TypeParam.TRANSFADDR_T_TRANS_BILL };
    return [
      ['trans/getProdTransByAttr', { prodTrans }],
      ['trans/getProdTransItmList', { prodTransItm: prodTrans }],
      ['trans/download', { prodTrans, type: TypeParam.REPORT_T_ORDER }],
      ['rmk/getRmkByAttr', { rmk: { type: RMK_T_TRANS, owner: id } }],
      ['transf/getTransfAddrByAttr', { transfAddr: bill }],
      ['content/checkOrCreateProdTransAttachments', { album: { type: ALBUM, owner: id } }],
      ['file/image', Object.fromEntries(new URLSearchParams(photo.imgUrl.split('?')[1]))],
    ];
  }

  async function expectReadable(user: DemoUser, order: Order) {
    // A refusal throws inside `do`. Answers that are no files have no `bytes`, and awaiting
    // undefined does nothing.
    for (const request of reads(order)) await (user.do(...request) as FileAnswer).bytes;
    expect(photosOf(user, order.id)).toEqual([order.photo]);
  }

  it("takes the right for the document's kind", async () => {
    const purchase = submit(mei, { transType: PRODTRANS_T_P });
    await expectReadable(wei, purchase);
    // The album's id comes from mei's reading, so the requests below meet arun with a correct id
    // and not a guessed one.
    const { albumId, imgUrl } = purchase.photo;
    const audit = { custId: purchase.id, type: TypeParam.AUDITREL_T_PURCHASE };
    for (const request of [
      ...reads(purchase),
      ['content/getAlbumImgListByAttr', { albumImg: { albumId } }],
      ['audit/getTransAuditByAttr', { audit }],
    ] as Request[]) {
      expect(() => arun.do(...request), request[0]).toThrow(NO_RIGHT);
    }
    const { ref } = mei.store.get(orders, purchase.id)!;
    const favorite = { customer: purchase.id, type: TypeParam.FAVORITE_T_PURCHASE };
    // These requests name the purchase by its number, its bare file id or a bookmark. The answer
    // is then "was not found", which doesn't reveal that it exists. For the file, `image` searches
    // with an empty table name and document 0, which a linked file doesn't match.
    for (const request of [
      ['file/image', { id: /id=(\d+)/.exec(imgUrl)![1] }],
      ['activity/getActivityByAttr', { activity: { ref } }],
      ['trans/getProdTransByAttr', { prodTrans: { ref } }],
      ['favorite/createOrderFavorite', { favorite }],
    ] as Request[]) {
      expect(() => arun.do(...request), request[0]).toThrow('was not found');
    }
    // Shows that the number is right, so that arun's failure above is due to his rights.
    expect(wei.do('activity/getActivityByAttr', { activity: { ref } })).toMatchObject({ mny1: 40 });
    const prodTrans = { transType: PRODTRANS_T_P };
    expect(arun.do('trans/getProdTransList', { prodTrans })).toEqual({ ProdTrans: [] });
    expect(arun.do('rmk/getRmkList', { rmk: { type: RMK_T_TRANS } })).not.toMatchObject({
      Rmk: expect.arrayContaining([expect.objectContaining({ rmk1: 'Pays late' })]),
    });
  });

  it('is open to an approver who may not write that kind', async () => {
    const { roleId } = mei.store.get(users, arun.user)!;
    // Gives arun's role the right to approve, without that to write purchases; the relation below
    // then makes him mei's approver.
    mei.store.insert(funcs, { roleId, val: FuncParam.ORD_AUDIT, statFunc: COMMON_ACTIVE });
    mei.store.insert(auditRels, {
      type: TypeParam.AUDITREL_T_PURCHASE,
      frId: mei.user,
      toId: arun.user,
    });
    await expectReadable(arun, submit(mei, { transType: PRODTRANS_T_P }));
  });

  it('is open to the company to which an order went, and to no other', async () => {
    // The order is siti's but names mei's company as its partner; chen belongs to neither side.
    const order = submit(siti, { transType: PRODTRANS_T_P_REL, frId: mei.owner });
    await expectReadable(mei, order);
    for (const request of reads(order)) {
      expect(() => chen.do(...request), request[0]).toThrow('was not found');
    }
    // Reading doesn't bring the right to change: a document is written in the caller's own
    // company, where this order isn't found.
    for (const [name, , request] of changes) {
      expect(() => mei.do(...request(order), PHOTO), name).toThrow('was not found');
    }
  });

  it('fills a page of notices with those that the caller may read', () => {
    const sales = [submit(), submit()];
    // The newest notice is one that arun may not read. If it were dropped after paging, page 0
    // would come back empty.
    submit(mei, { transType: PRODTRANS_T_P });
    const page = (index: number) =>
      arun.do('activity/getActivityList', {
        activity: { ordering: 'activityId DESC', index, size: 1 },
      });
    // Notices come newest first, so page 1 holds the earlier order and page 0 the later; asked in
    // this order they line up with `sales`.
    expect([page(1), page(0)]).toMatchObject(
      sales.map(({ id }) => ({ Activity: [{ custId: id }] })),
    );
  });

  it.each([
    ['an invoice', invoices, TypeParam.RMK_T_INV, TypeParam.ALBUM_T_INV_ATTACHMENT],
    ['a payment', payments, TypeParam.RMK_T_MNY, TypeParam.ALBUM_T_MNY_ATTACHMENT],
  ])("takes no order's right for the memo and album of %s", (_, table, memo, album) => {
    mei.do('mny/gotoMnyTransPaymentWithoutPayee', {});
    // Each table calls its id differently, so the column is taken from `table.key`.
    const owner = mei.store.first<Record<string, number>>(table, {})![table.key];
    const rmk = { type: memo, owner };
    expect(photosOf(mei, owner, album)).toEqual([]);
    expect(mei.do('rmk/getRmkByAttr', { rmk })).toMatchObject({ rmk1: '' });
    expect(() => photosOf(arun, owner, album)).toThrow(NO_RIGHT);
    expect(() => arun.do('rmk/getRmkByAttr', { rmk })).toThrow(NO_RIGHT);
  });

  it("takes no order's id for another kind's", () => {
    const { id } = submit();
    const type = TypeParam.ALBUM_T_INV_ATTACHMENT;
    // `locateOwner` picks the table by the type code alone, so the order's id is looked up among
    // the invoices and mustn't open the order.
    expect(() => photosOf(mei, id, type)).toThrow('was not found');
    const transfAddr = { transfId: id, transfType: TypeParam.TRANSFADDR_T_RENTAL_QUOTA_CONTACT };
    expect(() => mei.do('transf/getTransfAddrByAttr', { transfAddr })).toThrow('was not found');
  });
});

it('lets no form use up the numbers of documents', () => {
  // Returns a function, because `toThrow` has to make the call itself to catch the refusal.
  const draw = (user: DemoUser, name: string) => () =>
    user.do('system/getCustSeqValByName', { custSeq: { name } });
  expect(draw(mei, 'document.SO-')).toThrow('This was not found');
  expect(draw(arun, TypeParam.CUSTSEQ_PROD_REF)).toThrow(NO_RIGHT);
});

it('forgets uploads that no document took: the oldest beyond twenty, and all after a day', () => {
  const upload = () => arun.do('file/uploadClaimReceiptFile', {}, PHOTO);
  const waiting = () => demo.store.count(files, { privateTo: arun.user });
  for (let count = 0; count < 21; count++) upload();
  // After the 21st upload `storePrivateFile` finds one row at index 20, newest first, and deletes
  // it: the oldest.
  expect(waiting()).toBe(20);
  // One day wouldn't do: files go if they were created before yesterday, so the clock moves on by
  // two.
  vi.setSystemTime(Date.now() + 2 * 24 * 60 * 60_000);
  [arun] = demo.users('arun');
  upload();
  // Comes before the last check, so that its failure can't leave the shifted clock to later tests.
  vi.useRealTimers();
  // The upload cleared the twenty old files and left itself.
  expect(waiting()).toBe(1);
});
