/*
 * Declares how quotations, contracts and service orders behave as documents: who may read and
 * write them, when they can be edited, how they are summarised and printed, and what follows from
 * a change. Quotations and contracts share the rules of `common` and carry two statuses, `stat`
 * for the document and `statAudit` for its approval. Their `afterChange` hooks first store the new
 * total and then bring `stat` in line with the approval. A contract's hook also starts deliveries,
 * restores the approved state or frees the quotation, and a service order's hook passes its
 * progress on to the enquiry.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isRentalEditable, isRentalServiceEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { SERVICE_WRITERS } from '@app/oas/entity/rental-service';
import { homeCurr } from '@server/areas/company/profile';
import { Call } from '@server/channel/call';
import { holderIds } from '@server/channel/rights';
import { setDocumentState } from '@server/documents/changes';
import { documentKind } from '@server/documents/kind';
import { contractPaper, quotaPaper } from './agreement-paper';
import { keepApproved, restoreApproved } from './approved-contracts';
import { deliverProducts } from './deliveries';
import { requireOwnOrder } from './engineers';
import { updateEnquiry } from './enquiries';
import { sumRents } from './rents';
import { partsTotal } from './service-lines';
import { servicePaper } from './service-paper';
import {
  Agreement,
  Contract,
  contractLines,
  contracts,
  devices,
  Quota,
  quotaLines,
  rentalQuotas,
  ServiceOrder,
  serviceOrders,
} from './tables';

const { COMMON_CREATING, COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } =
  StatusParam;

/** A saved one has the same status as a submitted one. Only its approval has yet to begin. */
function isSubmitted({ stat, statAudit }: Agreement): boolean {
  // Compares by size, so it relies on the numeric order of the statuses: an approval that has yet
  // to begin must lie below `COMMON_CREATE`.
  return statAudit >= COMMON_CREATE && !isWithdrawn(stat);
}

function isWithdrawn(stat?: number): boolean {
  return stat === COMMON_UNACTIVE || stat === COMMON_DELETE;
}

/** What quotations and contracts declare alike, given the type of their approval step. */
function common(type: number) {
  return {
    isEditable: ({ stat }: Agreement) => isRentalEditable(stat),
    isSubmitted,
    reopened: { statAudit: COMMON_CREATING },
    statusKind: 'rentalQuota' as const,
    approval: {
      type,
      column: 'statAudit' as const,
      // The approver is the auditor named in the document itself, not everyone who holds some
      // right.
      approverOf: ({ auditor }: Agreement) => auditor,
    },
    summary: ({ custRef, toId, toName, stat, curr, mnyTotal }: Agreement) => ({
      ref: custRef,
      entId: toId,
      entName: toName,
      custStat1: stat,
      curr,
      mny1: mnyTotal,
    }),
  };
}

/**
 * Kept in a constant because `quotaKind` extends the `approval` part. A spread replaces nested
 * objects whole, so type, column and approver have to be spread in again next to `lastDay`.
 */
const quotaRules = common(Type.AUDITREL_T_RENTAL_QUOTA);

export const quotaKind = documentKind<Quota>({
  ...quotaRules,
  approval: { ...quotaRules.approval, lastDay: ({ expireDate }) => expireDate },
  table: rentalQuotas,
  prefix: 'RQ-',
  writers: [Func.RENTAL_QUOTA_EDIT],
  readers: [Func.RENTAL_QUOTA],
  notice: Type.ACTIVITY_T_RENTAL_QUOTA,
  bookmark: Type.FAVORITE_T_RENTAL_QUOTA,
  memo: Type.RMK_T_RENTAL_QUOTA,
  album: Type.ALBUM_T_RENTAL_QUOTA_ATTACHMENT,
  addresses: [Type.TRANSFADDR_T_RENTAL_QUOTA_CONTACT],
  papers: [{ type: Type.REPORT_T_RENTAL_QUOTA, compose: quotaPaper }],
  // Recalculates the total from the stored lines on each change, so `mnyTotal` needn't be
  // maintained where lines are edited.
  afterChange: (call, quota) => {
    const { rentalQuotaId } = quota;
    const { total } = sumRents(call, call.store.find(quotaLines, { rentalQuotaId }));
    call.store.update(rentalQuotas, rentalQuotaId, { mnyTotal: total });
    confirmQuota(call, quota);
  },
});

