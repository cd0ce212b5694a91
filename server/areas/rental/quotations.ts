/*
 * Creates, edits and lists rental quotations and their machine lines. The actions on a whole
 * quotation come from `agreementActions`, which gets two rules from here: how the posted head is
 * merged and what must hold for the quotation to pass its check. Lines are changed one request at
 * a time, inside `editDocument` for their quotation. Reading a single quotation or its lines only
 * asks for a signed-in user at this level, whereas the list needs a quotation right.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { homeCurr } from '@server/areas/company/profile';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { checkPeriod } from '@server/channel/period';
import { refuse } from '@server/channel/refusal';
import { getRow, listedIds, postedRow } from '@server/channel/rows';
import { list } from '@server/channel/standard-actions';
import { createDocument, editDocument } from '@server/documents/changes';
import { listLines, readLine } from '@server/documents/lines';
import { dayAfter } from '@server/store/days';
import { agreementActions, checkItem } from './agreements';
import { customerFields } from './customer';
import { Quota, quotaLines, rentalQuotas } from './tables';

const { RENTAL_QUOTA, RENTAL_QUOTA_EDIT } = FuncParam;
const { COMMON_CREATING } = StatusParam;

/** What a new quotation proposes. */
const USUAL_TERMS = {
  kind: 1,
  billCycle: 1,
  rentalPeriod: 12,
  termDays: 30,
  a3ToA4: 2,
  a3ToA4Color: 2,
};
/**
 * Counted from the day of creation, so a quotation made on 1 March expires on 31 March.
 */
const DAYS_VALID = 30;

const actions = agreementActions<Quota>(rentalQuotas, {
  head: (call, quota) => {
    // A form without a customer keeps the stored one. The date is taken out of `posted` so that an
    // empty one can't overwrite the stored date.
    const { toId = quota.toId, quotaDate, ...posted } = call.record(rentalQuotas);
    // The customer's fields are fetched only when the customer changes, and then win over the
    // posted ones. Otherwise this is `false`, which spreads to nothing, and edits made to those
    // fields are kept.
    const customer = toId !== quota.toId && customerFields(call.store, toId);
    return { ...posted, ...customer, quotaDate: quotaDate || quota.quotaDate };
  },
  // Needs a valid period and at least one line. The lines are counted in the store, since they are
  // saved apart from the head.
  check: ({ store }, { rentalQuotaId, quotaDate, expireDate }) => {
    checkPeriod(quotaDate, expireDate);
    if (!store.count(quotaLines, { rentalQuotaId })) refuse('Please add an item');
  },
});

/** Rental quotations and their machine lines. */
export const quotaActions: Area = {
  ...requireRight([RENTAL_QUOTA, RENTAL_QUOTA_EDIT], { getRentalQuotaList: list(rentalQuotas) }),
  ...signedIn({
    getRentalQuotaByAttr: actions.read,
    getRentalQuotaItmList: listLines(rentalQuotas, quotaLines),
    getRentalQuotaItmByAttr: (call) =>
      readLine(call, rentalQuotas, quotaLines, call.id(quotaLines)),
  }),
  ...requireRight([RENTAL_QUOTA_EDIT], {
    createRentalQuota,
    gotoEditRentalQuota: actions.gotoEdit,
    saveRentalQuotaAllData: actions.save,
    doneRentalQuotaAllData: actions.submit,
    disableRentalQuotaList: actions.disable,
    deleteRentalQuotaListByStat: actions.remove,
    createRentalQuotaItm,
    updateRentalQuotaItm,
    deleteRentalQuotaItmList,
  }),
};

function createRentalQuota(call: Call): Quota {
  // May be missing: the quotation then starts without a customer, and `head` fills in the fields
  // once one is chosen.
  const toId = call.number('rentalQuota.toId');
  return createDocument(call, rentalQuotas, {
    ...USUAL_TERMS,
    ...(toId ? customerFields(call.store, toId) : {}),
    userId: call.user,
    curr: homeCurr(call.store),
    quotaDate: today(),
    expireDate: dayAfter(today(), DAYS_VALID),
    stat: COMMON_CREATING,
    statAudit: COMMON_CREATING,
  });
}

function createRentalQuotaItm(call: Call): string {
  // `rentalQuotaId` comes after the posted fields, so the new line belongs to the quotation being
  // edited, whatever the form says.
  editDocument(call, rentalQuotas, call.id(rentalQuotas, quotaLines.alias), ({ rentalQuotaId }) =>
    checkItem(call.store.insert(quotaLines, { ...call.record(quotaLines), rentalQuotaId })),
  );
  return 'Save successfully';
}

function updateRentalQuotaItm(call: Call): string {
  const stored = postedRow(call, quotaLines);
  // Fields that the form leaves out keep their stored values, and `checkItem` sees the merged line
  // rather than just the posted part.
  const line = { ...stored, ...call.record(quotaLines) };
  editDocument(call, rentalQuotas, line.rentalQuotaId, () => {
    checkItem(line);
    call.store.update(quotaLines, line.rentalQuotaItmId, line);
  });
  return 'Save successfully';
}

function deleteRentalQuotaItmList(call: Call): string {
  for (const id of listedIds(call, quotaLines)) {
    // Has to be read before the line is deleted, and for each id anew, as the lines may belong to
    // different quotations.
    const { rentalQuotaId } = getRow(call.store, quotaLines, id);
    editDocument(call, rentalQuotas, rentalQuotaId, () => call.store.delete(quotaLines, id));
  }
  return 'Deleted';
}
