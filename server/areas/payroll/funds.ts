/*
 * Lets editors draft and submit a staff member's monthly fund, and has it approved or rejected.
 * Both ways of saving go through saveFund, which fixes the name and month, refuses duplicates and
 * works out the shares from the settings of that moment. A later change of the rates therefore
 * reaches a fund only when it is saved again.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { isFundDeleteable } from '@app/core/entity/status-rules';
import { EMPLOYMENT_STATUSES } from '@app/crm/entity/fund';
import { staffJobs } from '@server/areas/staff/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { decideDocument } from '@server/documents/approval';
import { createDocument, submitDocument, setListedState } from '@server/documents/changes';
import { findPersonal, readPersonal } from '@server/documents/personal';
import { Store } from '@server/store/store';
import { FUND_EDITORS } from './kinds';
import { hasDuplicate, newDraft, SUBMITTED, withStaffAndMonth } from './monthly';
import { FundRow, funds, fundSettings } from './tables';

const { COMMON_CREATE, COMMON_DELETE } = StatusParam;

export const fundActions: Area = {
  ...signedIn({
    getFundById: (call) => readPersonal(call, funds, call.number('fundId')),
    approveFund: decideDocument(funds, 'approve'),
    rejectFund: decideDocument(funds, 'reject'),
  }),
  ...requireRight([FuncParam.FUNDMGT], {
    getFundList: (call) => ({ Fund: findPersonal(call, funds, { stat: SUBMITTED }) }),
  }),
  ...requireRight(FUND_EDITORS, {
    createDefaultFund: (call) =>
      createDocument(call, funds, { ...newDraft(call.store), employStat: 'E' }),
    // The status stays as it is, so a draft remains a draft and isn't yet checked for duplicates.
    updateDefaultFundStaff: (call) => saveFund(call, { staffId: call.record(funds).staffId ?? 0 }),
    saveDefaultFund: (call) => saveFund(call, { ...call.record(funds), stat: COMMON_CREATE }),
    deleteFundListByStat: setListedState(funds, isFundDeleteable, { stat: COMMON_DELETE }),
  }),
};

function saveFund(call: Call, changes: Partial<FundRow>): FundRow {
  const { store } = call;
  return submitDocument(call, funds, call.id(funds), (stored) => {
    // This has to come before the search for duplicates, which compares months in their stored
    // form.
    const fund = withStaffAndMonth(store, { ...stored, ...changes });
    if (hasDuplicate(store, funds, fund)) {
      refuse('This staff member already has a fund for this month');
    }
    if (!EMPLOYMENT_STATUSES.some(({ code }) => code === fund.employStat)) {
      refuse('Something that you selected does not exist');
    }
    const account = store.first(staffJobs, { userId: fund.staffId })?.fundAccount ?? '';
    // The account and shares are spread last, so they replace whatever the client posted for them.
    const revised = { ...fund, account, ...sharesOf(store, fund) };
    store.update(funds, fund.fundId, revised);
    return revised;
  });
}

/** The employer pays the levy on top of their share. */
function sharesOf(store: Store, { mnyOrd, mnyAdd, mnyLevy }: FundRow): Partial<FundRow> {
  const { employeeRate, employerRate, ceiling } = store.first(fundSettings, {})!;
  // The ceiling limits only mnyOrd: with a ceiling of 5,000, a mnyOrd of 6,000 and a mnyAdd of 400
  // give 5,400.
  const wages = Math.min(mnyOrd, ceiling) + mnyAdd;
  const mnyEmployee = cents((wages * employeeRate) / 100);
  // The rates are percentages: wages of 5,000 at a rate of 12 with a levy of 10 give 610.
  const mnyEmployer = cents((wages * employerRate) / 100 + mnyLevy);
  return { mnyEmployee, mnyEmployer, mnyTot: cents(mnyEmployee + mnyEmployer) };
}
