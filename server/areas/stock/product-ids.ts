/*
 * Keeps product IDs for the whole pieces of each batch in stock and logs what happens to them. An
 * ID starts out pending, becomes active when a user registers its code, and can be marked deleted
 * while its status allows it. Each of these steps writes the `prodCodes` row first and then adds a
 * line through `writeLog`. Rows aren't removed here, so the count of existing IDs and the listings
 * filter by `NOT_DELETED`. Some log actions pass two checks: `requireRight` around the group, and
 * `onSitesWith` for the company as a whole.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isDeleteable } from '@app/core/entity/status-rules';
import { ProdCodeLog } from '@app/pms/entity/prod-code-log';
import { ProdCodePool } from '@app/pms/entity/prod-code-pool';
import { prodName } from '@app/pms/entity/prod-name';
import { companyName } from '@server/areas/partners/companies';
import { Action, Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse, refuseIfEmpty } from '@server/channel/refusal';
import { siteHas } from '@server/channel/rights';
import { postedRow } from '@server/channel/rows';
import { findPage } from '@server/channel/standard-actions';
import { users } from '@server/channel/tables';
import { nextInSequence } from '@server/documents/numbers';
import { NOT_DELETED } from '@server/store/codes';
import { now } from '@server/store/days';
import { Row } from '@server/store/table';
import { findBatchesInStock } from './picks';
import { companyRecord } from './records';
import { prodCodeLogs, prodCodes } from './tables';

const { COMMON_CREATE, COMMON_SELECTION, COMMON_ACTIVE, COMMON_DELETE } = StatusParam;
const { PRODCODEMGT, PRODCODEEDIT, PRODCODE_REGISTER } = FuncParam;
const { PRODCODE_AUDIT, PRODCODE_CHECK_ALL_DATA } = FuncParam;

/** One request makes no more product IDs than this; the next one goes on where it ended. */
const MOST_AT_ONCE = 1000;

/** Product IDs: made for the pieces in stock, pending until somebody registers them. */
export const productIdActions: Area = {
  ...requireRight([PRODCODEEDIT], { createProdCodeListByInvt }),
  ...requireRight([PRODCODE_REGISTER], {
    registerProdCodeListWithProdCodeLogAttr: registerProductId,
  }),
  ...requireRight([PRODCODEMGT], {
    getProdCodeList: (call) => ({ ProdCode: findPage(call, prodCodes) }),
    getProdCodeListByInvt: (call) => {
      // The id in the form has to be that of the company's stock record, which equals the
      // `prodId`; a warehouse's record id would find no product here.
      const { prodId } = companyRecord(call, 'invt.invtId').prod;
      return { ProdCode: call.store.find(prodCodes, { prodId, stat: NOT_DELETED }) };
    },
    getProdCodePoolList,
    deleteProdCodeListByStat: deleteListed('prodCodeIdList'),
    deleteProdCodePoolListByStat: deleteListed('prodCodePoolIdList'),
    /** Leaves out where the piece was registered. */
    getProdCodeLogListForPublic: (call) => ({
      ProdCodeLog: findLog(call).map((line) => ({ ...line, text1: '', text2: '' })),
    }),
    getProdCodeLogList: onSitesWith(PRODCODE_CHECK_ALL_DATA, (call) => ({
      ProdCodeLog: findLog(call),
    })),
    auditProdCodeLogListByAttr: onSitesWith(PRODCODE_AUDIT, verifyLine),
  }),
};

/** Gives each whole piece in stock a product ID, as far as its batch has too few. */
function createProdCodeListByInvt(call: Call): string {
  const { store } = call;
  const { prod } = companyRecord(call, 'invt.invtId');
  const { prodId } = prod;
  const piece = { prodId, prodName: prodName(prod), crtDate: now(), stat: COMMON_CREATE };
  const company = companyName(call, call.owner);
  let count = 0;
  // An ID belongs to a batch, whose id becomes its `owner`, so the shortage is worked out batch by
  // batch and not for the product as a whole.
  for (const { invtItmId: owner, qtyLeft } of findBatchesInStock(store, { prodId })) {
    // With 1002.5 left and 1000 IDs made, 2 are lacking. The result is negative when pieces have
    // left and their IDs remain; the loop below then makes none.
    let lacking = Math.floor(qtyLeft) - store.count(prodCodes, { owner, stat: NOT_DELETED });
    // `count` runs on across the batches, so the limit holds for the whole request. Once it is
    // reached, the remaining batches are still visited but get nothing.
    for (; lacking > 0 && count < MOST_AT_ONCE; lacking--, count++) {
      // With the company's id in it, no label of another company can be taken for one's own.
      const code = nextInSequence(store, 'productId', `ID${call.owner}-`);
      const prodCode = store.insert(prodCodes, { ...piece, owner, code });
      // This line is active from the start, so `verifyLine` leaves it alone; a registration's line
      // is written as pending instead.
      writeLog(call, prodCode, { frName: company, toName: company, stat: COMMON_ACTIVE });
    }
  }
  if (!count) refuse('No piece in stock lacks a product ID');
  return call.say('Product IDs created: {{count}}', { count });
}

