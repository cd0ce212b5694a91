/*
 * Runs the lists, the form and the detail screen of other expenses and incomes against the demo
 * server. writeOther puts a record straight into the store, either as a saved draft or as a
 * submitted one, and the test then opens a screen on it. The results are read from three places:
 * the page's text, the posted requests and the stored status. The store matters most where a
 * screen leaves a record behind, such as a draft that is cancelled or submitted again.
 */
import { TestBed } from '@angular/core/testing';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { PhotoLibrary } from '@screens/shared/photo/photo-library';
import { members } from '@server/areas/partners/tables';
import { payments } from '@server/areas/payments/tables';
import { routeApprovals } from '@server/documents/steps';
import { writeOther } from '@server/testing/other-money';
import { addPartner } from '@server/testing/payments';
import { breakServer, REFUSAL } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { OtherExpenseMgt } from './other-expense-mgt';
import { OtherIncomeMgt } from './other-income-mgt';
import { OtherList } from './other-list';
import { OtherMnyTransCreate } from './other-mny-trans-create';
import { OtherMnyTransDetail } from './other-mny-trans-detail';

const { COMMON_CREATING, MNY_DELETE, MNY_FINISH } = StatusParam;
const [mei, wei] = demoUsers('mei', 'wei');
const { store, owner } = mei;

it.each([
  [OtherExpenseMgt, 'Rent'],
  [OtherIncomeMgt, 'Interest'],
])('lists only its own side, cancels, deletes and begins a draft: %o', async (list, type) => {
  const crtDate = '2020-02-02';
  const form = { mny: 1500, crtDate };
  // Both kinds get the same day and amount, so only the type of the pay item can tell whether a
  // list has mixed them up.
  writeOther(mei, 'doneOtherExpense', 'Rent', form);
  writeOther(mei, 'doneOtherIncome', 'Interest', form);
  const { screen, text, navigation, waitForReplies } = await open<OtherList>(list, { as: 'mei' });
  screen.query.toDate = crtDate;
  await screen.load();
  await waitForReplies();
  // A set ignores how many rows there are: one row of the other kind is enough to fail.
  expect(new Set(screen.rows!.map((row) => row.otherMnyTypeName))).toEqual(new Set([type]));
  expect(text()).toMatch(new RegExp(`02-02-2020 .* Mei Tan ${type} SGD 1,500.00 .*Fully paid`));

  const { mnyTransId } = screen.rows![0];
  // The row is taken afresh in each round, because the list refreshes after an action. Edit comes
  // before Cancel among the options, so finding Cancel first also shows that a submitted record
  // can't be edited.
  for (const expected of ['Cancel', 'Delete']) {
    const [row] = screen.rows!;
    const [option] = screen.options.filter(({ show }) => show!(row));
    expect(option.text).toBe(expected);
    await option.run(row);
  }
  // Deleting leaves the record in the store and only changes its status.
  expect(store.get(payments, mnyTransId!)?.stat).toBe(MNY_DELETE);

  // The new draft is the payment with the highest id, and the form must be told that it was made
  // for this visit.
  await screen.gotoCreate();
  expect(navigation.push).toHaveBeenCalledWith('OtherMnyTransCreate', {
    mnyTransId: store.first(payments, {}, 'mnyTransId DESC')?.mnyTransId,
    isNew: true,
  });
});

