/*
 * Tests that the order screens report slow, refused and dead requests, and that they recover. Each
 * test finds an invoiced sale first, then breaks the requests it is about, and only then opens the
 * screen. Calling the function that breakServer returned ends the fault, after which the test
 * waits for replies or tries again.
 */
import { breakServer, REFUSAL, tryAgain } from '@testing/faults';
import { open, OpenedScreen, openNamed } from '@testing/open';
import { OrderDetail } from './detail/order-detail';
import { Sale } from './form/sale';

const as = 'mei';

/** An invoiced sale of the demo. */
async function findSale() {
  const { screen } = await openNamed('SalesMgt', { as });
  // A row whose mnyInv is 0 or missing is passed over. Without an invoiced sale the destructuring
  // throws, so the test stops here.
  const { prodTransId, custRef } = screen.rows!.find(({ mnyInv }) => mnyInv)!;
  return { params: { prodTransId }, custRef };
}

describe.each([
  ['list', 'SalesMgt', /ProdTransList/],
  ['detail', 'OrderDetail', /getProdTransByAttr/],
  ['form', 'Sale', /getProdTransByAttr/],
] as const)('a %s', (_, name, actions) => {
  // Either a list item or a document head counts as content, so one check serves the list, the
  // detail and the form.
  const hasContent = ({ fixture }: OpenedScreen<object>) =>
    !!fixture.nativeElement.querySelector('ion-content ion-item, ion-content document-head');

  it('shows that it is loading while the server is slow', async () => {
    // The lookup opens SalesMgt, the very screen that the list case breaks, so it has to come
    // before breakServer.
    const { params } = await findSale();
    const repair = await breakServer('slow', actions);
    const opened = await openNamed(name, { as, params });
    const spinner = () => opened.fixture.nativeElement.querySelector('load-state ion-spinner');
    expect(spinner()).not.toBeNull();
    // An unanswered request must not look like an empty result.
    expect(opened.text()).not.toContain('No Data');
    repair();
    await opened.waitForReplies();
    expect([spinner(), hasContent(opened)]).toEqual([null, true]);
  });

  it.each([
    ['refusing', REFUSAL],
    ['dead', 'Request timeout'],
  ] as const)('tells of a %s server, and recovers', async (fault, message) => {
    const { params } = await findSale();
    const repair = await breakServer(fault, actions);
    const opened = await openNamed(name, { as, params });
    expect(opened.text()).toContain(`${message} Try Again`);
    expect(hasContent(opened)).toBe(false);
    repair();
    await tryAgain(opened);
    expect(opened.text()).not.toContain(message);
    expect(hasContent(opened)).toBe(true);
  });
});

it('shows an order whose side requests fail, and retries them all with one tap', async () => {
  const { params, custRef } = await findSale();
  // The word boundary keeps longer request names that merely begin with getInvList out of the
  // fault.
  const repair = await breakServer('dead', /getRmkByAttr|getInvList\b|Album/);
  const opened = await open(OrderDetail, { as, params });
  Object.assign(opened.screen, { orderData: 'details' });
  await opened.waitForReplies();
  expect(opened.text()).toContain(custRef);
  expect(opened.text()).toContain('Subtotal');
  // The order itself has loaded, so these three messages belong to the side requests broken above.
  expect(opened.text().match(/Request timeout/g)).toHaveLength(3);
  repair();
  await tryAgain(opened);
  expect(opened.text()).not.toContain('Request timeout');
});

it('keeps what was typed when a choice of the form is tried again', async () => {
  const { params } = await findSale();
  const repair = await breakServer('refusing', /ExchangeRateList/);
  const opened = await open(Sale, { as, params });
  // The remark is set before the retry, so a retry that read the whole record again would lose it
  // and fail the last check.
  opened.screen.record!.order.rmk = 'Ring twice';
  expect(opened.text()).toContain(`Currency ${REFUSAL}`);
  repair();
  await tryAgain(opened);
  expect(opened.text()).toContain('Currency SGD');
  expect(opened.screen.record!.order.rmk).toBe('Ring twice');
});
