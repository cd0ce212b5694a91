import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Claim } from '../entity/claim';

function decisionFields(claim: Claim): Params {
  return { ...fields('claim', claim, ['claimId', 'mnyClaim']), 'rmk.rmk1': claim.rmk };
}

/** The staff's expense claims, with their verification and approval. */
@Injectable({ providedIn: 'root' })
export class ClaimService {
  private readonly _requestService = inject(RequestService);

  /** A new one is answered as it was stored. */
  saveClaim(claim: Claim): Reply<Claim | true> {
    return this._requestService.requestByPostWithToken<Claim | true>({
      url: claim.claimId ? 'claim/updateClaim.action' : 'claim/createClaim.action',
      params: fields('claim', claim, [
        'claimId',
        'staffId',
        'type',
        'title',
        'crtDate',
        'mny',
        'curr',
        'auditor',
        'rmk',
      ]),
      read: claim.claimId ? asOutcome : asRecord(Claim),
    });
  }

  getClaimById(claimId: Id): Reply<Claim> {
    return this._requestService.requestByPostWithToken({
      url: 'claim/getClaimById.action',
      params: { claimId },
      read: asRecord(Claim),
    });
  }

  getClaimByAttr(claim: Partial<Claim>): Reply<Claim> {
    return this._requestService.requestByPostWithToken({
      url: 'claim/getClaimByAttr.action',
      params: fields('claim', { ...new Claim(), ...claim }, ['claimId', 'staffId']),
      read: asRecord(Claim),
    });
  }

  getClaimList(query: Claim): Reply<Claim[]> {
    return this._requestService.requestByPostWithToken({
      url: 'claim/getClaimList.action',
      params: fields('claim', query, ['claimId', 'staffId', ...PERIOD_AND_PAGING]),
      read: asList(Claim),
    });
  }

  verifyClaimList(claimIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/verifyClaimList.action',
      params: { claimIdList },
      read: asMessage,
    });
  }

  unverifyClaimList(claimIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/unverifyClaimList.action',
      params: { claimIdList },
      read: asMessage,
    });
  }

  enableClaimList(claimIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/enableClaimList.action',
      params: { claimIdList },
      read: asMessage,
    });
  }

  disableClaimList(claimIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/disableClaimList.action',
      params: { claimIdList },
      read: asMessage,
    });
  }

  paidClaimList(claimIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/paidClaimList.action',
      params: { claimIdList },
      read: asMessage,
    });
  }

  notPaidClaimList(claimIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/notPaidClaimList.action',
      params: { claimIdList },
      read: asMessage,
    });
  }

  deleteClaimListByStat(claimIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/deleteClaimListByStat.action',
      params: { claimIdList },
      read: asMessage,
    });
  }

  unverifyClaim(claim: Claim): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/unverifyClaim.action',
      params: decisionFields(claim),
      read: asMessage,
    });
  }

  verifyClaim(claim: Claim): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/verifyClaim.action',
      params: decisionFields(claim),
      read: asMessage,
    });
  }

  approveClaim(claim: Claim): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/approveClaim.action',
      params: decisionFields(claim),
      read: asMessage,
    });
  }

  rejectClaim(claim: Claim): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'claim/rejectClaim.action',
      params: decisionFields(claim),
      read: asMessage,
    });
  }
}
