/*
 * Tests the balance screen, the payment of one top-up and the list of top-ups against the demo
 * server. Records are put straight into a demo user's store, a screen is opened as that user, and
 * the checks read the shown text, the dialogs and the posted requests. Navigation and the Alipay
 * app are mocked, so a test decides what a modal or a payment answers. The provider is the payee
 * throughout.
 */
import { TestBed } from '@angular/core/testing';
import { PayApps } from '@app/core/device/pay-apps';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { addOnlinePayMode } from '@server/areas/settings/settings-lists';
import { addTopUp, payTopUp } from '@server/areas/wallet/top-ups';
import { DemoUser } from '@server/demo/demo-user';
import { breakServer, REFUSAL, tryAgain } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { MyAccount } from './my-account';
import { TopUp } from './top-up';
import { TopUpMgt } from './top-up-mgt';

const [provider, raj, grace] = demoUsers('provider', 'raj', 'grace');
const toId = provider.owner;

/**
 * The default date lies before the 2026-02-01 that the list test passes, which fixes the order of
 * its two rows.
 */
function storedTopUp({ store, owner: frId }: DemoUser, mny: number, transDate = '2026-01-05') {
  return addTopUp(store, { frId, toId, toName: 'Cloud & Co', mny, transDate });
}

describe('the wallet', () => {
  it('offers a top-up only once the provider is known, and shows the new balance', async () => {
    // The fault is in place before the screen opens, so the very first load is refused and the
    // button has to stay disabled.
    const repair = await breakServer('refusing', /getSystemProdByAttr/);
    const opened = await open(MyAccount, { as: 'raj' });
    const { fixture, navigation, text, waitForReplies } = opened;
    const button = (fixture.nativeElement as HTMLElement).querySelector<HTMLIonButtonElement>(
      'footer-bar ion-button',
    )!;
    expect(text()).toContain(`Pocket Parts Wallet Balance ${REFUSAL}`);
    expect(button.disabled).toBe(true);

    repair();
    await tryAgain(opened);
    expect(text()).toContain('Balance 0.00');
    expect(button.disabled).toBe(false);

    // Instead of showing the modal, the mock pays 1250 in raj's store. The new balance can then
    // only come from a reload after the modal has resolved.
    navigation.modal.mockImplementation(() =>
      payTopUp(raj.store, storedTopUp(raj, 1250).mnyTransId),
    );
    await opened.screen.gotoTopUp();
    await waitForReplies();
    expect(navigation.modal).toHaveBeenCalledWith('TopUp', {
      currMnyTrans: expect.objectContaining({ frId: raj.owner, toId, mny: 50 }),
    });
    expect(text()).toContain('Balance 1,250.00');

    // A reload that fails must keep the last known balance and put the message next to it.
    await breakServer('refusing', /getRelComByAttr/);
    opened.screen.ionViewWillEnter();
    await waitForReplies();
    expect(text()).toContain(`Balance 1,250.00 ${REFUSAL}`);
  });
});

describe('a top-up', () => {
  async function openNew(mny: number) {
    // Without an mnyTransId the screen takes the record for a new top-up.
    const currMnyTrans = Object.assign(new MnyTrans(), { toId, mny });
    const opened = await open(TopUp, { as: 'siti', params: { currMnyTrans } });
    return { ...opened, alipay: vi.spyOn(TestBed.inject(PayApps), 'payByAlipay') };
  }

  it('is stored once, and closes only when the server has the money', async () => {
    // A second way to pay gives the screen's filter something to drop; the next check expects
    // Alipay alone.
    addOnlinePayMode(provider.store, TypeParam.ONLINE_PAYMENT_T_WEIXIN, 'WeChat Pay');
    const { screen, alipay, dialogs, navigation, posted } = await openNew(20);
    expect(screen.onlinePaymentList.value).toMatchObject([{ text1: 'Alipay' }]);

    // The three attempts get a status that isn't accepted, a rejection, and "9000" while no money
    // has moved. Only the third reaches the server, hence the different last message.
    alipay.mockResolvedValueOnce('6001').mockRejectedValueOnce(new Error('No app'));
    alipay.mockResolvedValueOnce('9000');
    for (let tries = 0; tries < 3; tries++) await screen.gotoOnlinePayment();
    expect(dialogs.alertError.mock.calls.flat()).toEqual([
      'Payment failure',
      'Payment failure',
      'The payment has not arrived yet',
    ]);
    expect(screen.disableTotal).toBe(true);
    expect(navigation.close).not.toHaveBeenCalled();

    // Fetching the decoded pay_url is what brings the money to the demo server, so this time its
    // check succeeds and the screen closes.
    alipay.mockImplementation(async (order) => {
      await fetch(decodeURIComponent(order['pay_url']!));
      return '8000';
    });
    await screen.gotoOnlinePayment();
    expect(navigation.close).toHaveBeenCalledWith(SystemParam.RS_YES);
    // Four attempts, one creation: the later ones reused the stored id.
    expect(posted('mny/createTopUpMnyTrans')).toMatchObject([{ 'mnyTrans.mny': '20' }]);
  });

  it('tells why it was refused, and that nothing is paid', async () => {
    const { screen, alipay, dialogs } = await openNew(0);
    // An amount of 0 is refused at creation. No id comes back, so the app isn't opened and the
    // amount stays editable.
    await screen.gotoOnlinePayment();
    await screen.checkOnlinePayment();
    expect(dialogs.alertError.mock.calls.flat()).toEqual([
      'Please enter the amount',
      'Payment failure',
    ]);
    expect(alipay).not.toHaveBeenCalled();
    expect(screen.disableTotal).toBe(false);
  });
});

it('lists the top-ups by day, and deletes only an unpaid one', async () => {
  // The paid top-up is stored first but dated earlier, so the list has to show TU-000002 above
  // TU-000001.
  payTopUp(grace.store, storedTopUp(grace, 1000).mnyTransId);
  storedTopUp(grace, 25, '2026-02-01');
  const { screen, text, waitForReplies } = await open(TopUpMgt, { as: 'grace' });
  expect(text()).toMatch(
    /01-02-2026 TU-000002 Cloud & Co SGD 25.00 Not-paid.*05-01-2026 .* 1,000.00 Fully paid/,
  );
  const [remove] = screen.options;
  expect(screen.rows!.map(remove.show!)).toEqual([true, false]);

  // Row 0 is the unpaid one, so the paid TU-000001 must be what remains after the reload.
  await remove.run(screen.rows![0]);
  await waitForReplies();
  expect(screen.rows).toMatchObject([{ ref: 'TU-000001' }]);
});
