/*
 * Serves the actions on the heads of rental contracts, each wrapped in the rights that it needs.
 * Reading, saving, disabling and deleting come from the shared agreement actions, which get the
 * contract's own rules for its head and dates. Two actions do more: drafting copies an approved
 * quotation with its lines, site, memo and photos into a new contract, and submitting goes on to
 * the delivery once the contract counts as approved.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Answer, Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { checkPeriod } from '@server/channel/period';
import { refuse } from '@server/channel/refusal';
import { list } from '@server/channel/standard-actions';
import { getDocument, readDocument } from '@server/documents/access';
import { findAddress, saveAddress } from '@server/documents/addresses';
import { copyAlbum } from '@server/documents/album';
import { createDocument, setDocumentState } from '@server/documents/changes';
import { memoOf, saveMemo } from '@server/documents/memo';
import { dayAfter, dayAfterMonths } from '@server/store/days';
import { agreementActions } from './agreements';
import { deliverProducts } from './deliveries';
import { contractContactKey } from './site-contact';
import { Contract, contractLines, contracts, quotaLines, rentalQuotas } from './tables';

const { RENTAL_CONTRACT, RENTAL_CONTRACT_EDIT } = FuncParam;
const { COMMON_CREATING, COMMON_ACTIVE, COMMON_FINISH } = StatusParam;
const {
  RMK_T_RENTAL_QUOTA,
  RMK_T_RENTAL_CONTRACT,
  ALBUM_T_RENTAL_QUOTA_ATTACHMENT,
  TRANSFADDR_T_RENTAL_QUOTA_CONTACT,
} = TypeParam;

/**
 * `head` puts `toId` after the posted fields, so a customer sent by the client is overridden. An
 * empty posted start date falls back to the one handed in. `check` refuses a missing contract date
 * before it looks at the period.
 */
const actions = agreementActions<Contract>(contracts, {
  // The customer is the quotation's for good.
  head: (call, { toId, startDate }) => {
    const posted = call.record(contracts);
    return { ...posted, toId, startDate: posted.startDate || startDate };
  },
  check: (_call, { contractDate, startDate, endDate }) => {
    if (!contractDate) refuse('Please select the date');
    checkPeriod(startDate, endDate);
  },
});

/** The heads of rental contracts. */
export const contractActions: Area = {
  ...requireRight([RENTAL_CONTRACT, RENTAL_CONTRACT_EDIT], {
    getRentalContractList: list(contracts),
  }),
  ...signedIn({ getRentalContractByAttr: actions.read }),
  ...requireRight([RENTAL_CONTRACT_EDIT], {
    transferRentalQuotaAsContract,
    gotoEditRentalContract: actions.gotoEdit,
    saveRentalContractAllData: actions.save,
    doneRentalContractAllData,
    disableRentalContractList: actions.disable,
    deleteRentalContractListByStat: actions.remove,
  }),
};

/** An approved contract that is submitted without a change makes a cancelled delivery anew. */
function doneRentalContractAllData(call: Call): Answer {
  // The submission has to come first: the record is read afterwards, so that `statAudit` is as the
  // submission left it. A contract that still waits for approval gets its message back and no
  // delivery.
  const message = actions.submit(call);
  const { record } = getDocument(call.store, contracts, call.id(contracts));
  if (record.statAudit === COMMON_ACTIVE) deliverProducts(call, record);
  return message;
}

/** Drafts a contract that starts today. The quotation is done, unless the contract is deleted. */
function transferRentalQuotaAsContract(call: Call): Contract {
  const { store } = call;
  const { record: quota } = readDocument(call, rentalQuotas, call.id(rentalQuotas));
  const { rentalQuotaId } = quota;
  // A finished quotation isn't active either, so this test comes first to give the more exact
  // message.
  if (quota.stat === COMMON_FINISH) refuse('This quotation has become a contract already');
  if (quota.stat !== COMMON_ACTIVE) refuse('This has to be approved first');
  // The fields after the spread replace the quotation's, so its author, auditor and approval don't
  // carry over to the draft. The end date is the last day of the period: 24 months from 15 March
  // lead to 15 March two years on, and one day less gives 14 March.
  const contract = createDocument(call, contracts, {
    ...quota,
    userId: call.user,
    auditor: 0,
    contractDate: today(),
    startDate: today(),
    endDate: dayAfter(dayAfterMonths(today(), quota.rentalPeriod), -1),
    stat: COMMON_CREATING,
    statAudit: COMMON_CREATING,
  });
  // The lines, site, memo and photos are all filed under this id, so the draft has to exist before
  // they are copied.
  const { rentalContractId } = contract;
  for (const line of store.find(quotaLines, { rentalQuotaId })) {
    store.insert(contractLines, { ...line, rentalContractId });
  }
  const site = findAddress(store, {
    type: TRANSFADDR_T_RENTAL_QUOTA_CONTACT,
    owner: rentalQuotaId,
  });
  saveAddress(store, contractContactKey(rentalContractId), site);
  const memo = memoOf(store, { type: RMK_T_RENTAL_QUOTA, owner: rentalQuotaId });
  saveMemo(store, { type: RMK_T_RENTAL_CONTRACT, owner: rentalContractId }, memo);
  const photos = { type: ALBUM_T_RENTAL_QUOTA_ATTACHMENT, owner: rentalQuotaId };
  copyAlbum(call, photos, getDocument(store, contracts, rentalContractId));
  // From here on the first check above refuses to turn the same quotation into a second contract.
  // It comes last, so a copying step that throws is never followed by this change.
  setDocumentState(call, rentalQuotas, rentalQuotaId, { stat: COMMON_FINISH });
  return contract;
}
