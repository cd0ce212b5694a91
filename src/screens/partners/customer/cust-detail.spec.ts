import { TestBed } from '@angular/core/testing';
import { Caller } from '@app/core/device/caller';
import { Choice } from '@screens/base/dialogs/dialogs';
import { orders } from '@server/areas/orders/tables';
import { members } from '@server/areas/partners/tables';
import { open, startServer } from '@testing/open';
import { CustDetail } from './cust-detail';

async function detailOf(fullName: string) {
  const { entId } = (await startServer()).first(members, { fullName })!;
  return open(CustDetail, { as: 'mei', params: { entId } });
}

it('shows what has happened with a customer, who they are, and calls their contacts', async () => {
  const { fixture, text, waitForReplies } = await detailOf('Lim & Sons Trading');
  const element = fixture.nativeElement as HTMLElement;
  expect(text()).toContain('Customer Detail');
  expect(text()).toMatch(/Balance SGD [1-9]/);
  expect(text()).toMatch(/SO-\d+ Sales/);

  const segments = element.querySelector('ion-segment')!;
  segments.dispatchEvent(new CustomEvent('ionChange', { detail: { value: 'details' } }));
  await waitForReplies();
  await waitForReplies();
  expect(text()).toContain('Terms 30 days');
  expect(text()).toContain('Store 21 Pandan Loop');

  const call = vi.spyOn(TestBed.inject(Caller), 'call').mockReturnValue();
  element.querySelector<HTMLElement>('contact-section [label=Call]')!.click();
  expect(call).toHaveBeenCalledWith(expect.stringMatching(/^\+65/));
});

it('starts an order with a supplier, which takes the place of their detail', async () => {
  const { screen, fixture, text, dialogs, navigation, store } =
    await detailOf('Toba Highlands Coffee');
  expect(text()).toContain('Supplier Detail');
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('icon-button[end]')!.click();
  const [purchase, ...others] = dialogs.choose.mock.lastCall![0] as Choice[];
  expect([purchase, ...others].map((choice) => choice.text)).toEqual(['Purchase', 'Edit']);
  await purchase.run();
  const { prodTransId } = store.find(orders, { frId: screen.entId }).at(-1)!;
  const params = { prodTransId, isNew: true };
  expect(navigation.replace).toHaveBeenCalledExactlyOnceWith('Purchase', params);
});
