/*
 * Checks the status rules by tables. A row names a rule, the expected answer and the subjects that
 * must get it, and becomes one test. The orders are variants of a sale or a build, so a wrong
 * answer points to the field that was changed.
 */
import { StatusParam as Stat } from './status-param';
import * as rules from './status-rules';
import { TypeParam as Type } from './type-param';

type Case = [rule: keyof typeof rules, answer: boolean, ...subjects: unknown[]];

function check(cases: Case[]) {
  it.each(cases)('%s is %s', (rule, answer, ...subjects) => {
    // Some rules take a bare code and others a record, hence the cast to one common form.
    const test = rules[rule] as (subject: unknown) => boolean;
    // One test covers several subjects, so the message names the one that failed.
    for (const subject of subjects) expect(test(subject), JSON.stringify(subject)).toBe(answer);
  });
}

describe('status codes', () => {
  check([
    ['isAuditable', true, 0, 10, 15],
    ['isAuditable', false, 20, 30, 100, undefined],
    ['isEnable', true, 10, 30],
    ['isEnable', false, 20, undefined],
    ['isDeleteable', false, 20, 100],
  ]);
});

describe('orders', () => {
  const sale = { transType: Type.PRODTRANS_T_S, stat: Stat.TRANS_WAITING_DLV };
  const build = { transType: Type.PRODTRANS_T_BUILD, stat: Stat.TRANS_CONFRIM };
  // On a sale this status still means that no goods have moved; on a build it means that the work
  // is done.
  const processed = { ...build, stat: Stat.TRANS_WAITING_DLV };
  const onItsWay = { ...sale, transType: Type.PRODTRANS_T_P_REL };

  const draft = { ...sale, stat: Stat.TRANS_PO };
  const cancelled = { ...sale, stat: Stat.TRANS_CANCEL };
  const delivered = { ...sale, stat: Stat.TRANS_DLV };
  const invoiced = { ...sale, mnyInv: 86.4 };
  const partPaid = { ...sale, statMny: Stat.MNY_ACTIVE };
  // MNY_CREATE and an invoiced amount of 0 count as no payment and no invoice, so this order stays
  // as open as a plain sale.
  const unpaid = { ...sale, statMny: Stat.MNY_CREATE, mnyInv: 0 };

  const underApproval = { ...sale, statAudit: Stat.COMMON_CREATE };
  const approved = { ...sale, statAudit: Stat.COMMON_ACTIVE };
  const rejected = { ...sale, statAudit: Stat.COMMON_UNACTIVE };

  // None of these can be edited or cancelled. An approved order is kept apart, since approval
  // stops editing but not cancelling.
  const closed = [invoiced, partPaid, delivered, processed, onItsWay, cancelled];
  check([
    ['isProdTransEditable', true, draft, sale, unpaid, build, underApproval, rejected],
    ['isProdTransEditable', false, approved, ...closed],
    ['isProdTransCancelable', true, sale, unpaid, build, approved],
    ['isProdTransCancelable', false, draft, ...closed],
    ['isProdTransDeleteable', true, draft, cancelled],
    ['isProdTransDeleteable', false, sale, approved, delivered],
    ['isProdTransPrcoessable', true, build, { ...build, statAudit: 20 }],
    ['isProdTransPrcoessable', false, processed, { ...build, statAudit: 10 }],
    ['isProdTransTransferable', true, sale, approved, partPaid],
    ['isProdTransTransferable', false, draft, underApproval, rejected, delivered],
  ]);
});

describe('documents under approval', () => {
  const approved = { statAudit: Stat.COMMON_ACTIVE };
  const expense = { transType: Type.MNYTRANS_TT_OTHER_EXPENSE };

  // Type 21 stays editable after approval because no screen could make such a delivery anew. An
  // expense at 10 is editable after a rejection, while a payment at 10 without that type is not.
  check([
    ['isProdTransfEditable', true, { stat: 20 }, { stat: 20, statAudit: 10 }],
    ['isProdTransfEditable', false, { stat: 20, ...approved }, { stat: 90 }],
    ['isProdTransfEditable', true, { stat: 20, ...approved, type: 21 }],
    ['isInvEditable', true, { stat: 10 }],
    ['isInvEditable', false, { stat: 10, ...approved }, { stat: 20 }],
    ['isMnyTransEditable', true, { stat: 5 }, { ...expense, stat: 10, statAudit: 30 }],
    ['isMnyTransEditable', false, { stat: 10, statAudit: 10 }, { ...expense, stat: 90 }],
  ]);
});
