/*
 * Runs one scenario over three pairs of list and form, for terms, locations and classes, since
 * they are expected to behave alike. Besides the screens it checks the cached lookup that other
 * forms offer, which has to follow a change once the list is left. A separate test covers terms
 * that could not be loaded.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { LookupService } from '@app/erp/service/lookup-service';
import { FormPage } from '@screens/base/page/form-page';
import { SetupList } from '@screens/shared/list/setup-list';
import { breakServer } from '@testing/faults';
import { open } from '@testing/open';
import { TermsCreate } from './terms-create';
import { TermsMgt } from './terms-mgt';
import { TransClassCreate } from './trans-class-create';
import { TransClassMgt } from './trans-class-mgt';
import { TransLocationCreate } from './trans-location-create';
import { TransLocationMgt } from './trans-location-mgt';

interface Named {
  name?: string;
}

/**
 * Each row holds the label for the test's title, the list, its form and the key of the lookup that
 * the list must keep current.
 */
const families = [
  ['terms', TermsMgt, TermsCreate, 'S_K_TRANS_TERMS_LIST'],
  ['locations', TransLocationMgt, TransLocationCreate, 'S_K_TRANS_LOCATION_LIST'],
  ['classes', TransClassMgt, TransClassCreate, 'S_K_TRANS_CLASS_LIST'],
] as const;

it.each(families)('adds, renames, disables and deletes %s', async (_, List, Form, lookup) => {
  // This user's device caches the lists that forms offer.
  const openForm = (params?: object) => open(Form as Type<FormPage<Named>>, { as: 'raj', params });
  const openList = async (name: string) => {
    const list = await open(List as Type<SetupList<Named>>, { as: 'raj' });
    const choose = async (text: string) => {
      // The row is searched by name at each choice, because the list may hold new row objects
      // after a reload.
      const row = list.screen.rows!.find((one) => one.name === name)!;
      await list.screen.options.find((option) => option.text === text)!.run(row);
    };
    // Leaving the list is what brings the lookup up to date, so the leave hook runs and its
    // replies are awaited before the lookup is read.
    const offeredAfterLeaving = async () => {
      list.screen.ionViewWillLeave();
      await list.waitForReplies();
      return (await TestBed.inject(LookupService).get(lookup)).data!.map((row) => row.name);
    };
    await list.waitForReplies();
    return { ...list, choose, offeredAfterLeaving };
  };

  const added = await openForm();
  // Saving with no name must be turned down with a message; the same form is then filled in and
  // saved.
  await added.screen.saveAndClose();
  expect(added.dialogs.alertError).toHaveBeenCalledWith('Please enter the name');
  // Only terms have days, and need them.
  Object.assign(added.screen.record!, { name: 'North', days: 30 });
  await added.screen.saveAndClose();

  const before = await openList('North');
  await before.choose('Edit');
  // Opening the form with what Edit pushed also proves that the list passes the right id.
  const edited = await openForm(before.navigation.push.mock.calls[0][1] as object);
  edited.screen.record!.name += ' & East';
  await edited.screen.saveAndClose();

  const list = await openList('North & East');
  expect(await list.offeredAfterLeaving()).toContain('North & East');
  await list.choose('Disable');
  // A disabled record is no longer offered to forms, yet the list itself still shows it, as the
  // next check confirms.
  expect(await list.offeredAfterLeaving()).not.toContain('North & East');
  expect(list.text()).toContain('North & East Disable');
  await list.choose('Delete');
  await list.waitForReplies();
  expect(list.text()).not.toContain('North');
});

it('writes nothing over terms that failed to load', async () => {
  await breakServer('refusing', /getTermsById/);
  const { screen, posted } = await open(TermsCreate, { as: 'mei', params: { termsId: 1 } });
  await screen.saveAndClose();
  expect(posted('mny/updateTerms')).toEqual([]);
});
