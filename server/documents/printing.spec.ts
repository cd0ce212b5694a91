/*
 * Checks that a document whose lines would take too long to lay out is refused, not printed.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { orderLines } from '@server/areas/orders/tables';
import { openDemo } from '@server/testing/demo';

it.each([
  ['long', '茶'.repeat(200)],
  ['in ever-changing fonts', 'aŁ'.repeat(120)],
])(
  'refuses to print a document that would keep the server busy, as it is %s',
  (_, prodFullName) => {
    const [mei] = openDemo().users('mei');
    const line = mei.store.first(orderLines, {})!;
    // The first case adds 60,000 bytes, the second 36,000 plus 12,000 font changes counted as 3
    // each; both exceed 50,000.
    for (let count = 0; count < 100; count++) {
      mei.store.insert(orderLines, { ...line, prodFullName });
    }
    const form = { type: TypeParam.REPORT_T_ORDER, prodTrans: { prodTransId: line.prodTransId } };
    expect(() => mei.do('trans/download', form)).toThrow('too long to print');
  },
);
