/*
 * Tests the screen that assigns an approval step to another user, opened as `mei` with `wei` as
 * the candidate. One test covers who is offered, the other what happens when the server refuses.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { audits } from '@server/documents/tables';
import { breakServer, REFUSAL } from '@testing/faults';
import { demoUsers, open } from '@testing/open';
import { AssignAudit } from './assign-audit';

const [mei, wei] = demoUsers('mei', 'wei');

it('offers no user who has a part in the document', async () => {
  const offered = async (part: Partial<Audit>) => {
    const audit = { ...new Audit(), type: TypeParam.AUDITREL_T_PAYROLL, ...part };
    const { screen } = await open(AssignAudit, { as: 'mei', params: { audit } });
    return screen.rows!.map(({ userId }) => userId);
  };
  // Proves that `wei` is offered when he has no part; otherwise the checks below would also pass
  // if he were never listed.
  expect(await offered({})).toContain(wei.user);
  for (const part of ['asker', 'writer', 'staffId']) {
    expect(await offered({ [part]: wei.user }), part).not.toContain(wei.user);
  }
});

it('tells that an assignment was refused, and stays open', async () => {
  const audit = mei.store.first(audits, {
    type: TypeParam.AUDITREL_T_SALES,
    auditor: mei.user,
    stat: StatusParam.COMMON_CREATE,
  })!;
  const { screen, dialogs, navigation } = await open(AssignAudit, { as: 'mei', params: { audit } });
  // Broken only after the screen has opened, and only for `assignAudit`, so the list has a first
  // row to select.
  await breakServer('refusing', /assignAudit/);
  await screen.selectCurrStaff(screen.rows![0]);
  expect(dialogs.alertError).toHaveBeenCalledExactlyOnceWith(REFUSAL);
  expect(navigation.close).not.toHaveBeenCalled();
});
