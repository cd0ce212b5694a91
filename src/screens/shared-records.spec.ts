import { ScreenName } from '@screens/registry';
import { fillAndSave, save, show, shownIn, tried } from '@testing/forms';

/** The labels of fields that belong together, so that the later writer's count. */
const GROUPS = [
  [
    'Country',
    'City',
    'Street',
    'Block NO.',
    'Level',
    'Unit NO.',
    'Stat',
    'Line 1',
    'Line 2',
    'Postal Code',
  ],
  ['Bank Name', 'Bank Branch', 'Bank Account', 'Bank Account Name', 'Account Name', 'Account Bank'],
  [
    'Product',
    'Machine Model',
    'Brand',
    'Model',
    'Price',
    'Rental Rate/Station',
    'Tax',
    'Discount(%)',
  ],
  ['Pay Item', 'Amount'],
  ['Customer', 'Contact', 'Contacts'],
  ['Date', 'Start Time', 'End Time'],
  ['Start Date', 'End Date', 'Start Month', 'End Month'],
  ['Terms', 'Invoice Date', 'Due Date'],
  ['Customer', 'Supplier', 'Pay Mode', 'Payment Date', 'Expired Date', 'Terms Cycle'],
  ['Depreciated', 'Depreciated Account', 'Cost Account', 'Depreciated Month', 'Start Month'],
  ['Credit', 'Debit'],
  ['Unit', 'Sales Price'],
  ['Payment Account', 'Deposit Account'],
];

/** Those that belong together only in one form. */
const OWN_GROUPS: Partial<Record<ScreenName, string[]>> = {
  OrderBillEdit: ['Consignee', 'Tel', 'Mobile', 'Email'],
  OrderShippingEdit: ['Consignee', 'Tel', 'Mobile', 'Email'],
};

/** The fields that decide which others there are. Both writers leave them as they are. */
const DECIDING = ['Kind', 'Inventory'];

const stored = tried.filter(({ tables }) => !tables);

it.each(stored)('$name keeps what a colleague has changed meanwhile', async (form) => {
  if (form.reopen) await fillAndSave(await show(form, form.params), form);
  const params = form.reopen?.() ?? form.params;
  const mine = await show(form, params);
  const theirs = await mine.openBeside();

  // They change every second field, and I the others.
  const fields = shownIn(mine, form).map(([label]) => label);
  const labels = [...new Set(fields)].filter((label) => !DECIDING.includes(label));
  const isMine = (label: string) => labels.indexOf(label) % 2 === 0;
  const groups = [...GROUPS, OWN_GROUPS[form.name] ?? []];
  const isTheirs = (label: string) =>
    ![label, ...groups.filter((group) => group.includes(label)).flat()].some(isMine);
  const others = [...DECIDING, ...labels.filter(isMine)];
  const typed = await fillAndSave(theirs, form, (label) => !others.includes(label));
  const saved = await fillAndSave(mine, form, isMine);

  // By label, since a choice such as a foreign currency brings further fields.
  const shown = shownIn(await show(form, params), form);
  const expected = shown.map(([label], at) => {
    const isSame = ([other]: [string, string]) => other === label;
    const before = shown.slice(0, at).filter(isSame).length;
    const [their, my] = [typed, saved].map((rows) => rows.filter(isSame)[before]);
    return isTheirs(label) && their ? their : my;
  });
  expect(shown).toEqual(expected);
  // Some can be there only once for the same day.
  form.remove?.();
});

it.each(stored.filter(({ remove }) => remove))(
  '$name stays open with a record that a colleague has deleted',
  async (form) => {
    await fillAndSave(await show(form, form.params), form);
    const opened = await show(form, form.reopen!());
    form.remove!();
    await save(opened);
    expect(opened.dialogs.alertError).toHaveBeenCalledOnce();
    expect(opened.navigation.close).not.toHaveBeenCalled();
  },
);