describe('the form', () => {
  it('submits an income with its stored type, from the customer who is picked', async () => {
    const { mnyTransId } = writeOther(mei, 'saveOtherIncome', 'Commission', { mny: 70 });
    const entId = addPartner(mei);
    const opened = await open(OtherMnyTransCreate, { as: 'mei', params: { mnyTransId } });
    const { screen, text, navigation, posted } = opened;
    expect(text()).toContain('Other Income');
    expect(text()).not.toContain('Utilities');

    // The customer selector is replaced by a ready answer: the stored member, from which the form
    // takes the id and the full name.
    navigation.modal.mockResolvedValue(store.first(members, { entId }));
    await screen.gotoSelectCustomer(screen.record!.other);
    await screen.submitAndClose();
    // The request names the company as payer and the customer as payee, although this is an
    // income.
    expect(posted('mny/doneOtherIncomeAllData')[0]).toMatchObject({
      'mnyTrans.frId': String(owner),
      'mnyTrans.toId': String(entId),
      'mnyTrans.text2': 'Office',
      'mnyTransDet.invId': String(
        screen.record!.payItms.find((one) => one.name === 'Commission')?.payItmId,
      ),
    });
    // In the store the customer is the payer, so the server has turned the two around.
    expect(store.get(payments, mnyTransId)).toMatchObject({ frId: entId, stat: MNY_FINISH });
  });

  // The two cases differ only in isNew. The same saved draft ends up deleted when it is true and
  // stays a draft when it is false.
  it.each([
    [true, MNY_DELETE],
    [false, COMMON_CREATING],
  ])('deletes on "Cancel" only a draft made for this visit: %s', async (isNew, stat) => {
    const { mnyTransId } = writeOther(mei, 'saveOtherExpense', 'Rent', {});
    const params = { mnyTransId, isNew };
    const { screen, navigation } = await open(OtherMnyTransCreate, { as: 'mei', params });
    await screen.cancel();
    expect(navigation.close).toHaveBeenCalled();
    expect(store.get(payments, mnyTransId)?.stat).toBe(stat);
  });

  it.each([
    ['doneOtherExpense', 'Rent', TypeParam.AUDITREL_T_OTHER_EXPENSE],
    ['doneOtherIncome', 'Interest', TypeParam.AUDITREL_T_OTHER_INCOME],
  ] as const)(
    'submits again on leaving what a photo has made a draft: %s',
    async (done, item, type) => {
      mei.setApprover(type, wei);
      const { mnyTransId } = writeOther(mei, done, item, { mny: 70 });
      // Reads the store on each call, so that the same function serves before, during and after
      // the visit.
      const stats = () => {
        const { stat, statAudit } = store.get(payments, mnyTransId)!;
        return [stat, statAudit];
      };
      // Taken before the form opens, as the state that leaving the form has to bring back.
      const submitted = stats();
      const opened = await open(OtherMnyTransCreate, { as: 'mei', params: { mnyTransId } });
      const { dialogs, navigation } = opened;
      // Picks a prepared file instead of opening the photo library, and checks at once that the
      // upload has turned the submitted record into a draft without an approval status.
      const addPhoto = async ({ fixture, waitForReplies }: typeof opened) => {
        const photo = new File(['GIF89a'], 'photo.jpg');
        vi.spyOn(TestBed.inject(PhotoLibrary), 'pick').mockResolvedValue(photo);
        const page = fixture.nativeElement as HTMLElement;
        page.querySelector<HTMLElement>('document-album ion-button')!.click();
        await waitForReplies();
        expect(stats()).toEqual([COMMON_CREATING, 0]);
      };
      await addPhoto(opened);
      // What was typed and not saved isn't submitted.
      opened.screen.record!.other.mny = 99;
      await opened.screen.back();
      // The amount is still 70 and not the 99 typed above, which shows that the record was
      // submitted as stored.
      expect([...stats(), store.get(payments, mnyTransId)!.mny]).toEqual([...submitted, 70]);

      const next = await opened.openBeside();
      await addPhoto(next);
      // The server starts to refuse only now, so the upload before it still works. The name also
      // matches the longer action that the form posts, such as doneOtherExpenseAllData for
      // doneOtherExpense.
      await breakServer('refusing', new RegExp(done));
      await next.screen.back();
      expect(dialogs.alert).toHaveBeenCalledWith(REFUSAL, 'This is a draft now');
      // The count includes the first visit, so the second form has closed too, in spite of the
      // refusal.
      expect(navigation.close).toHaveBeenCalledTimes(2);
    },
  );

  it('saves nothing while its line has failed to load', async () => {
    const { mnyTransId } = writeOther(mei, 'saveOtherExpense', 'Rent', {});
    // This is the request for the record's lines, which PayItmReader needs to find the chosen pay
    // item.
    await breakServer('refusing', /getMnyTransDetList/);
    const { screen, posted } = await open(OtherMnyTransCreate, {
      as: 'mei',
      params: { mnyTransId },
    });
    // Saving without that line would send no pay item, so nothing may be posted at all.
    await screen.saveAndClose();
    expect(posted('mny/saveOtherExpenseAllData')).toEqual([]);
  });
});

it('shows an income with its payer, and its approval only to the approver', async () => {
  const type = TypeParam.AUDITREL_T_OTHER_INCOME;
  // Wei's incomes go to Mei for approval. The route is set before the record is written, so that
  // it applies when the record is submitted.
  routeApprovals(store, { type, frId: wei.user, toId: mei.user, owner });
  const form = { toId: addPartner(mei), mny: 1234.5 };
  const params = { mnyTransId: writeOther(wei, 'doneOtherIncome', 'Interest', form).mnyTransId };

  const { text } = await open(OtherMnyTransDetail, { as: 'mei', params });
  expect(text()).toContain(
    'Applicant Wei Jie Goh Customer Amber Works Department Office Expense Type Interest ' +
      'Budget 0.00 Apply Amount 1,234.50',
  );
  // The pattern is anchored at both ends: the title must come first, and the approver's three
  // buttons last.
  expect(text()).toMatch(/^Other Income .* Pending Audit .* Approve Reject Assign$/);
  // Wei, who applied, opens the same record and must not get the approver's buttons.
  expect((await open(OtherMnyTransDetail, { as: 'wei', params })).text()).not.toContain('Assign');
});
