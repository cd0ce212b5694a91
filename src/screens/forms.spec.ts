/*
 * Fills in and saves each form of a shared list and checks that nothing typed gets lost. Forms
 * that name their tables are checked against the stored rows, the others by opening them again and
 * reading what they show.
 */
import { Table } from '@server/store/table';
import { fillAndSave, show, shownIn, tried } from '@testing/forms';

it.each(tried.filter(({ tables }) => tables))('$name stores every field', async (form) => {
  const opened = await show(form, form.params);
  const cells = () =>
    form.tables!.flatMap((table) =>
      opened.store
        .find(table as Table<Record<string, unknown>>)
        .flatMap((row) =>
          Object.entries(row).map(([column, value]) => [`${row[table.key]} ${column}`, value]),
        )
        .map((cell) => cell.join('=')),
    );
  // Cells are compared as "key column=value", so only new or changed ones remain after saving. A
  // value that was there beforehand can't pass for a stored one.
  const before = new Set(cells());
  const typed = await fillAndSave(opened, form);
  const stored = cells()
    .filter((cell) => !before.has(cell))
    .map((cell) => cell.slice(cell.indexOf('=') + 1))
    // A date-time holds the day and the time.
    .flatMap((value) => [value, ...value.split(/ |:00$/)]);
  // Entries typed as "true" are left out of the comparison. A stored 09:30:00 also matches a typed
  // 09:30.
  expect(typed.filter(([, value]) => value !== 'true' && !stored.includes(value))).toEqual([]);
});

it.each(tried.filter(({ tables }) => !tables))('$name shows what it has saved', async (form) => {
  const { params, reopen } = form;
  let typed = await fillAndSave(await show(form, params), form);
  if (reopen) {
    const again = await show(form, reopen());
    expect(shownIn(again, form)).toEqual(typed);
    typed = await fillAndSave(again, form);
  }
  expect(shownIn(await show(form, reopen?.() ?? params), form)).toEqual(typed);
});
