import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { orderLines, orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { DemoUser } from '@server/demo/demo-user';
import { Table } from '@server/store/table';
import { openDemo } from '@server/testing/demo';
import { submitOrder } from '@server/testing/orders';
import { getDocument } from './access';
import { activities, noticeTasks, Task } from './tables';

const { TRANS_PO, TRANS_CONFRIM } = StatusParam;
const { COMMON_CREATE: WAITING, COMMON_UNACTIVE: REJECTED } = StatusParam;

/** arun writes what mei approves. */
let mei: DemoUser, arun: DemoUser;

beforeEach(() => {
  [mei, arun] = openDemo().users('mei', 'arun');
});

/** A document with one line, which has been submitted with a quantity of 10. */
interface Subject {
  /** Does what its form does when a quantity is typed. */
  change(qty: number): void;
  submit(): void;
  standing(): Standing;
  decide(by: 'approve' | 'reject'): void;
}

/** Its status and approval, the quantity on its paper, and whose list its notice is on. */
type Standing = (string | number)[];

function submitSale(): number {
  const { entId: toId } = mei.store.first(members, { fullName: 'Harbour Café' })!;
  const { prodId } = mei.store.first(prods, { name: 'Jasmine Tea, 500 g' })!;
  const head = { transType: TypeParam.PRODTRANS_T_S, toId };
  return submitOrder(arun, head, [{ prodId, qty: 10, price: 10 }]);
}

const subjects = {
  order(): Subject {
    const prodTransId = submitSale();
    const { prodTransItmId } = mei.store.first(orderLines, { prodTransId })!;
    return {
      ...watch(orders, prodTransId, 'ProdTransAudit'),
      change: (qty) =>
        arun.do('trans/updateProdTransItmAllData', { prodTransItm: { prodTransItmId, qty } }),
      submit: () => arun.do('trans/doneProdTransAllData', { prodTrans: { prodTransId } }),
    };
  },
};

/** `decision` is the action that decides on it, after "approve" or "reject". */
function watch<R extends { stat: number; statAudit: number }>(
  table: Table<R>,
  id: number,
  decision: string,
): Pick<Subject, 'standing' | 'decide'> {
  const standing = () => {
    const document = getDocument(mei.store, table, id);
    const { kind, record } = document;
    const paper = kind.papers![0].compose(mei.call(), document);
    const { activityId } = mei.store.first(activities, { type: kind.notice, custId: id })!;
    const isOnList = ({ user: userId }: DemoUser, task: Task) =>
      mei.store.count(noticeTasks, { activityId, userId, task }) > 0;
    return [
      record.stat,
      record.statAudit,
      paper.lines[0][1],
      ...(isOnList(mei, 'audit') ? ['to audit'] : []),
      ...(isOnList(arun, 'todo') ? ['to do'] : []),
    ];
  };
  return { standing, decide: (by) => mei.decide(by + decision, table, id) };
}

/** How a document stands before a change, after one that is left there, and once that is rejected. */
const changes: [
  kind: keyof typeof subjects,
  state: string,
  expected: Record<'before' | 'left' | 'rejected', Standing>,
][] = [
  [
    'order',
    'waits',
    {
      before: [TRANS_CONFRIM, WAITING, 10, 'to audit'],
      left: [TRANS_PO, 0, 4],
      rejected: [TRANS_CONFRIM, REJECTED, 4, 'to do'],
    },
  ],
  [
    'order',
    'is rejected',
    {
      before: [TRANS_CONFRIM, REJECTED, 10, 'to do'],
      left: [TRANS_CONFRIM, REJECTED, 4, 'to do'],
      rejected: [TRANS_CONFRIM, REJECTED, 4, 'to do'],
    },
  ],
];

it.each(changes)('asks nobody to approve an %s that %s before it is submitted', (...row) => {
  const [kind, state, expected] = row;
  const subject = subjects[kind]();
  if (state === 'is rejected') subject.decide('reject');
  expect(subject.standing()).toEqual(expected.before);
  subject.change(4);
  expect(subject.standing()).toEqual(expected.left);
  subject.submit();
  subject.decide('reject');
  expect(subject.standing()).toEqual(expected.rejected);
});
