/*
 * Tests the payroll and fund screens against a demo server, mostly from the outside: rows are
 * written to its tables or sent as a demo user's requests, a screen is opened as some user, and
 * then its text, its dialogs and the stored rows are checked. The tests work on one store object,
 * so new records get a month of their own, and several changes to staff data are taken back when a
 * test ends. Faults and late replies are switched on by a call whose result ends them again.
 */
import { TestBed } from '@angular/core/testing';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Fund } from '@app/crm/entity/fund';
import { Payroll } from '@app/crm/entity/payroll';
import { RequestService } from '@app/core/service/request-service';
import { afterTap } from '@screens/base/dialogs/after-tap';
import { choicesFor } from '@screens/shared/list/row-options';
import { attendancePayItms, attendances } from '@server/areas/attendance/tables';
import { claims } from '@server/areas/claims/tables';
import { payItms } from '@server/areas/payments/tables';
import { writeFund, writePayroll } from '@server/areas/payroll/demo';
import { funds, payrollLines, payrolls } from '@server/areas/payroll/tables';
import { staffJobs, staffPayItms } from '@server/areas/staff/tables';
import { DemoUser } from '@server/demo/demo-user';
import { audits } from '@server/documents/tables';
import { monthEnd } from '@server/store/days';
import { changeNextReply } from '@testing/awkward-replies';
import { breakServer, REFUSAL } from '@testing/faults';
import { fillForm } from '@testing/fill-form';
import { demoUsers, open, openNamed, OpenedScreen } from '@testing/open';
import { FundCreate } from './fund/fund-create';
import { FundDetail } from './fund/fund-detail';
import { FundMgt } from './fund/fund-mgt';
import { PayrollAudit } from './payroll/payroll-audit';
import { PayrollCreate } from './payroll/payroll-create';
import { PayrollDetail } from './payroll/payroll-detail';
import { PayrollMgt } from './payroll/payroll-mgt';
import { PayrollPayItmCreate } from './payroll/payroll-pay-itm-create';

const [mei, arun, wei, chen, priya] = demoUsers('mei', 'arun', 'wei', 'chen', 'priya');
const { store } = mei;

/**
 * Never reset, so two calls of freeMonth in this file do not give the same month.
 */
let monthsAhead = 0;

/** A month for which nothing has been written, and in which the demo's allowance of 150 is paid. */
function freeMonth(): string {
  // Counts up before use, so the first call is already one month ahead of today. The slice keeps
  // year and month: 2025-03-31 becomes 2025-03.
  return monthEnd(today(), ++monthsAhead).slice(0, 7);
}

/**
 * Answers only the next modal, so it must be called before the action that opens the picker, and
 * again for each further choice.
 */
function pick({ navigation }: OpenedScreen<unknown>, { user: userId }: DemoUser): void {
  navigation.modal.mockResolvedValueOnce({ userId, fullName: `User ${userId}` });
}

function newPayroll(form: Partial<Payroll> = {}): number {
  // The given fields come last and so replace the default staff member or month.
  return writePayroll(mei, { staffId: arun.user, bizDate: `${freeMonth()}-01`, ...form });
}

// The three users stand for three sets of rights: both options and adding, deleting only, and none
// of these.
it.each([
  ['chen', true, ['Edit', 'Delete']],
  ['mei', false, ['Delete']],
  ['wei', false, []],
])('offers %s to add a payroll (%s), and for a waiting one %j', async (as, adds, options) => {
  const { screen, fixture, text } = await open(PayrollMgt, { as });
  // Apart from its status the payroll is a blank one, so the choices follow from that status and
  // the user's rights.
  const offered = (stat: number) =>
    choicesFor({ ...new Payroll(), stat }, screen.options).map((choice) => choice.text);
  expect(offered(StatusParam.COMMON_CREATE)).toEqual(options);
  expect(offered(StatusParam.COMMON_ACTIVE)).toEqual([]);
  expect(!!(fixture.nativeElement as HTMLElement).querySelector('add-button')).toBe(adds);
  expect(text()).toContain(monthEnd(today(), -1).slice(0, 7));
});

