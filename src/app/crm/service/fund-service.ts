import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Fund } from '../entity/fund';

/** Contributions to the statutory fund. */
@Injectable({ providedIn: 'root' })
export class FundService {
  private readonly _requestService = inject(RequestService);

  createFundByPayroll(payrollId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'fund/createFundByPayroll.action',
      params: { payrollId },
      read: asOutcome,
    });
  }

  createDefaultFund(): Reply<Fund> {
    return this._requestService.requestByPostWithToken({
      url: 'fund/createDefaultFund.action',
      read: asRecord(Fund),
    });
  }

  saveFund(fund: Fund): Reply {
    return this._requestService.requestByPostWithToken({
      url: fund.fundId ? 'fund/updateFund.action' : 'fund/createFund.action',
      params: fields('fund', fund, [
        'fundId',
        'staffId',
        'type',
        'bizDate',
        'curr',
        'auditor',
        'rmk',
      ]),
      read: asOutcome,
    });
  }

  updateDefaultFundStaff(fund: Fund): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'fund/updateDefaultFundStaff.action',
      params: fields('fund', fund, ['fundId', 'staffId']),
      read: asOutcome,
    });
  }

  /** Answers the record with its shares worked out anew. */
  saveDefaultFund(fund: Fund): Reply<Fund> {
    return this._requestService.requestByPostWithToken({
      url: 'fund/saveDefaultFund.action',
      params: fields('fund', fund, [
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
      read: asRecord(Fund),
    });
  }

  getFundById(fundId: Id): Reply<Fund> {
    return this._requestService.requestByPostWithToken({
      url: 'fund/getFundById.action',
      params: { fundId },
      read: asRecord(Fund),
    });
  }

  getFundByAttr(fund: Partial<Fund>): Reply<Fund> {
    return this._requestService.requestByPostWithToken({
      url: 'fund/getFundByAttr.action',
      params: fields('fund', fund, ['fundId', 'staffId']),
      read: asRecord(Fund),
    });
  }

  getFundList(fund: Partial<Fund>): Reply<Fund[]> {
    return this._requestService.requestByPostWithToken({
      url: 'fund/getFundList.action',
      params: fields('fund', fund, ['fundId', 'staffId', ...PERIOD_AND_PAGING]),
      read: asList(Fund),
    });
  }

  approveFund(fund: Fund): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'fund/approveFund.action',
      params: decisionFields(fund),
      read: asMessage,
    });
  }

  rejectFund(fund: Fund): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'fund/rejectFund.action',
      params: decisionFields(fund),
      read: asMessage,
    });
  }

  deleteFundListByStat(fundIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'fund/deleteFundListByStat.action',
      params: { fundIdList },
      read: asMessage,
    });
  }

  enableFundList(fundIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'fund/enableFundList.action',
      params: { fundIdList },
      read: asMessage,
    });
  }

  disableFundList(fundIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'fund/disableFundList.action',
      params: { fundIdList },
      read: asMessage,
    });
  }
}

/** The record's `rmk` is the approver's remark here. */
function decisionFields(fund: Fund): Params {
  return {
    ...fields('fund', fund, ['fundId', 'mnyOrd', 'mnyAdd', 'mnyLevy', 'employStat']),
    'rmk.rmk1': fund.rmk,
  };
}
