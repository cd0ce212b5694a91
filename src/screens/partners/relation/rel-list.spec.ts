import { TypeParam } from '@app/core/entity/type-param';
import { open } from '@testing/open';
import { RelForCust } from './rel-for-cust';
import { RelSupplierSelector } from './rel-supplier-selector';

it('shows customers under their letter, with what is open', async () => {
  const { screen, text } = await open(RelForCust, { as: 'mei' });
  const [{ frName }] = screen.rows!;
  expect(text()).toContain(`${frName.charAt(0)} ${frName}`);
  const { invTotDue } = screen.rows!.find((rel) => rel.invTotDue > 0)!;
  const due = invTotDue.toLocaleString('en', { minimumFractionDigits: 2 });
  expect(text()).toContain(`Due to Received ${due}`);
});

it('keeps the filter and the size of a page when suppliers are searched', async () => {
  const { screen, fixture, waitForReplies, navigation } = await open(RelSupplierSelector, {
    as: 'mei',
  });
  screen.currAction = TypeParam.REL_LATEST_MON_PURCHASE;
  await screen.load();
  const bought = screen.rows!.map(({ toName }) => toName);
  expect(bought.length).toBeGreaterThan(1);
  const [name] = bought;
  screen.query.toName = name.slice(1);
  await screen.load();
  expect(screen.rows!.map(({ toName }) => toName)).toEqual([name]);
  screen.query.toName = '';
  await screen.load();
  expect(screen.rows!.map(({ toName }) => toName)).toEqual(bought);
  await waitForReplies();
  (fixture.nativeElement as HTMLElement).querySelector('ion-item')!.click();
  await waitForReplies();
  expect(navigation.close).toHaveBeenCalledWith(expect.objectContaining({ fullName: name }));
});
