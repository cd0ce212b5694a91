/*
 * Drives the journal screens the way a user would, from the list through the form and line editor
 * to the detail page, against a demo server whose tables the tests can read and change directly.
 * Parameters that one screen pushes are used to open the next, so what the screens hand each other
 * is tested as well. Some tests make the server refuse a call, to check that neither stored nor
 * typed data is lost.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Certificate } from '@app/fms/entity/certificate';
import { Account } from '@server/areas/ledger/account';
import { credit, debit, findAccount } from '@server/areas/ledger/book';
import { writeJournal } from '@server/areas/ledger/demo';
import { journalLines, journals } from '@server/areas/ledger/tables';
import { breakServer, REFUSAL } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { JournalCreate } from './journal-create';
import { JournalDetail } from './journal-detail';
import { JournalEntityEdit } from './journal-entity-edit';
import { JournalMgt } from './journal-mgt';

/**
 * The store belongs to the same demo user the screens are opened as, so what a screen writes can
 * be looked up in it.
 */
const [mei] = demoUsers('mei');
const { store } = mei;
const as = 'mei';

/**
 * Stores a balanced journal, 1,200.50 debit on wages against 1,200.50 credit on the bank account,
 * and gives back its id. A head can set fields such as seq and crtDate.
 */
const storedJournal = (head = {}) =>
  writeJournal(mei, head, [debit(Account.WAGES, 1200.5), credit(Account.BANK, 1200.5)]);
/**
 * The second argument of the latest push holds the parameters. The cast to never lets them be
 * passed on for whichever screen is opened next.
 */
const lastParams = ({ push }: { push: ReturnType<typeof vi.fn> }) =>
  push.mock.lastCall![1] as never;

it('writes a journal line by line, and shows it', async () => {
  const list = await open(JournalMgt, { as });
  await list.screen.gotoCreateCertificate();
  const params = lastParams(list.navigation);

  // Two passes, a debit on wages and then a credit on the bank account, each of 1,500, leave the
  // journal balanced.
  for (const [account, isCredit] of [
    [Account.WAGES, false],
    [Account.BANK, true],
  ] as const) {
    const form = await open(JournalCreate, { as, params });
    // This submit must leave the form open: the journal has no lines in the first pass and a lone
    // debit in the second.
    await form.screen.submitAndClose();
    expect(form.navigation.close).not.toHaveBeenCalled();
    // No row is passed, so a new line is stored and its editor is pushed; the parameters of that
    // push open the editor below.
    await form.screen.lines()!.edit();
    const { screen, navigation } = await open(JournalEntityEdit, {
      as,
      params: lastParams(form.navigation),
    });
    screen.changeCredit(screen.record!, isCredit);
    // The account selector is replaced by a ready answer, whose id and name the editor copies to
    // the line.
    navigation.modal.mockResolvedValue(findAccount(store, account));
    await screen.gotoSelectChartOfAccount(screen.record!);
    const dataType = isCredit ? TypeParam.STMT_AK_CREDIT : TypeParam.STMT_AK_DEBIT;
    expect(navigation.modal).toHaveBeenCalledWith('ChartOfAccountSelector', { dataType });
    screen.record!.mny = 1500;
    await screen.saveAndClose();
  }

  // The form is opened afresh, now that both lines are stored.
  const { screen } = await open(JournalCreate, { as, params });
  const { journal, memo } = screen.record!;
  await screen.changeCertificateCurr(journal, 'USD');
  // The rate is filled in after the currency, so a rate set by the currency change can't replace
  // 1.3.
  Object.assign(journal, { crtDate: '2026-01-31', toCurrRate: 1.3, rmk: 'Wages & bonus' });
  // The angle brackets here and the ampersand above must reach the detail page exactly as typed.
  memo.rmk1 = 'Paid <abroad>';
  await screen.submitAndClose();

  const shown = (await open(JournalDetail, { as, params })).text();
  expect(shown).toContain('Date 2026-01-31 Currency USD Exchange Rate 1 USD = 1.3 SGD');
  expect(shown).toContain('Wages and benefits Debit: 1,500.00 Bank account Credit: 1,500.00');
  expect(shown).toContain('Credit 1,500.00 Debit 1,500.00');
  expect(shown).toContain('Wages & bonus Memo Paid <abroad>');
});

