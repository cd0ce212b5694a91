/*
 * Opens the customer and supplier lists as a signed-in user, and checks what they show, what they
 * post and what they close with. The cases cover the rows, the search combined with a filter, and
 * a choice that first fails.
 */
import { RelService } from '@app/crm/service/rel-service';
import { breakServer, REFUSAL } from '@testing/faults';
import { open } from '@testing/open';
import { RelCustSelector } from './rel-cust-selector';
import { RelForCust } from './rel-for-cust';
import { RelSupplierSelector } from './rel-supplier-selector';

it('shows customers under their letter, with what is open', async () => {
  const { screen, text } = await open(RelForCust, { as: 'mei' });
  const [{ frName }] = screen.rows!;
  // The heading with the letter comes right before the name, as in "A Acme".
  expect(text()).toContain(`${frName.charAt(0)} ${frName}`);
  const { invTotDue } = screen.rows!.find((rel) => rel.invTotDue > 0)!;
  // Formats the amount as the row is expected to: 1234.5 becomes "1,234.50".
  const due = invTotDue.toLocaleString('en', { minimumFractionDigits: 2 });
  expect(text()).toContain(`Due to Received ${due}`);
});

it('keeps the filter and the size of a page when suppliers are searched', async () => {
  const { screen, fixture, waitForReplies, posted, navigation } = await open(RelSupplierSelector, {
    as: 'mei',
  });
  // A function, because the rows are replaced with every load.
  const names = () => screen.rows!.map(({ toName }) => toName);
  await screen.changeCurrActionData(RelService.REL_LATEST_MON_PURCHASE);
  const bought = names();
  // With a single supplier the search below would prove nothing, as the list couldn't get shorter.
  expect(bought.length).toBeGreaterThan(1);
  const [name] = bought;
  // Without its first letter the name still has to be found, so the match can't depend on the
  // start of the name.
  await screen.searchCurrData(name.slice(1));
  expect(names()).toEqual([name]);
  expect(posted('mny/getRelListForPurchase').at(-1)).toMatchObject({
    'rel.toName': name.slice(1),
    'rel.ordering': ' rel.toName ASC ',
    'rel.size': '10',
  });
  await screen.cancalSearchCurrData();
  // The filtered names come back, not all suppliers: ending the search leaves `currAction` alone.
  expect(names()).toEqual(bought);
  await waitForReplies();
  (fixture.nativeElement as HTMLElement).querySelector('ion-item')!.click();
  await waitForReplies();
  expect(navigation.close).toHaveBeenCalledWith(expect.objectContaining({ fullName: name }));
});

it("stays open as long as the chosen customer's member can't be fetched", async () => {
  const { screen, dialogs, navigation } = await open(RelCustSelector, { as: 'mei' });
  const [rel] = screen.rows!;
  const repair = await breakServer('refusing', /getMemberByEntId/);
  await screen.selectCurrCustomer(rel);
  expect(dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
  repair();
  // The second attempt has to be the only one that closes the screen.
  await screen.selectCurrCustomer(rel);
  expect(navigation.close).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ entId: rel.frId }),
  );
});
