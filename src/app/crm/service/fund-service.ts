/*
 * Sends the requests for fund contributions, from creation by payroll or by hand to the decision
 * on them. There are two ways to save: saveFund sends the descriptive fields and is read as an
 * outcome, while saveDefaultFund also sends the amounts and is read as a record. Approving and
 * rejecting share one helper and take an auditId, whereas the list actions send ids alone.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Fund } from '../entity/fund';
import { decisionFields } from '../util/decision-fields';

/**
 * Names what accompanies an approval or rejection. These amounts and employStat are missing from
 * saveFund's list, so a change to them goes out with a decision or with saveDefaultFund.
 */
const decision = decisionFields<Fund>('fund', [
  'fundId',
  'mnyOrd',
  'mnyAdd',
  'mnyLevy',
  'employStat',
]);

/** Contributions to the statutory fund. */
@Injectable({ providedIn: 'root' })
export class FundService extends ActionService {
  createFundByPayroll = (payrollId: Id) =>
    this.ask('fund/createFundByPayroll.action', asOutcome, { payrollId });
  /**
   * Takes no parameters and is read as a Fund, so the caller gets a record to work on, which
   * updateDefaultFundStaff and saveDefaultFund can then send back.
   */
  createDefaultFund = () => this.ask('fund/createDefaultFund.action', asRecord(Fund));

  /**
   * A truthy fundId selects the update: 12 updates, while 0, null or undefined creates. Both paths
   * use the outcome reader, so a new fund's id is not read from a record here.
   */
  saveFund = (fund: Fund) =>
    this.ask(
      fund.fundId ? 'fund/updateFund.action' : 'fund/createFund.action',
      asOutcome,
      fields('fund', fund, ['fundId', 'staffId', 'type', 'bizDate', 'curr', 'auditor', 'rmk']),
    );

  updateDefaultFundStaff = (fund: Fund) =>
    this.ask(
      'fund/updateDefaultFundStaff.action',
      asOutcome,
      fields('fund', fund, ['fundId', 'staffId']),
    );

  /** Answers the record with its shares worked out anew. */
  saveDefaultFund = (fund: Fund) =>
    this.ask(
      'fund/saveDefaultFund.action',
      asRecord(Fund),
      fields('fund', fund, [
        'fundId',
        'staffId',
        'type',
        'bizDate',
        'curr',
        'auditor',
        'mnyOrd',
        'mnyAdd',
        'mnyLevy',
        'employStat',
        'account',
        'mnyEmployee',
        'mnyEmployer',
        'rmk',
      ]),
    );

  getFundById = (fundId: Id) => this.ask('fund/getFundById.action', asRecord(Fund), { fundId });

  /**
   * Sends fundId and staffId only, taken from the argument as it stands with no defaults filled
   * in.
   */
  getFundByAttr = (fund: Partial<Fund>) =>
    this.ask(
      'fund/getFundByAttr.action',
      asRecord(Fund),
      fields('fund', fund, ['fundId', 'staffId']),
    );

  getFundList = (fund: Partial<Fund>) =>
    this.ask(
      'fund/getFundList.action',
      asList(Fund),
      fields('fund', fund, ['fundId', 'staffId', ...PERIOD_AND_PAGING]),
    );

  /**
   * The caller should pass the fund with its current amounts, since they are sent along with the
   * decision and not just the id.
   */
  approveFund = (fund: Fund, auditId: Id) =>
    this.ask('fund/approveFund.action', asMessage, decision(fund, auditId));
  rejectFund = (fund: Fund, auditId: Id) =>
    this.ask('fund/rejectFund.action', asMessage, decision(fund, auditId));
  deleteFundListByStat = (fundIdList: Ids) =>
    this.ask('fund/deleteFundListByStat.action', asMessage, { fundIdList });
  enableFundList = (fundIdList: Ids) =>
    this.ask('fund/enableFundList.action', asMessage, { fundIdList });
  disableFundList = (fundIdList: Ids) =>
    this.ask('fund/disableFundList.action', asMessage, { fundIdList });
}
