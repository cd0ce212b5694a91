/*
 * Checks that the queries behind common actions find their rows by an index, so that they stay
 * fast as the tables grow. The demo database reports each statement that it runs, and queryPlans
 * collects those of one action and asks SQLite how it would run them. Each case names a path, a
 * form and a pattern that one of the plans must match. The patterns contain names of tables,
 * indexes and columns, so renaming one of these means changing them too.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { PASSWORD } from '@server/demo/demo';
import { openDemo } from '@server/testing/demo';
import { orders } from './orders/tables';
import { batches } from './stock/tables';

const { PRODTRANS_T_Q, PRODTRANS_T_P_REL } = TypeParam;

/**
 * The callback below adds to this array for as long as the database is open, so it is emptied in
 * place and never replaced.
 */
const statements: string[] = [];
const { database, users } = openDemo({ verbose: (sql) => statements.push(String(sql)) });
const [mei] = users('mei');
/**
 * The cases filter by ids that exist. With an unknown id, an action might stop before it runs the
 * query in question. The demo must therefore have a quotation and a batch of stock.
 */
const { prodTransId, custRef } = mei.store.first(orders, { transType: PRODTRANS_T_Q })!;
const { prodId } = mei.store.first(batches, {})!;

/** How SQLite finds the rows for each query of an action, one text for a query. */
async function queryPlans(path: string, form: Record<string, object>): Promise<string[]> {
  // Drops what opening the demo and the cases before have left, so just the statements of this
  // action are explained.
  statements.length = 0;
  await mei.do(path, form);
  // A query with an empty IN list finds nothing, so its plan doesn't matter. The filter has
  // finished before the first EXPLAIN runs, so statements that this adds to the array are not
  // explained in turn. Steps are joined in their order, which puts a sort after the search, where
  // a pattern that ends in $ no longer matches.
  return statements
    .filter((sql) => /^SELECT .* FROM /.test(sql) && !sql.includes('IN ()'))
    .map((sql) => database.prepare<[], { detail: string }>(`EXPLAIN QUERY PLAN ${sql}`).all())
    .map((steps) => steps.map(({ detail }) => detail).join('; '));
}

// A plan that ends with its search needs no sorting, so a page costs the same in a list of any size.
it.each<[string, Record<string, object>, RegExp]>([
  [
    'user/userLoginByCompanyFromApp',
    { user: { userName: 'mei', password: PASSWORD } },
    /userName=/,
  ],
  [
    'prod/getProdList',
    { prod: { size: 10, ordering: 'prod.name ASC' } },
    /Prod_tenant_name \(tenant=\?\)$/,
  ],
  ['prod/getProdList', { prod: { barcode: '8888001' } }, /barcode=/],
  [
    'user/getActiveMemberListForCustomer',
    { user: { size: 10 } },
    /Member_tenant_fullName \(tenant=\?\)$/,
  ],
  [
    'trans/getQuotationProdTransList',
    { prodTrans: { size: 10, ordering: 'prodTrans.transDate DESC' } },
    /transType=\?\)$/,
  ],
  ['trans/getProdTransList', { prodTrans: { transType: PRODTRANS_T_P_REL } }, /frId=/],
  ['trans/getProdTransByAttr', { prodTrans: { custRef } }, /custRef=/],
  ['trans/getProdTransItmList', { prodTransItm: { prodTransId } }, /ProdTransItm .*prodTransId=/],
  ['invt/getInvtList', { invt: { size: 10 } }, /COVERING INDEX .*prodId=\? AND qtyLeft>/],
  ['log/getInvtLogList', { invtLog: { cowner: prodId } }, /StoredLog .*prodId=\?\)$/],
  [
    'transf/getSalesProdTransfList',
    { prodTransf: { size: 10, ordering: 'prodTransf.transfDate DESC' } },
    /ProdTransf .*frId=\?\)$/,
  ],
  ['transf/getProdTransfList', { prodTransf: { transId: prodTransId } }, /ProdTransf .*transId=/],
  [
    'mny/getInvList',
    { inv: { frId: mei.owner, size: 10, ordering: ' inv.crtDate DESC ' } },
    /Inv .*frId=\?\)$/,
  ],
  ['mny/getInvList', { inv: { transId: prodTransId } }, /Inv .*transId=/],
  [
    'trans/getTransItmInvListForReport',
    { transItmInv: { frId: mei.owner, frDate: '2024-03-01', toDate: '2024-04-01' } },
    /Inv .*crtDate>/,
  ],
  ['mny/getInvList', {}, /Func_tenant_roleId_val \(tenant=\? AND roleId=\? AND val=\?\)$/],
  [
    'mny/getMnyTransList',
    { mnyTrans: { toId: mei.owner, size: 10, ordering: ' mnyTrans.transDate DESC ' } },
    /MnyTrans .*toId=\?\)$/,
  ],
  [
    'attendance/getAttendanceList',
    { attendance: { staffId: mei.user, size: 10, ordering: ' attendance.bizDate DESC ' } },
    /Attendance .*staffId=/,
  ],
  [
    'leave/getLeveList',
    { leve: { staffId: mei.user, size: 10, ordering: ' leve.startDate DESC ' } },
    /Leve .*staffId=/,
  ],
  [
    'claim/getClaimList',
    { claim: { staffId: mei.user, size: 10, ordering: ' claim.crtDate DESC ' } },
    /Claim .*staffId=/,
  ],
  [
    'schedule/getScheduleList',
    { schedule: { size: 10, ordering: ' schedule.bizDate DESC ' } },
    /Schedule_tenant_bizDate/,
  ],
  ['report/generateCashFlowsReport', {}, /COVERING INDEX LedgerLine_tenant_stmtId/],
  ['activity/getPendingAuditNotificationActivityList', {}, /NoticeTask .*userId=/],
])('%s reads by an index: %j', async (path, form, search) => {
  const plans = await queryPlans(path, form);
  // An action may run several queries, for instance to check rights first. One match is enough, as
  // the pattern is written for the query that matters.
  expect(plans).toContainEqual(expect.stringMatching(search));
  // No query of the action may read a whole table or index, not even one that the pattern doesn't
  // cover. json_each is let through, since it walks a list of values that the query was given and
  // not stored rows.
  expect(plans.filter((plan) => /SCAN (?!json_each)/.test(plan))).toEqual([]);
});