it('opens the draft that the server makes for "Add"', async () => {
  const { screen, navigation } = await open(PayrollMgt, { as: 'chen' });
  await screen.gotoCreatePayroll();
  // The draft is looked up by its status in the table, which proves that the pushed id belongs to
  // a stored row.
  const { payrollId } = chen.store.first(payrolls, { stat: StatusParam.COMMON_CREATING })!;
  expect(navigation.push).toHaveBeenCalledWith('PayrollCreate', { payrollId });
});

it("posts the new staff member's salary after a change of staff, and keeps the former if that fails", async () => {
  const payrollId = newPayroll();
  const opened = await open(PayrollCreate, { as: 'mei', params: { payrollId } });
  const { screen, text, posted, dialogs, waitForReplies } = opened;
  const payroll = screen.record!;

  // Only the reading of the payroll is refused, not the change of staff as such. The form must
  // still go on showing the former staff member and the base of 3600.
  const repair = await breakServer('refusing', /getPayrollById/);
  pick(opened, wei);
  await screen.gotoSelectStaff(payroll);
  expect(dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
  expect(payroll).toMatchObject({ staffId: arun.user, mnyBase: 3600 });
  // Ends the refusals, which would otherwise meet the second attempt as well.
  repair();

  pick(opened, wei);
  await screen.gotoSelectStaff(payroll);
  await waitForReplies();
  // An array must match in length too, so exactly one save was posted, and the failed attempt sent
  // none.
  expect(posted('payroll/saveDefaultPayroll')).toMatchObject([
    {
      'payroll.staffId': String(wei.user),
      'payroll.baseSalary': '5400',
      'payroll.mnyBase': '5400',
      'payroll.bizDate': `${payroll.bizDate}-01`,
    },
  ]);
  // The new salary of 5400 and the allowance of 150 make 5550.
  expect(text()).toMatch(/Transport allowance 150.00.*Total 5,550.00/);
});

it('shows the base that the server supplies for a staff member with attendances', async () => {
  const { RS_YES, RS_NO } = SystemParam;
  const payrollId = newPayroll({ mnyBase: 1000 });
  store.update(staffJobs, { userId: arun.user }, { attendance: RS_YES, schedule: RS_YES });
  // Registered before the screen is opened, so the attendance flag is taken back even if an
  // expectation fails.
  onTestFinished(() => void store.update(staffJobs, { userId: arun.user }, { attendance: RS_NO }));
  const { screen } = await open(PayrollCreate, { as: 'mei', params: { payrollId } });
  expect(screen.readMnyBase).toBe(true);
  await screen.calculateCurrPayroll();
  // The base written above, 1000, has given way to the salary of 3600; with the allowance of 150
  // the pay is 3750.
  expect(screen.record).toMatchObject({ mnyBase: 3600, mnyPayroll: 3750 });
});

it('shows how much of an earlier month a lower salary still allows to take back', async () => {
  const payrollId = newPayroll();
  const line = {
    name: 'Too much',
    payMonth: '2025-01-01',
    catgyType: TypeParam.PAYITM_T_DEDUCTION,
  };
  store.insert(payrollLines, { ...line, payrollId, mny: 2000, mnyFull: 2000 });
  const opened = await open(PayrollCreate, { as: 'mei', params: { payrollId } });
  // With a base of 1000 and the allowance of 150, only 1150 can be taken back. Of the deduction of
  // 2000 the screen therefore shows 1150, and the total stops at 0 instead of falling below it.
  opened.screen.record!.mnyBase = 1000;
  await opened.screen.changePayrollBasicSalary();
  await opened.waitForReplies();
  expect(opened.text()).toMatch(/Too much -1,150.00.*Total 0.00/);
});

it('adds a line and changes it, and stays open when one is refused', async () => {
  const currPayroll = { ...new Payroll(), payrollId: newPayroll() };
  const { payItmId } = store.first(payItms, { name: 'Bonus' })!;
  const added = await open(PayrollPayItmCreate, { as: 'mei', params: { currPayroll } });
  // Nothing has been chosen yet, so this save must be refused and leave the popup open for the
  // second one.
  await added.screen.saveAndClose();
  expect(added.dialogs.alertError).toHaveBeenCalledWith('Please select a pay item');
  expect(added.navigation.close).not.toHaveBeenCalled();
  Object.assign(added.screen.record!, { payItmId, mny: 500, rmk: 'Q&A' });
  await added.screen.saveAndClose();

  // The highest id comes first, which gives the line just added even if older ones use the same
  // pay item.
  const { payrollPayItmId } = store.first(payrollLines, { payItmId }, 'payrollPayItmId DESC')!;
  const params = { currPayroll, payrollPayItmId };
  const { screen } = await open(PayrollPayItmCreate, { as: 'mei', params });
  screen.record!.mny = 600;
  await screen.saveAndClose();
  expect(store.get(payrollLines, payrollPayItmId)).toMatchObject({ mny: 600, rmk: 'Q&A' });
  // The changed amount replaces the 500 and is not added to it: 3600 + 150 + 600 = 4350.
  expect(store.get(payrolls, currPayroll.payrollId)?.mnyPayroll).toBe(4350);
});

it('shows a line that was stored although its editor was left without an answer', async () => {
  const payrollId = newPayroll();
  const opened = await open(PayrollCreate, { as: 'mei', params: { payrollId } });
  const { fixture, navigation, text, waitForReplies } = opened;
  const { payItmId } = store.first(payItms, { name: 'Bonus' })!;
  // Plays an editor whose line reaches the server although it closes without a result. The line is
  // sent through the demo user, so the app's own count of changes is raised by hand, and the page
  // has that count to go by when the modal answers undefined.
  navigation.modal.mockImplementationOnce(() => {
    const payrollPayItm = { payrollId, payItmId, mny: 500, rmk: '' };
    mei.do('payroll/createOrUpdatePayrollPayItm', { payrollPayItm });
    TestBed.inject(RequestService).changes++;
    return Promise.resolve(undefined);
  });
  const page = fixture.nativeElement as HTMLElement;
  page.querySelector<HTMLElement>('payroll-lines ion-button')!.click();
  const expectLine = async () => {
    await waitForReplies();
    // 3600 + 150 + 500 = 4250, so both the line and the total must be fresh.
    expect(text()).toMatch(/Bonus 500.00.*Total 4,250.00/);
  };
  // Tries again until the line is there, for at most five seconds, as no promise of the page is at
  // hand to wait for.
  await vi.waitFor(expectLine, { timeout: 5000 });
});

it('lets the approver decide a payroll, whose own remark stays', async () => {
  const payrollId = newPayroll({ rmk: 'With allowance' });
  const params = { payrollId };
  // The user who wrote the payroll must not be offered the decision; the approver, opened next,
  // must be.
  expect((await open(PayrollDetail, { as: 'mei', params })).text()).not.toContain('Approve');
  const detail = await open(PayrollDetail, { as: 'wei', params });
  expect(detail.text()).toMatch(/Arun Pillai 3,750.00.*Pending Audit.*Approve Reject Assign/);

  // An audit points to its document by type and id together, so both are needed to find the right
  // one.
  const step = { type: TypeParam.AUDITREL_T_PAYROLL, custId: payrollId };
  const { auditId } = store.first(audits, step)!;
  const auditPayroll = detail.screen.record!;
  // RS_NO makes the popup reject, as the status checked at the end shows.
  const decision = { action: SystemParam.RS_NO, auditId, auditPayroll };
  const popup = await open(PayrollAudit, { as: 'wei', params: decision });
  popup.screen.record!.rmk = 'Too early';
  await popup.screen.saveAndClose();
  // The popup edits a copy. The typed remark goes to the audit row, while the payroll on the
  // detail screen keeps its own.
  expect(auditPayroll.rmk).toBe('With allowance');
  expect(store.get(audits, auditId)?.rmk).toBe('Too early');
  const rejected = await open(PayrollDetail, { as: 'arun', params });
  // The end anchor makes the payroll's own remark the last text on the page.
  expect(rejected.text()).toMatch(/Rejected.*With allowance$/);
});

// Here the pay changes on the server while a form is open. Where the user has not seen the new
// amount, a save must tell them and stay open, and only a later save may close the form.
describe('the pay that "Save" stores', () => {
  const CHANGED = 'The pay has changed. The payroll must be saved again';
  const { user: staffId } = arun;

  /** Meals, for which HR has typed 420. Each call approves another attendance with meals. */
  function typeMeals(payrollId: number): () => void {
    const { bizDate } = store.get(payrolls, payrollId)!;
    const { payItmId } = store.first(payItms, { name: 'Bonus' })!;
    const attend = () => {
      // Dated like the payroll itself, so that the attendance falls into the payroll's month.
      const day = { staffId, bizDate, stat: StatusParam.ATTENDANCE_APPROVED };
      store.insert(attendancePayItms, {
        relId: store.insert(attendances, day).attendanceId,
        payItmId,
      });
    };
    // The order matters: the first attendance lets the save create the line, and only then is
    // there a line whose amount can be set to 420. The returned function adds a second attendance
    // later, when the form is already open.
    attend();
    mei.do('payroll/saveDefaultPayroll', { payroll: { payrollId } });
    const { payrollPayItmId } = store.first(payrollLines, { payrollId, payItmId })!;
    mei.do('payroll/updatePayrollPayItm', { payrollPayItm: { payrollPayItmId, mny: 420 } });
    return attend;
  }

  function addBonus(payrollId: number): void {
    const { payItmId } = store.first(payItms, { name: 'Bonus' })!;
    mei.do('payroll/createOrUpdatePayrollPayItm', {
      payrollPayItm: { payrollId, payItmId, mny: 500 },
    });
  }

  // Each function prepares its payroll before the form opens and returns the change to make
  // afterwards. The totals start from 3600 + 150 = 3750. Typed meals make it 4170 at first, and
  // the expected 3750 no longer holds the 420; a bonus adds 500, a claim 40, and a raise to 4000
  // gives 4150.
  it.each<[string, string, string, (payrollId: number) => () => void]>([
    ['an attendance', '4,170.00', '3,750.00', typeMeals],
    ['a line of a colleague', '3,750.00', '4,250.00', (id) => () => addBonus(id)],
    [
      'a claim',
      '3,750.00',
      '3,790.00',
      (id) => () => {
        const { bizDate: crtDate } = store.get(payrolls, id)!;
        store.insert(claims, { staffId, crtDate, mnyClaim: 40, stat: StatusParam.COMMON_ACTIVE });
      },
    ],
    [
      'a raise',
      '3,750.00',
      '4,150.00',
      (id) => {
        const { RS_YES, RS_NO } = SystemParam;
        const setJob = (job: object) => store.update(staffJobs, { userId: staffId }, job);
        setJob({ attendance: RS_YES, schedule: RS_YES });
        // Puts back the salary as well as both flags, whatever the outcome, since other tests
        // expect 3600 for the same staff member.
        onTestFinished(() => void setJob({ attendance: RS_NO, schedule: RS_NO, salary: 3600 }));
        mei.do('payroll/saveDefaultPayroll', { payroll: { payrollId: id } });
        return () => setJob({ salary: 4000 });
      },
    ],
  ])('is shown first if it has changed by %s', async (_, before, after, begin) => {
    const payrollId = newPayroll();
    const change = begin(payrollId);
    const opened = await open(PayrollCreate, { as: 'mei', params: { payrollId } });
    const { screen, dialogs, navigation, text, waitForReplies } = opened;
    expect(text()).toContain(`Total ${before}`);
    // Made only after the old total was seen on the screen, so the form cannot know of it when it
    // saves.
    change();
    await screen.saveAndClose();
    await waitForReplies();
    expect(dialogs.alert).toHaveBeenCalledExactlyOnceWith(CHANGED);
    expect(navigation.close).not.toHaveBeenCalled();
    expect(text()).toContain(`Total ${after}`);
    // The new total has been shown by now, so the same action goes through without a second alert.
    await screen.saveAndClose();
    expect(navigation.close).toHaveBeenCalledOnce();
  });

  // In one case the save itself stays without an answer, in the other the reading of the lines
  // that follows it.
  it.each([
    ['its reply', 'unheard', /saveDefaultPayroll/],
    ['the lines after it', 'dead', /getPayrollPayItmList/],
  ] as const)('is shown also after a save that lost %s', async (_, fault, actions) => {
    const payrollId = newPayroll();
    const change = typeMeals(payrollId);
    const opened = await open(PayrollCreate, { as: 'mei', params: { payrollId } });
    const { screen, dialogs, navigation } = opened;
    change();
    const repair = await breakServer(fault, actions);
    // Three saves are needed. This one ends in a timeout, the second tells of the changed pay, and
    // the third closes. If the failed one counted as having shown the new pay, the second would
    // close the form without a word.
    await screen.saveAndClose();
    expect(dialogs.alertError).toHaveBeenLastCalledWith('Request timeout');
    repair();
    await screen.saveAndClose();
    expect(dialogs.alert).toHaveBeenCalledExactlyOnceWith(CHANGED);
    expect(navigation.close).not.toHaveBeenCalled();
    await screen.saveAndClose();
    expect(navigation.close).toHaveBeenCalledOnce();
  });

  it('is not asked about after a line that the user has just added', async () => {
    const payrollId = newPayroll();
    const opened = await open(PayrollCreate, { as: 'mei', params: { payrollId } });
    const { screen, dialogs, navigation, fixture } = opened;
    // Unlike the editor that closes without an answer, this one resolves to true, as after a line
    // the user has added. The pay differs here too, but by the user's own doing, so no alert may
    // appear.
    navigation.modal.mockImplementationOnce(() => {
      addBonus(payrollId);
      return Promise.resolve(true);
    });
    const page = fixture.nativeElement as HTMLElement;
    page.querySelector<HTMLElement>('payroll-lines ion-button')!.click();
    await afterTap();
    await screen.saveAndClose();
    expect(dialogs.alert).not.toHaveBeenCalled();
    expect(navigation.close).toHaveBeenCalledOnce();
  });

  it('is shown first if "Save" was tapped before that of another month had come', async () => {
    const payrollId = newPayroll();
    const opened = await open(PayrollCreate, { as: 'mei', params: { payrollId } });
    const { screen, dialogs, navigation } = opened;
    const payroll = screen.record!;
    payroll.bizDate = freeMonth();
    // The claim lies in the month just chosen, so the pay of that month differs from the one on
    // the screen.
    const [crtDate, stat] = [`${payroll.bizDate}-05`, StatusParam.COMMON_ACTIVE];
    store.insert(claims, { staffId, crtDate, mnyClaim: 40, stat });
    let saved: Promise<void> | undefined;
    // Runs when the reply to the calculation arrives but before the form gets it, which is the
    // moment to test. The reply is passed on unchanged, and the promise of the save is kept so
    // that it can be awaited below.
    changeNextReply('payroll/saveDefaultPayroll', (reply) => {
      saved = screen.saveAndClose();
      return reply;
    });
    await screen.changePayrollDate(payroll);
    await saved;
    expect(dialogs.alert).toHaveBeenCalledExactlyOnceWith(CHANGED);
    expect(navigation.close).not.toHaveBeenCalled();
  });
});

/** The forms whose amounts the server works out, each with a pay that is typed there. */
const editors = [
  {
    name: 'PayrollCreate' as const,
    label: 'Basic Salary',
    // Writes a new record on each call, so the tests that share these editors do not share
    // records.
    begin() {
      const payrollId = newPayroll();
      return {
        params: { payrollId },
        // A function and not a value, because the tests compare the row before and after a save.
        stored: () => store.get(payrolls, payrollId)!,
        // Sends just the id and the given fields, as a save from elsewhere would while the form is
        // open.
        colleague: (payroll: object) =>
          mei.do('payroll/saveDefaultPayroll', { payroll: { payrollId, ...payroll } }),
      };
    },
    payOf: ({ mnyBase }: Partial<Payroll>) => mnyBase,
  },
  {
    name: 'FundCreate' as const,
    label: 'Ordinary Wages',
    begin() {
      const fundId = writeFund(mei, { staffId: arun.user, bizDate: `${freeMonth()}-01` });
      return {
        params: { fundId },
        stored: () => store.get(funds, fundId)!,
        colleague: (fund: object) => mei.do('fund/saveDefaultFund', { fund: { fundId, ...fund } }),
      };
    },
    // Lets the shared tests read the typed pay without knowing which field of the record holds it.
    payOf: ({ mnyOrd }: Partial<Fund>) => mnyOrd,
  },
];

it.each(editors)(
  '$name keeps the pay that was just typed only if the user stays',
  async ({ name, label, begin, payOf }) => {
    const { params, stored, colleague } = begin();
    const opened = await openNamed(name, { as: 'mei', params });
    const { screen, dialogs, navigation } = opened;
    // Saved after the form was opened, so the form holds an older remark. Storing the typed pay
    // must not put that one back.
    colleague({ rmk: 'By a colleague' });
    const type = () => fillForm(opened, (one) => one === label);
    // Only the first question is answered with no, so the user stays once; the second attempt to
    // go back closes the form.
    dialogs.confirm.mockResolvedValueOnce(false);
    await type();
    await screen.back();
    // The pay is stored some time after back() has returned, hence the repeated check.
    await vi.waitFor(() => expect(payOf(stored())).toBe(1));
    expect(stored().rmk).toBe('By a colleague');
    await type();
    await screen.back();
    expect(navigation.close).toHaveBeenCalledOnce();
    await afterTap();
    await opened.waitForReplies();
    // Still the 1 from the first round: what was typed before leaving must not be stored, even
    // after all replies have come.
    expect(payOf(stored())).toBe(1);
  },
);

it.each(editors)(
  '$name stores a correction last, though the pay before it is still on its way',
  async ({ name, label, begin, payOf }) => {
    const { params, stored } = begin();
    const opened = await openNamed(name, { as: 'mei', params });
    const type = () => fillForm(opened, (one) => one === label);
    // Matches the save action of either form and holds it up until release is called.
    const release = await breakServer('late', /saveDefault/);
    await type();
    await afterTap();
    await opened.waitForReplies();
    await type();
    // Not awaited here, because the earlier save is still held up and is let go only below;
    // waiting at this point could block the test.
    const saved = opened.screen.saveAndClose();
    await opened.waitForReplies();
    release();
    await saved;
    await opened.waitForReplies();
    // The fields are filled with a new value each time, 1 and then 2, so a 2 shows that the
    // correction was stored after the first pay.
    expect(payOf(stored())).toBe(2);
  },
);

it.each(editors)(
  '$name keeps the chosen staff member, though pay for the former one is still on its way',
  async ({ name, label, begin }) => {
    const { params, stored } = begin();
    const opened = await openNamed(name, { as: 'mei', params });
    const release = await breakServer('late', /saveDefault/);
    await fillForm(opened, (one) => one === label);
    await afterTap();
    await opened.waitForReplies();
    // Chosen while the calculation for the former staff member is still held up. If that one were
    // stored after the change, it would bring the former id back.
    pick(opened, wei);
    (opened.fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('form-pick')!.click();
    await opened.waitForReplies();
    release();
    await opened.waitForReplies();
    await afterTap();
    await opened.waitForReplies();
    expect(stored().staffId).toBe(wei.user);
  },
);

it('shows the total of the month that was typed last, though others are still on their way', async () => {
  const { payrollId } = mei.do('payroll/createDefaultPayroll', {}) as Payroll;
  store.update(payrolls, payrollId, { bizDate: `${monthEnd(today(), 1).slice(0, 7)}-01` });
  const opened = await open(PayrollCreate, { as: 'mei', params: { payrollId } });
  // Answers the day that belongs to the month now in the form, since the test does not choose the
  // month itself.
  const typeMonth = async () => {
    await fillForm(opened, (label) => label === 'Payroll Date');
    return `${opened.screen.record!.bizDate}-01`;
  };
  const release = await breakServer('late', /saveDefault/);
  pick(opened, priya);
  (opened.fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('form-pick')!.click();
  await opened.waitForReplies();

  // Only the first of the two months has a higher allowance.
  const month = await typeMonth();
  const allowance = store.first(staffPayItms, { staffId: priya.user })!;
  // Starts and ends on the same day, the first of the first typed month, so it counts for that
  // month and not for the second.
  const extra = { ...allowance, mny: 40, startDate: month, endDate: month };
  // The copied id is cleared, so that the store gives the new row one of its own and the original
  // allowance stays.
  const { staffPayItmId } = store.insert(staffPayItms, { ...extra, staffPayItmId: undefined });
  onTestFinished(() => void store.delete(staffPayItms, staffPayItmId));
  const bizDate = await typeMonth();
  release();
  // The stored month shows when the last calculation has arrived; amounts checked earlier could be
  // those of another month.
  await vi.waitFor(() => expect(store.get(payrolls, payrollId)!.bizDate).toContain(bizDate));
  await opened.waitForReplies();
  // The extra 40 would make it 2830, so 2790 proves that the amounts belong to the second month.
  expect(store.get(payrolls, payrollId)!.mnyPayroll).toBe(2790);
  expect(opened.text()).toContain('Total 2,790.00');
});

it("shows a fund's shares as the server works them out", async () => {
  const { fundId } = mei.do('fund/createDefaultFund', {}) as Fund;
  const opened = await open(FundCreate, { as: 'mei', params: { fundId } });
  const { screen, dialogs, text, waitForReplies } = opened;
  // Object.assign returns its target, so fund is the screen's own record and later shows what the
  // form has merged into it.
  const fund = Object.assign(screen.record!, { bizDate: freeMonth(), mnyOrd: 1000 });
  // The draft has no staff member yet, so the calculation must end in a message instead of
  // amounts.
  await screen.calculateCurrFund();
  expect(dialogs.alertError).toHaveBeenCalledWith('Please select a staff member');

  pick(opened, arun);
  await screen.gotoSelectStaff(fund);
  await waitForReplies();
  // On wages of 1000 the shares are 200 and 170, which add up to the total of 370 in the text.
  expect(fund).toMatchObject({ mnyEmployee: 200, mnyEmployer: 170 });
  expect(text()).toContain('Total 370.00');
});

it('lists the funds by day, and shows one to its approver', async () => {
  const month = freeMonth();
  const fundId = writeFund(mei, { staffId: mei.user, bizDate: `${month}-01`, mnyOrd: 2000 });
  const list = await open(FundMgt, { as: 'wei' });
  // The list shows the day first: 2025-03 becomes 01-03-2025.
  const day = `01-${month.slice(5)}-${month.slice(0, 4)}`;
  // The amount is the sum of both shares, 400 and 340, which the detail screen then shows one by
  // one.
  expect(list.text()).toContain(`${day} Mei Tan 740.00 Pending Audit`);
  const { text } = await open(FundDetail, { as: 'wei', params: { fundId } });
  expect(text()).toMatch(/Employee 400.00 Paid By Employer 340.00.*Approve Reject Assign/);
});

it("filters by the staff of the payroll's own picker", async () => {
  const { fixture, navigation } = await openNamed('PayrollFilter', { as: 'mei' });
  (fixture.nativeElement as HTMLElement).querySelector<HTMLElement>('form-pick')!.click();
  // The name differs from StaffSelector, which the fund form opens, so the two pickers cannot be
  // mixed up unnoticed.
  expect(navigation.modal).toHaveBeenCalledWith('StaffSelectorForPayroll');
});

it.each(editors)(
  '$name stores no pay for another staff member than the one on the screen',
  async ({ name, label, begin, payOf }) => {
    const { params, stored, colleague } = begin();
    const opened = await openNamed(name, { as: 'mei', params });
    colleague({ staffId: wei.user });
    // Read after the colleague's change, so it is the pay that belongs to the new staff member.
    const former = payOf(stored());
    await fillForm(opened, (one) => one === label);
    await opened.screen.saveAndClose();
    expect(opened.dialogs.alertError).toHaveBeenCalledWith('This has been changed in the meantime');
    expect(opened.navigation.close).not.toHaveBeenCalled();
    // Checks both together: the refused save has neither given the record back to the former staff
    // member nor stored the pay typed for them.
    expect([stored().staffId, payOf(stored())]).toEqual([wei.user, former]);
  },
);
