/*
 * Runs the leave screens against a demo server and checks both what they post and what ends up in
 * the store. Priya is the applicant and Mei the approver. The tests share Priya's store, so each
 * works with its own dates to find its requests again. Some tests break a server action on purpose
 * and repair it later, to show that a failed load or a lost answer does no damage.
 */
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Leve } from '@app/crm/entity/leve';
import { leves } from '@server/areas/leave/tables';
import { audits } from '@server/documents/tables';
import { breakServer, REFUSAL, tryAgain } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { LeaveAudit } from './leave-audit';
import { LeaveCreate } from './leave-create';
import { LeaveDetail } from './leave-detail';
import { LeaveMgt } from './leave-mgt';

const [priya] = demoUsers('priya');

/** Asks for annual leave. */
function request(startDate: string, endDate = startDate) {
  const leve = { staffId: priya.user, type: 1, startDate, endDate, rmk: 'Fish & chips' };
  const { leveId } = priya.do('leave/createLeve', { leve }) as Leve;
  // Creating a request also stores its approval step. Tests of LeaveAudit need the ids of both.
  const step = priya.store.first(audits, { type: TypeParam.AUDITREL_T_LEAVE, custId: leveId })!;
  return { leveId, auditId: step.auditId };
}

// Photos need a stored request, so the album's button is tapped first and must be refused. Saving
// without a type then fails as well, and the form must stay usable.
it('stores a new request once, and stays open until Done', async () => {
  const { screen, posted, dialogs, navigation, fixture } = await open(LeaveCreate, { as: 'priya' });
  (fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('leave-files ion-button')!
    .click();
  expect(dialogs.alertError).toHaveBeenLastCalledWith('Please Save First.');
  await screen.saveAndClose();
  expect(dialogs.alertError).toHaveBeenLastCalledWith('Please select a type');

  screen.record!.type = 2;
  await screen.save();
  // Index 0 is the refused attempt without a type, so the successful one is at index 1.
  const created = posted('leave/createLeve')[1];
  expect(created).toMatchObject({ 'leve.title': 'Medical Leave', 'leve.startDate': today() });
  // The array makes Jest-style matchers take the dotted name as one key instead of a path into
  // nested objects.
  expect(created).not.toHaveProperty(['leve.leveId']);
  expect(navigation.close).not.toHaveBeenCalled();

  screen.record!.rmk = 'Dentist';
  await screen.saveAndClose();
  // A count of 1 shows that the second save changed the stored request instead of adding another.
  expect(priya.store.count(leves, { startDate: today() })).toBe(1);
  expect(priya.store.get(leves, screen.record!.leveId!)!.rmk).toBe('Dentist');
  expect(navigation.close).toHaveBeenCalled();
});

it('changes the request that the first try has stored, if only its answer got lost', async () => {
  const { screen } = await open(LeaveCreate, { as: 'priya' });
  const days = { startDate: '2039-01-05', endDate: '2039-01-05' };
  Object.assign(screen.record!, { type: 1, ...days });
  // The server carries out createLeve here, but the screen never hears of it.
  const repair = await breakServer('unheard', /createLeve/);
  await screen.save();
  repair();
  screen.record!.rmk = 'Dentist';
  await screen.save();
  // The pattern has one element, so a duplicate request for that day would fail the test too.
  expect(priya.store.find(leves, days)).toMatchObject([{ rmk: 'Dentist' }]);
});

// Each case refuses one of the two loads that the form depends on: the request itself, or the list
// of leave types.
it.each([/getLeveByAttr/, /getCompanyLeveTypeList/])(
  'saves nothing until %s loads',
  async (action) => {
    const { leveId } = priya.store.first(leves, {}, 'leveId DESC')!;
    const mend = await breakServer('refusing', action);
    const form = await open(LeaveCreate, { as: 'priya', params: { leveId } });
    await form.screen.saveAndClose();
    expect(form.text()).toContain(REFUSAL);
    expect(form.posted('leave/updateLeve')).toEqual([]);
    mend();
    await tryAgain(form);
    await form.screen.saveAndClose();
    // The title comes from the name of the type, so saving before the types have loaded would
    // store a wrong one.
    expect(form.posted('leave/updateLeve')[0]['leve.title']).toMatch(/ Leave$/);
  },
);

it('offers the summary and the decisions only to the approver', async () => {
  const params = { leveId: request('2041-03-04', '2041-03-05').leveId };
  const buttons = 'icon-button[label="Leave Summary"], approval-bar ion-button';
  // The applicant must see none of these buttons. For the approver the selector finds four, the
  // summary button included.
  for (const [as, count] of [
    ['priya', 0],
    ['mei', 4],
  ] as const) {
    const { text, fixture } = await open(LeaveDetail, { as, params });
    expect(text()).toContain('Pending Audit Annual Leave 2041-03-04 ~ 2041-03-05');
    expect((fixture.nativeElement as HTMLElement).querySelectorAll(buttons)).toHaveLength(count);
  }
});

it("approves with the approver's figures, never with invented ones", async () => {
  const params = { ...request('2041-04-01', '2041-04-03'), action: SystemParam.RS_YES };
  const mend = await breakServer('refusing', /getLeveWithLeveDaysById/);
  const popup = await open(LeaveAudit, { as: 'mei', params });
  await popup.screen.saveAndClose();
  // While the count of days can't be loaded, Done must not post an approval.
  expect(popup.posted('leave/approveLeve')).toEqual([]);
  mend();
  await tryAgain(popup);
  // The 1st to the 3rd of April make 3 days, which the server counts as paid in full. The remark
  // is empty although the request has one.
  expect(popup.screen.record).toMatchObject({ days: 3, paidDays: 3, notPaidDays: 0, rmk: '' });

  // The approver shifts two of the three days to unpaid, so 1 + 2 still makes 3.
  Object.assign(popup.screen.record!, { paidDays: 1, notPaidDays: 2, rmk: 'One on us' });
  await popup.screen.saveAndClose();
  // The applicant's remark survives, and the approver's goes to the approval step instead.
  expect(priya.store.get(leves, params.leveId!)).toMatchObject({
    paidDays: 1,
    rmk: 'Fish & chips',
  });
  expect(priya.store.get(audits, params.auditId)!.rmk).toBe('One on us');
});

it('lists the latest request first, and lets only an approver delete an approved one', async () => {
  request('2042-01-06', '2042-01-07');
  const { screen, text, waitForReplies } = await open(LeaveMgt, { as: 'priya' });
  expect(text()).toContain('06-01-2042 Priya Menon 06-01-2042 ~ 07-01-2042 Pending Audit');
  // With the latest request first, the last row is the oldest, and in the demo data that one is
  // approved.
  const [latest, approved] = [screen.rows![0], screen.rows!.at(-1)!];
  const offered = (row: Leve, list = screen) =>
    list.options.filter(({ show }) => show!(row)).map(({ text }) => text);
  expect(offered(approved)).toEqual([]);
  // The second option deletes the row. Afterwards no date of 2042 may be left in the list.
  await screen.options[1].run(latest);
  await waitForReplies();
  expect(text()).not.toContain('2042');

  const { screen: listOfMei } = await open(LeaveMgt, { as: 'mei' });
  // Mei may delete the approved request only while usedBy is 0; with 7 the option disappears, even
  // for her.
  expect(offered({ ...approved, usedBy: 0 }, listOfMei)).toEqual(['Delete']);
  expect(offered({ ...approved, usedBy: 7 }, listOfMei)).toEqual([]);
});