export const contractKind = documentKind<Contract>({
  ...common(Type.AUDITREL_T_RENTAL_CONTRACT),
  table: contracts,
  prefix: 'CT-',
  writers: [Func.RENTAL_CONTRACT_EDIT],
  readers: [Func.RENTAL_CONTRACT],
  notice: Type.ACTIVITY_T_RENTAL_CONTRACT,
  bookmark: Type.FAVORITE_T_RENTAL_CONTRACT,
  memo: Type.RMK_T_RENTAL_CONTRACT,
  album: Type.ALBUM_T_RENTAL_CONTRACT_ATTACHMENT,
  addresses: [Type.TRANSFADDR_T_RENTAL_CONTRACT_CONTACT],
  lines: [{ table: devices, addresses: [Type.TRANSFADDR_T_RENTAL_CONTRACT_INSTALL_CONTACT] }],
  papers: [{ type: Type.REPORT_T_RENTAL_CONTRACT, compose: contractPaper }],
  // Runs before the edit, while the contract still has its former state, and is the counterpart of
  // `restoreApproved` below.
  beforeEdit: ({ store }, contract) => keepApproved(store, contract),
  afterChange: (call, contract, before) => {
    const { rentalContractId } = contract;
    // Only lines without a parent count towards the total; the products below them are left out.
    const machines = call.store.find(contractLines, {
      rentalContractId,
      rentalContractItmIdParId: 0,
    });
    call.store.update(contracts, rentalContractId, { mnyTotal: sumRents(call, machines).total });
    confirmContract(call, contract);
    // Acts only on the step into approval. Without the comparison with `before`, each later change
    // of an approved contract would call for its deliveries again.
    if (contract.statAudit === COMMON_ACTIVE && before?.statAudit !== COMMON_ACTIVE) {
      deliverProducts(call, contract);
    }
    // Again only on the step itself: a change whose approval has just been turned down gives way
    // to the approved state.
    if (contract.statAudit === COMMON_UNACTIVE && before?.statAudit !== COMMON_UNACTIVE) {
      restoreApproved(call.store, contract);
    }
    // Cancelling and deleting both count as withdrawn, so deleting a contract that is already
    // cancelled doesn't touch the quotation a second time.
    if (isWithdrawn(contract.stat) && !isWithdrawn(before?.stat)) {
      // The quotation can become a contract again.
      setDocumentState(call, rentalQuotas, contract.rentalQuotaId, { stat: COMMON_ACTIVE });
    }
  },
});

/** A quotation is confirmed while it is approved; a change opens it again. */
function confirmQuota({ store }: Call, { rentalQuotaId, stat, statAudit }: Quota): void {
  // Leaves all other statuses alone, so a draft or a withdrawn quotation isn't revived by its
  // approval status.
  if (stat !== COMMON_CREATE && stat !== COMMON_ACTIVE) return;
  const isApproved = statAudit === COMMON_ACTIVE;
  store.update(rentalQuotas, rentalQuotaId, { stat: isApproved ? COMMON_ACTIVE : COMMON_CREATE });
}

/** A contract stays in force while a later change waits: its machines are at the customer's. */
function confirmContract({ store }: Call, { rentalContractId, stat, statAudit }: Contract): void {
  // Goes one way only. When `statAudit` falls back because of a change, the function returns early
  // and `stat` stays `RENTALCONTRACT_ACTIVCE`.
  if (stat !== COMMON_CREATE || statAudit !== COMMON_ACTIVE) return;
  store.update(contracts, rentalContractId, { stat: StatusParam.RENTALCONTRACT_ACTIVCE });
}

/**
 * The statuses in which a service order doesn't count as submitted. A status that is added
 * elsewhere counts as submitted unless it is listed here too.
 */
const UNSUBMITTED: number[] = [
  StatusParam.COMMON_CREATING,
  StatusParam.RENTALSERVICE_CANCEL,
  StatusParam.COMMON_DELETE,
];

export const serviceKind = documentKind({
  table: serviceOrders,
  prefix: 'SV-',
  writers: SERVICE_WRITERS,
  readers: [Func.RENTAL_SERVICE],
  isEditable: ({ stat }) => isRentalServiceEditable(stat),
  isSubmitted: ({ stat }) => !UNSUBMITTED.includes(stat),
  notice: Type.ACTIVITY_T_RENTAL_SERVICE,
  statusKind: 'rentalService',
  bookmark: Type.FAVORITE_T_RENTAL_SERVICE,
  // Currency and amount are worked out when the summary is made: the home currency, and the total
  // of the order's parts.
  summary: ({ rentalServiceId, custRef, toId, toName, stat }, store) => ({
    ref: custRef,
    entId: toId,
    entName: toName,
    custStat1: stat,
    curr: homeCurr(store),
    mny1: partsTotal(store, rentalServiceId),
  }),
  todoOf,
  waiting: { stat: StatusParam.RENTALSERVICE_SUBMITTED },
  memo: Type.RMK_T_RENTAL_SERVICE,
  album: Type.ALBUM_T_RENTAL_SERVICE_ATTACHMENT,
  addresses: [Type.TRANSFADDR_T_RENTAL_SERVICE_CONTACT],
  papers: [{ type: Type.REPORT_T_RENTAL_SERVICE, compose: servicePaper }],
  beforeEdit: requireOwnOrder,
  // `before` has to be passed on, since the enquiry is found by the status that the order had
  // until now.
  afterChange: ({ store }, order, before) => updateEnquiry(store, order, before),
});

/**
 * Names the users who have to act next. An assigned order waits for its engineer, a rejected one
 * goes back to whoever assigned it, and a submitted one waits for all who may complete it. In
 * other statuses nobody has anything to do.
 */
function todoOf(call: Call, { stat, engineer, assigner }: ServiceOrder): number[] {
  switch (stat) {
    case StatusParam.RENTALSERVICE_ASSIGNING:
    case StatusParam.RENTALSERVICE_ASSIGNED:
      return [engineer];
    case StatusParam.RENTALSERVICE_REJECTED:
      return [assigner];
    case StatusParam.RENTALSERVICE_SUBMITTED:
      return holderIds(call, Func.RENTAL_SERVICE_DONE);
    default:
      return [];
  }
}
