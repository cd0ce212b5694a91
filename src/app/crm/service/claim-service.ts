/*
 * Turns calls about expense claims into requests: a method hands the inherited ask an action path,
 * a reader for the answer and the parameters to send. Whole claims pass through fields with a list
 * of the names to send, while actions on several claims send just claimIdList. The class holds no
 * claims itself, so changing one does not update a list that was fetched earlier. Decisions on a
 * single claim share one helper and carry an auditId as well.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Claim } from '../entity/claim';
import { decisionFields } from '../util/decision-fields';

/**
 * Built once when the module loads and shared by the four single-claim decisions. mnyClaim is not
 * in the list that saveClaim sends, so a change to it travels with a decision and not with a save.
 */
const decision = decisionFields<Claim>('claim', ['claimId', 'mnyClaim']);

/** The staff's expense claims, with their verification and approval. */
@Injectable({ providedIn: 'root' })
export class ClaimService extends ActionService {
  /** A new one is answered as it was stored. */
  saveClaim = (claim: Claim) =>
    this.ask<Claim | true>(
      claim.claimId ? 'claim/updateClaim.action' : 'claim/createClaim.action',
      claim.claimId ? asOutcome : asRecord(Claim),
      fields('claim', claim, [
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
    );

  getClaimById = (claimId: Id) =>
    this.ask('claim/getClaimById.action', asRecord(Claim), { claimId });

  /**
   * Spread order matters: new Claim() gives the defaults and the caller's values replace them,
   * even where a key is present but undefined. Only claimId and staffId are sent, so other
   * attributes do not narrow the search.
   */
  getClaimByAttr = (claim: Partial<Claim>) =>
    this.ask(
      'claim/getClaimByAttr.action',
      asRecord(Claim),
      fields('claim', { ...new Claim(), ...claim }, ['claimId', 'staffId']),
    );

  getClaimList = (query: Claim) =>
    this.ask(
      'claim/getClaimList.action',
      asList(Claim),
      fields('claim', query, ['claimId', 'staffId', ...PERIOD_AND_PAGING]),
    );

  /**
   * The list forms carry ids alone, with no amount and no auditId. Use verifyClaim or
   * unverifyClaim when those have to go along.
   */
  verifyClaimList = (claimIdList: Ids) =>
    this.ask('claim/verifyClaimList.action', asMessage, { claimIdList });
  unverifyClaimList = (claimIdList: Ids) =>
    this.ask('claim/unverifyClaimList.action', asMessage, { claimIdList });
  enableClaimList = (claimIdList: Ids) =>
    this.ask('claim/enableClaimList.action', asMessage, { claimIdList });
  disableClaimList = (claimIdList: Ids) =>
    this.ask('claim/disableClaimList.action', asMessage, { claimIdList });
  paidClaimList = (claimIdList: Ids) =>
    this.ask('claim/paidClaimList.action', asMessage, { claimIdList });
  notPaidClaimList = (claimIdList: Ids) =>
    this.ask('claim/notPaidClaimList.action', asMessage, { claimIdList });
  deleteClaimListByStat = (claimIdList: Ids) =>
    this.ask('claim/deleteClaimListByStat.action', asMessage, { claimIdList });
  unverifyClaim = (claim: Claim, auditId: Id) =>
    this.ask('claim/unverifyClaim.action', asMessage, decision(claim, auditId));
  verifyClaim = (claim: Claim, auditId: Id) =>
    this.ask('claim/verifyClaim.action', asMessage, decision(claim, auditId));
  approveClaim = (claim: Claim, auditId: Id) =>
    this.ask('claim/approveClaim.action', asMessage, decision(claim, auditId));
  rejectClaim = (claim: Claim, auditId: Id) =>
    this.ask('claim/rejectClaim.action', asMessage, decision(claim, auditId));
}