it('keeps the typed head on return from a line, and turns a refused currency back', async () => {
  const certificateId = storedJournal();
  const { screen, text, dialogs, waitForReplies } = await open(JournalCreate, {
    as,
    params: { certificateId },
  });
  const { journal } = screen.record!;
  journal.seq = 'MINE-1';
  const { stmtLogId } = store.first(journalLines, { owner: certificateId })!;
  // The debit is changed to 99 on the server while the form stays open, standing in for a visit to
  // the line editor. Entering the form again has to show the new total without reloading over the
  // typed MINE-1.
  mei.do('mny/updateCertificateJournalEntry', { stmtLog: { stmtLogId, mny: 99 } });
  screen.ionViewWillEnter();
  await waitForReplies();
  expect(text()).toContain('Credit 1,200.50 Debit 99.00');

  // Saving is refused only from here on, so the currency change is what fails. The journal must
  // return to SGD at rate 1 and still keep its typed number.
  await breakServer('refusing', /saveCertificate/);
  await screen.changeCertificateCurr(journal, 'USD');
  expect(dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
  expect(journal).toMatchObject({ seq: 'MINE-1', curr: 'SGD', toCurrRate: 1 });
});

it.each([true, false])('deletes on Cancel only what was made for the visit: %s', async (isNew) => {
  const certificateId = storedJournal();
  // A journal made for the visit is still in the creating status, so the isNew case puts the
  // stored one into it.
  if (isNew) store.update(journals, certificateId, { stat: StatusParam.COMMON_CREATING });
  const certificate = store.get(journals, certificateId)!;
  const { stmtLogId } = store.first(journalLines, { owner: certificateId })!;

  await (
    await open(JournalEntityEdit, { as, params: { certificate, stmtLogId, isNew } })
  ).screen.cancel();
  await (await open(JournalCreate, { as, params: { certificateId, isNew } })).screen.cancel();
  // With isNew the line's row is gone from its table, while the journal's row stays and carries
  // the deleted status. Without it both are left as they were.
  expect(!store.get(journalLines, stmtLogId)).toBe(isNew);
  expect(store.get(journals, certificateId)!.stat === StatusParam.COMMON_DELETE).toBe(isNew);
});

it('writes nothing over a line that failed to load', async () => {
  // With the load refused there is no line to edit, and a save that went through would put blank
  // values over the stored one.
  await breakServer('refusing', /getJournalEntryById/);
  const { screen, posted } = await open(JournalEntityEdit, {
    as,
    params: { certificate: new Certificate(), stmtLogId: 1 },
  });
  await screen.saveAndClose();
  expect(posted('mny/updateCertificateJournalEntry')).toEqual([]);
});

it('approves, rejects and deletes in the list of a range of days', async () => {
  storedJournal({ seq: 'OLD-1', crtDate: '2020-03-31' });
  const { screen, text, waitForReplies } = await open(JournalMgt, { as });
  // The journal is dated on the last day of the range, so this also checks that the end day counts
  // as inside.
  Object.assign(screen.query, { frDate: '2020-03-01', toDate: '2020-03-31' });
  await screen.load();
  const [row] = screen.rows!;
  // Runs the show tests afresh on the same row object, so it sees the status that the last action
  // put there.
  const offered = () => screen.options.filter(({ show }) => show!(row));
  const choose = async (option: string) => {
    await offered()
      .find(({ text }) => text === option)!
      .run(row);
    await waitForReplies();
  };
  expect(screen.rows).toHaveLength(1);

  await choose('Approve');
  expect(text()).toContain('31-03-2020 OLD-1 Approved');
  expect(offered().map(({ text }) => text)).toEqual(['Reject']);
  await choose('Reject');
  expect(text()).toContain('OLD-1 Rejected');
  await choose('Delete');
  expect(text()).toContain('No Data');
});