function registerProductId(call: Call): string {
  const { store } = call;
  const code = call.text('prodCodeCodeList').trim() || refuse('Please enter the product ID');
  const prodCode =
    store.first(prodCodes, { code, stat: NOT_DELETED }) ?? refuse('This product ID is unknown');
  // Registering works once per ID, because the update below takes it out of the pending status
  // that this line demands.
  if (prodCode.stat !== COMMON_CREATE) refuse('This product ID is already registered');
  store.update(prodCodes, prodCode.prodCodeId, { stat: COMMON_ACTIVE });
  // The order of the spreads matters: the posted fields come first, so that the caller's name, the
  // company's name and the pending status replace whatever the form sent for them.
  writeLog(call, prodCode, { ...call.record(prodCodeLogs), ...toUser(call), stat: COMMON_CREATE });
  return 'Registered';
}

function getProdCodePoolList(call: Call): { ProdCodePool: ProdCodePool[] } {
  // An empty search text becomes `undefined`, which leaves the code out of the criteria; an empty
  // string would be compared with the codes.
  const criteria = { code: call.text('prodCodePool.prodCode') || undefined, stat: NOT_DELETED };
  // The pool has no table of its own: these are the rows of `prodCodes`, with the id and the code
  // repeated under the names that this list uses. That is why both delete actions can share
  // `deleteListed`.
  const rows = call.store.find(prodCodes, criteria, call.page({ alias: 'prodCodePool' }));
  return {
    ProdCodePool: rows.map((row) => ({
      ...row,
      prodCodePoolId: row.prodCodeId,
      prodCode: row.code,
    })),
  };
}

function deleteListed(field: string): Action {
  return (call) => {
    const listed = call.store.find(prodCodes, { prodCodeId: call.ids(field) });
    for (const prodCode of refuseIfEmpty(listed)) {
      // The status is checked for each row just before its own update, so the outcome depends on
      // the row and not on the list it was chosen from.
      if (!isDeleteable(prodCode.stat)) refuse('This can no longer be changed');
      call.store.update(prodCodes, prodCode.prodCodeId, { stat: COMMON_DELETE });
      writeLog(call, prodCode, { ...toUser(call), stat: COMMON_DELETE });
    }
    return 'Deleted';
  };
}

/** A line that isn't pending keeps its status. */
function verifyLine(call: Call): string {
  // Of the lines written here, those of registrations are pending and can be verified; lines for
  // making and deleting an ID carry other statuses. The answer is the same either way.
  const { prodCodeLogId, stat } = postedRow(call, prodCodeLogs);
  if (stat === COMMON_CREATE) {
    call.store.update(prodCodeLogs, prodCodeLogId, { stat: COMMON_SELECTION });
  }
  return 'Update successfully';
}

function findLog(call: Call): ProdCodeLog[] {
  const prodCodeId = call.number('prodCodeLog.prodCodeId');
  return call.store.find(prodCodeLogs, { prodCodeId }, call.page(prodCodeLogs));
}

function writeLog(
  { store }: Call,
  piece: Row<typeof prodCodes>,
  event: Partial<ProdCodeLog>,
): void {
  const { prodCodeId, code: prodCode, prodName } = piece;
  // The ID's own fields and the time come after `event`, so posted log fields can't attach the
  // line to another ID or date it differently.
  store.insert(prodCodeLogs, { ...event, prodCodeId, prodCode, prodName, crtDate: now() });
}

/** The sides of an event that goes from the company's stock to the caller. */
function toUser(call: Call): Partial<ProdCodeLog> {
  const { userId: toId, fullName, userName } = call.store.get(users, call.user)!;
  return { frName: companyName(call, call.owner), toId, toName: fullName || userName };
}

/** For a feature that a company has or lacks as a whole, whatever the user's role. */
function onSitesWith(feature: number, action: Action): Action {
  // The company's feature is looked up at each call, not when the table of actions is built, so a
  // change in it takes effect with the next request.
  return (call) =>
    siteHas(call, feature) ? action(call) : refuse('You do not have the right to do this');
}
