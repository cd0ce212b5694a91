/*
 * Creates, saves, submits and decides on journals, for users with the right to manage them. A
 * draft gets a number and the home currency at once, and `saveHead` checks and stores the head for
 * both saving and submitting. Submitting also tries out the entry that approval would book.
 * Approval, rejection and deletion are changes of status, each with its own rule for the journals
 * it accepts.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isAuditApproveable,
  isAuditDeleteable,
  isAuditRejectable,
} from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { homeCurr } from '@server/areas/company/profile';
import { currencyOf, listedRate } from '@server/areas/settings/exchange-rates';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { byId, list } from '@server/channel/standard-actions';
import { createDocument, editDocument, setListedStatus } from '@server/documents/changes';
import { savePostedMemo } from '@server/documents/memo';
import { nextNumber } from '@server/documents/numbers';
import { NOT_DELETED } from '@server/store/codes';
import { Store } from '@server/store/store';
import { entryOf } from './kinds';
import { Journal, journalLines, journals } from './tables';

const { COMMON_CREATING, COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE, COMMON_DELETE } =
  StatusParam;

export const journalActions: Area = requireRight([FuncParam.CERTIFICATEMGT], {
  getCertificateList: list(journals),
  getCertificateById: byId(journals),
  gotoCreateCertificateWithoutEntity: createDraft,
  saveCertificate,
  doneCertificate,
  approveCertificateList: setListedStatus(journals, COMMON_ACTIVE, isAuditApproveable),
  rejectCertificateList: setListedStatus(journals, COMMON_UNACTIVE, isAuditRejectable),
  deleteCertificateListByStat: setListedStatus(journals, COMMON_DELETE, isAuditDeleteable),
});

function createDraft(call: Call): Journal {
  const { store } = call;
  return createDocument(call, journals, {
    ...currencyOf(store, homeCurr(store)),
    seq: nextFreeSeq(store),
    crtDate: today(),
    stat: COMMON_CREATING,
  });
}

/** Passes over the numbers that users have given to journals themselves. */
function nextFreeSeq(store: Store): string {
  let seq: string;
  // The loop ends because each round draws a further number from the series.
  do seq = nextNumber(store, 'JV-');
  while (findBySeq(store, seq));
  return seq;
}

function findBySeq(store: Store, seq: string): Journal | undefined {
  // A deleted journal gives its number free; a draft already holds one.
  return store.first(journals, { seq, stat: NOT_DELETED });
}

function saveCertificate(call: Call): string {
  editDocument(call, journals, call.id(journals), (journal) => saveHead(call, journal));
  return 'Save successfully';
}

function doneCertificate(call: Call): string {
  const { store } = call;
  const id = call.id(journals);
  // The entry is built only for its checks, and from the head as just saved, so a new currency or
  // rate is tested too. Lines without an account are removed after that.
  editDocument(call, journals, id, (journal) => {
    // Refuses now what couldn't be approved.
    entryOf(store, saveHead(call, journal));
    store.delete(journalLines, { owner: id, stmtId: 0 });
    store.update(journals, id, { stat: COMMON_CREATE });
  });
  return 'Submitted';
}

function saveHead(call: Call, stored: Journal): Journal {
  const { store } = call;
  const { certificateId: id } = stored;
  const posted = call.record(journals);
  const { crtDate, curr, rmk } = { ...stored, ...posted };
  const seq = (posted.seq ?? stored.seq).trim();
  if (!seq) refuse('Please enter the sequence number');
  // If nobody has the number, `?? id` makes the two sides equal, so both a free number and the
  // journal's own one pass.
  if ((findBySeq(store, seq)?.certificateId ?? id) !== id) {
    refuse('Another journal has this sequence number');
  }
  if (!crtDate) refuse('Please select the date');
  if (!listedRate(store, curr)) refuse('Something that you selected does not exist');
  if (posted.toCurrRate === 0) refuse('Please enter the exchange rate');
  // Without a posted rate, the stored one stays only if the currency does. A journal at USD 1.35
  // that changes to CNY passes on 0, not 1.35.
  const rate = posted.toCurrRate ?? (curr === stored.curr ? stored.toCurrRate : 0);
  const head = { seq, crtDate, rmk, ...currencyOf(store, curr, rate) };
  store.update(journals, id, head);
  savePostedMemo(call, { type: TypeParam.RMK_T_CERT, owner: id }, 'certRmk');
  // Gives the merged head back, so that `doneCertificate` needn't read the journal again.
  return { ...stored, ...head };
}
