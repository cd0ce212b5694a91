import { members } from '@server/areas/partners/tables';
import { terms } from '@server/areas/settings/tables';
import { users } from '@server/channel/tables';
import { open } from '@testing/open';
import { CustCreate } from './cust-create';

const as = 'mei';

it('shows a saved member again with every field and their terms', async () => {
  const { screen, store, navigation } = await open(CustCreate, { as });
  const fields = {
    kind: 1,
    cust: 1,
    supplier: 1,
    userName: 'ines',
    firstName: 'Ines & Sons',
    lastName: "O'Hara",
    salutation: 'Ms',
    email: 'ines@mail.example',
    tel: '6123 4567',
    fax: '6123 4568',
    mobile: '9123 4567',
    text3: 'Two lines\nof text',
  };
  const company = store.of(store.first(users, { userName: as })!.owner);
  const attr = { num1: 2, num2: company.first(terms, {})!.termsId, val4: 'SGD' };
  Object.assign(screen.record!, fields);
  Object.assign(screen.record!.custAttr!, attr);
  await screen.save();
  expect(navigation.close).toHaveBeenCalled();

  const { entId } = store.first(members, { userName: 'ines' })!;
  const again = await open(CustCreate, { as, params: { entId } });
  expect(again.screen.record).toMatchObject({ ...fields, custAttr: attr });
  expect(again.text()).toContain('Address List');
});

it('saves nothing as long as the member is not there', async () => {
  const { screen, text, navigation } = await open(CustCreate, { as, params: { entId: 9999 } });
  expect(text()).toContain('No Data Try Again');
  await screen.save();
  expect(navigation.close).not.toHaveBeenCalled();
});

it('has every member be a customer or a supplier', async () => {
  const { screen, fixture, waitForReplies } = await open(CustCreate, {
    as,
    params: { forSupplier: true },
  });
  const toggle = (index: number, checked: boolean) => {
    const toggles = (fixture.nativeElement as HTMLElement).querySelectorAll('ion-toggle');
    toggles[index].dispatchEvent(new CustomEvent('ionChange', { detail: { checked } }));
    return waitForReplies();
  };
  expect(screen.record).toMatchObject({ cust: 2, supplier: 1 });
  await toggle(1, false);
  expect(screen.record).toMatchObject({ cust: 1, supplier: 2 });
  await toggle(1, true);
  expect(screen.record).toMatchObject({ cust: 1, supplier: 1 });
});
