import { groupBy } from '@app/core/entity/group-by';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { receivedOrders } from '@server/areas/cross-company';
import { BILLED, COUNTING, OPEN } from '@server/areas/invoices/invoices';
import { Invoice, invoices } from '@server/areas/invoices/tables';
import { Order, orders } from '@server/areas/orders/tables';
import { payments } from '@server/areas/payments/tables';
import { currencyOf } from '@server/areas/settings/exchange-rates';
import { Call } from '@server/channel/call';
import { CLEARED } from '@server/store/codes';
import { dayAfter } from '@server/store/days';
import { Below, Criteria, Except, Page } from '@server/store/store';
import { Table } from '@server/store/table';

/** Selects the documents between the caller's company and others. */
export interface RelationScope {
  call: Call;
  /** True for sales to the other companies, false for purchases from them. */
  sells: boolean;
  /** The other companies' ids; all companies if absent. */
  others?: number[];
}

/** An amount for each company on the other side, in the company's own currency. */
type Total = (scope: RelationScope, page?: Page) => Map<number, number>;

type Received = Pick<Order, 'toId' | 'curr' | 'mnySale'>;

const SENT = [
  StatusParam.TRANS_CONFRIM,
  StatusParam.TRANS_QUOTATION_ON_SALES,
  StatusParam.TRANS_WATTING_PAYMENT,
  StatusParam.TRANS_TRANSFERRED,
  StatusParam.TRANS_WAITING_DLV,
  StatusParam.TRANS_PREPARE_DLV,
  StatusParam.TRANS_PARTAL_PICKED,
  StatusParam.TRANS_PICKED,
  StatusParam.TRANS_PDLV,
  StatusParam.TRANS_DLV,
  StatusParam.TRANS_QUOTATION_SOLD,
  StatusParam.TRANS_DEPOSIT,
  StatusParam.TRANS_FINISH,
];
const IN_FORCE = { stat: SENT, statAudit: CLEARED };

const QUOTED: Criteria<ProdTrans> = { ...IN_FORCE, transType: TypeParam.PRODTRANS_T_Q };
/** A counter order is never invoiced. */
const INVOICED_TYPES = [
  TypeParam.PRODTRANS_T_P,
  TypeParam.PRODTRANS_T_P_REL,
  TypeParam.PRODTRANS_T_S,
  TypeParam.PRODTRANS_T_S_REL,
  TypeParam.PRODTRANS_T_S_Q,
  TypeParam.PRODTRANS_T_S_Q_L,
  TypeParam.PRODTRANS_T_P_S,
];
const TO_INVOICE: Criteria<ProdTrans> = { ...IN_FORCE, transType: INVOICED_TYPES };
const ORDERED: Criteria<ProdTrans> = {
  ...IN_FORCE,
  transType: [...INVOICED_TYPES, TypeParam.PRODTRANS_T_S_POS],
};

const UNPAID: Criteria<Invoice> = { ...COUNTING, stat: OPEN };
const PAID: Criteria<MnyTrans> = {
  transType: TypeParam.MNYTRANS_TT_PAYMENT,
  stat: [StatusParam.MNY_ACTIVE, StatusParam.MNY_FINISH],
};

const orderTotal = withReceived(sum(orders, ORDERED, 'mnySale'), receivedAmounts);

/** The totals that a relation shows, by field name. */
export const totals = {
  quotationTot: sum(orders, QUOTED, 'mnySale'),
  quotationTotLatestMon: recent(sum(orders, QUOTED, 'mnySale')),
  prodTransTot: orderTotal,
  prodTransTotLatestMon: recent(orderTotal),
  invTotPending: withReceived(sum(orders, TO_INVOICE, 'mnySale', 'mnyInv'), receivedToInvoice),
  invTot: sum(invoices, COUNTING, 'amt'),
  invTotPendingPaid: owed(UNPAID),
  invTotDue: (scope) => owed({ ...UNPAID, dueDate: new Below(today()) })(scope),
  mnyTransTot: sum(payments, PAID, 'mny'),
  mnyTransTotUse: sum(payments, PAID, 'mnyUse'),
  mnyTransTotLatestMon: recent(sum(payments, PAID, 'mny')),
} satisfies Record<string, Total>;

/** What is open on the invoices. It is converted for each of them, as in the books. */
function owed(unpaid: Criteria<Invoice>): Total {
  return sum(invoices, unpaid, 'amt', 'amtRcvd', 'invId');
}

/**
 * Sums `column` for each other company, minus the column `less` if given. Rows of one rate are
 * converted together, unless they differ in the column `apart`.
 */
function sum<R extends Record<'frId' | 'toId' | 'toCurrRate', number>>(
  table: Table<R>,
  documents: Criteria<R>,
  column: keyof R & string,
  less?: keyof R & string,
  apart?: keyof R & string,
): Total {
  return ({ call, sells, others }, page) => {
    // Goods go from the seller to the buyer, money comes the other way.
    const other = sells === (table.name === payments.name) ? 'frId' : 'toId';
    const criteria = { ...documents, [other]: others ?? new Except(call.owner) };
    const columns = less ? [column, less] : [column];
    const groups: (keyof R & string)[] = [other, 'toCurrRate', ...(apart ? [apart] : [])];
    const sums = new Map<number, number>();
    for (const row of call.store.sums(table, columns, groups, criteria, page)) {
      const amount = cents(Number(row[column]) - (less ? Number(row[less]) : 0));
      const company = row[other];
      sums.set(company, (sums.get(company) ?? 0) + cents(amount * (row.toCurrRate || 1)));
    }
    return sums;
  };
}

/** Adds to a seller's total that of its distributors' purchases, which are their rows. */
function withReceived(
  total: Total,
  received: (scope: RelationScope, page?: Page) => Received[],
): Total {
  return (scope, page) => {
    const sums = total(scope, page);
    if (!scope.sells) return sums;
    for (const [curr, rows] of groupBy(received(scope, page), ({ curr }) => curr)) {
      const rate = currencyOf(scope.call.store, curr).toCurrRate || 1;
      for (const { toId, mnySale } of rows) {
        sums.set(toId, (sums.get(toId) ?? 0) + cents(cents(mnySale) * rate));
      }
    }
    return sums;
  };
}

function receivedAmounts({ call, others }: RelationScope, page?: Page): Received[] {
  return receivedOrders(call).sums(
    ['mnySale'],
    ['toId', 'curr'],
    { ...ORDERED, toId: others },
    page,
  );
}

/** What is left of each received order after the seller's own invoices. */
function receivedToInvoice({ call, others }: RelationScope): Received[] {
  const criteria = { ...ORDERED, toId: others };
  const received = receivedOrders(call).sums(
    ['mnySale'],
    ['toId', 'curr', 'prodTransId'],
    criteria,
  );
  const transId = received.map(({ prodTransId }) => prodTransId);
  const billed = call.store.sums(invoices, ['amt'], ['transId'], { ...BILLED, transId });
  const billedOn = new Map(billed.map(({ transId, amt }) => [transId, amt]));
  return received.map((one) => ({
    ...one,
    mnySale: one.mnySale - (billedOn.get(one.prodTransId) ?? 0),
  }));
}

function recent(total: Total): Total {
  return (scope) => total(scope, { frDate: dayAfter(today(), -30) });
}
