/*
 * Tests a company's wallet through the actions that its users call: a top-up is created, a charge
 * is opened for it, and the payer's step is played from the message in `outbox`. The balance is
 * read before and after, since only a paid top-up may change it.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { Rel } from '@app/crm/entity/rel';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { updateCompany } from '@server/areas/company/directory';
import { openDemo } from '@server/testing/demo';
import { latestCharge } from '@server/testing/played-provider';

const { users, outbox } = openDemo();
const [raj, mei, arun] = users('raj', 'mei', 'arun');
const toId = SystemParam.APP_PROD_OWNER;

const balance = () => (raj.do('mny/getRelComByAttr', { rel: { toId } }) as Rel).mnyTransTot;

function topUp(mny: number) {
  const { mnyTransId } = raj.do('mny/createTopUpMnyTrans', { mnyTrans: { toId, mny } }) as MnyTrans;
  // The id goes in under both names, so that one form serves the payment actions and the deletion.
  const form = { mnyTrans: { mnyTransId }, mnyTransIdList: mnyTransId };
  const order = raj.do('payonline/getAppPaymentForTopUpByAlipay', form) as string;
  return { form, order, pay: latestCharge(raj, outbox) };
}

it('adds a top-up to the balance when it is paid, once', () => {
  const before = balance();
  const { form, pay } = topUp(30.5);
  // Opens a second charge for the same top-up. Its code is still good after the first is paid, so
  // the refusal below comes from the status of the top-up.
  raj.do('payonline/getAppPaymentForTopUpByAlipay', form);
  const payAgain = latestCharge(raj, outbox);
  expect(() => raj.do('payonline/checkPaymentTopUpMnyTransList', form)).toThrow('not arrived');
  expect(balance()).toBe(before);

  pay();
  expect(raj.do('payonline/checkPaymentTopUpMnyTransList', form)).toBe('Payment successfully');
  expect(payAgain).toThrow('no longer');
  for (const action of ['payonline/getAppPaymentForTopUpByAlipay', 'mny/deleteTopUpMnyTransList']) {
    expect(() => raj.do(action, form)).toThrow('no longer');
  }
  expect(balance()).toBe(before + 30.5);
});

it('takes no payment for a deleted top-up', () => {
  const { form, pay } = topUp(10);
  raj.do('mny/deleteTopUpMnyTransList', form);
  expect(pay).toThrow('no longer');
});

it('percent-encodes the values of a payment order', () => {
  // The name holds the characters that divide the order's fields. Left as it is, "A&B=C?" would
  // end the subject at "A" and start a field "B".
  updateCompany(raj.store, toId, { name: 'A&B=C?' });
  expect(topUp(5).order).toContain('&subject=A%26B%3DC%3F&total_amount=5.00&');
});

it.each([
  [raj, { mny: 50 }, 'provider'],
  [raj, { toId: mei.owner, mny: 50 }, 'provider'],
  [raj, { toId, mny: 0.004 }, 'amount'],
  [raj, { toId, mny: -1 }, 'negative'],
  [arun, { toId, mny: 50 }, 'right'],
])('refuses the top-up %#', (user, mnyTrans, reason) => {
  expect(() => user.do('mny/createTopUpMnyTrans', { mnyTrans })).toThrow(reason);
});
