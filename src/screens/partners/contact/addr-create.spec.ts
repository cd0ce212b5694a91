/*
 * Exercises the address form with a member's address in China, an address moved from abroad and a
 * staff member's single address. The place fields are driven through their components, because
 * each choice decides what the next one offers. Saved results are checked in the store or by
 * opening the form again.
 */
import { By } from '@angular/platform-browser';
import { TypeParam } from '@app/core/entity/type-param';
import { Loader } from '@screens/base/loading/loader';
import { FormChoice } from '@screens/shared/form/form-choice';
import { addrs, members } from '@server/areas/partners/tables';
import { demoUsers, open } from '@testing/open';
import { AddrCreate } from './addr-create';

const as = 'chen';
const [chen] = demoUsers(as);
const type = TypeParam.ADDR_T_MEMBER_LIST;

it('offers the places of a chosen province, and forgets those of the one before', async () => {
  const { entId: owner } = chen.store.first(members, { fullName: '外滩茶馆' })!;
  const { screen, fixture, waitForReplies, store } = await open(AddrCreate, {
    as,
    params: { owner, type },
  });
  // Queried afresh on each call, since the fields on the page depend on the country and on earlier
  // choices.
  const choices = () =>
    fixture.debugElement
      .queryAll(By.directive(FormChoice))
      .map(({ componentInstance }) => componentInstance as FormChoice<{ name: string }, 'name'>);
  // Undefined while the loader holds nothing, hence the fallback to an empty list further down.
  const placesOf = (label: string) =>
    (choices().find((one) => one.label === label)!.options as Loader<{ name: string }[]>).value;
  // Emits the value as the field itself would, after checking that it is really offered. The wait
  // lets the places of the next level load before they are looked for.
  const choose = async (label: string, name: string) => {
    const choice = choices().find((one) => one.label === label)!;
    expect(placesOf(label)!.map((place) => place.name)).toContain(name);
    choice.valueChange.emit(name);
    await waitForReplies();
  };
  await choose('Stat', '江苏省');
  await choose('City', '苏州市');
  await choose('District', '姑苏区');
  // The district is kept in `line1`.
  expect(screen.record).toMatchObject({ region: '江苏省', city: '苏州市', line1: '姑苏区' });
  await choose('Stat', '浙江省');
  // A new province empties both levels below it, or 苏州市 would be left standing under 浙江省.
  expect(screen.record).toMatchObject({ region: '浙江省', city: '', line1: '' });
  expect(placesOf('District') ?? []).toEqual([]);
  await choose('City', '杭州市');

  screen.record!.text1 = '新店';
  await screen.saveAndClose();
  const { addrId } = store.first(addrs, { text1: '新店' })!;
  const again = await open(AddrCreate, { as, params: { addrId, owner, type } });
  // The country was never typed here; the form filled it in for a new address.
  expect(again.screen.record).toMatchObject({ region: '浙江省', city: '杭州市', country: 'CN' });
});

it('has nothing chosen in China for an address that was abroad', async () => {
  const { entId: owner } = chen.store.first(members, { fullName: '外滩茶馆' })!;
  const { screen, text, waitForReplies } = await open(AddrCreate, { as, params: { owner, type } });
  Object.assign(screen.record!, { country: 'IN', city: 'Mumbai', line1: '12 Hill Road' });
  // Lets the form settle on the foreign address before the country changes back.
  await waitForReplies();
  screen.record!.country = 'CN';
  await waitForReplies();
  expect(text()).toContain('District');
  // Mumbai must be dropped on the change to China, not kept as a choice that the list lacks.
  expect(text()).not.toContain('No longer available');
});

it("finds a staff member's one address without its id, whether or not there is one", async () => {
  const params = { owner: chen.user, type: TypeParam.ADDR_T_STAFF };
  // The first round finds no address and creates one, and the second must find that one and change
  // it. A single row with 200002 shows that no second address was made.
  for (const postalCode of ['200001', '200002']) {
    const { screen } = await open(AddrCreate, { as, params });
    screen.record!.postalCode = postalCode;
    await screen.saveAndClose();
  }
  expect(chen.store.find(addrs, params)).toMatchObject([{ postalCode: '200002' }]);
  const { screen } = await open(AddrCreate, { as, params });
  expect(screen.record).toMatchObject({ ...params, postalCode: '200002' });
});
