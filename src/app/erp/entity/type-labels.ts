/*
 * Turns numeric type codes into display names, sorts transaction codes into groups, and maps
 * approval kinds to the features that permit them. Plain names come from the nested `labels` table
 * through `typeLabel`. The two log functions first look at how the goods moved, using the
 * `incoming` and `outgoing` tables, and fall back to `typeLabel` when the movement has no name of
 * its own. The predicates made with `oneOf` are independent of the tables and are built once, when
 * the module loads. Nothing here changes at run time, so the functions can be called in any order.
 */
import { byCode, Code, oneOf } from '@app/core/entity/code';
import { FuncParam as Func } from '@app/core/entity/func-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { MessageText as Text } from './message-text';

/**
 * Partial makes a lookup yield `string | undefined`, so the compiler forces each reader to deal
 * with a code that has no name.
 */
type Labels = Partial<Record<number, string>>;

/**
 * One table per kind of code. The same number can mean different things in different tables, so a
 * code must be looked up with its own kind. `satisfies` checks that the tables hold texts under
 * numeric keys but keeps their exact names; a plain `Record<string, Labels>` annotation would
 * widen `TypeKind` to any string, and a misspelt kind would then compile.
 */
const labels = {
  activity: {
    [Type.ACTIVITY_T_PURCHASE]: Text.l_purchases,
    [Type.ACTIVITY_T_SALES]: Text.l_sales,
    [Type.ACTIVITY_T_QUOTATION]: Text.l_quotation,
    [Type.ACTIVITY_T_INV_PURCHASE]: Text.l_payment_voucher,
    [Type.ACTIVITY_T_INV_SALES]: Text.l_invoice,
    [Type.ACTIVITY_T_DO_PURCHASE]: Text.l_goods_receipt,
    [Type.ACTIVITY_T_DO_SALES]: Text.l_delivery_order,
    [Type.ACTIVITY_T_MNY_PAYMENT]: Text.l_payment,
    [Type.ACTIVITY_T_MNY_RECEIVING]: Text.l_payment_receiving,
    [Type.ACTIVITY_T_LEAVE]: Text.l_leave,
    [Type.ACTIVITY_T_ATTENDANCE]: Text.l_attendance,
    [Type.ACTIVITY_T_CLAIM]: Text.l_claim,
    [Type.ACTIVITY_T_PAYROLL]: Text.l_payroll,
    [Type.ACTIVITY_T_FUND]: Text.l_fund,
    [Type.ACTIVITY_T_INV_CHINA_SALES]: Text.l_sales_invoice,
    [Type.ACTIVITY_T_INV_CHINA_PURCHASE]: Text.l_purchase_invoice,
    [Type.ACTIVITY_T_MNY_OTHER_EXPENSE]: Text.l_other_expense,
    [Type.ACTIVITY_T_MNY_OTHER_INCOME]: Text.l_other_income,
    [Type.ACTIVITY_T_RENTAL_QUOTA]: Text.l_rental_quota,
    [Type.ACTIVITY_T_RENTAL_CONTRACT]: Text.l_rental_contract,
    [Type.ACTIVITY_T_RENTAL_SERVICE]: Text.l_rental_service,
  },
  audit: {
    [Type.AUDITREL_T_PURCHASE]: Text.l_purchases,
    [Type.AUDITREL_T_SALES]: Text.l_sales,
    [Type.AUDITREL_T_QUOTATION]: Text.l_quotation,
    [Type.AUDITREL_T_PURCHASE_INV]: Text.l_payment_voucher,
    [Type.AUDITREL_T_SALES_INV]: Text.l_invoice,
    [Type.AUDITREL_T_PURCHASE_DO]: Text.l_goods_receipt,
    [Type.AUDITREL_T_SALES_DO]: Text.l_delivery_order,
    [Type.AUDITREL_T_PURCHASE_PAYMENT]: Text.l_payment,
    [Type.AUDITREL_T_SALES_PAYMENT]: Text.l_payment_receiving,
    [Type.AUDITREL_T_LEAVE]: Text.l_leave,
    [Type.AUDITREL_T_ATTENDANCE]: Text.l_attendance,
    [Type.AUDITREL_T_CLAIM]: Text.l_claim_audit,
    [Type.AUDITREL_T_CLAIM_VERIFIER]: Text.l_claim_verify,
    [Type.AUDITREL_T_NONHR_CLAIM]: Text.l_non_hr_claim_audit,
    [Type.AUDITREL_T_NONHR_CLAIM_VERIFIER]: Text.l_non_hr_claim_verify,
    [Type.AUDITREL_T_PAYROLL]: Text.l_payroll,
    [Type.AUDITREL_T_FUND]: Text.l_fund,
    [Type.AUDITREL_T_CHINA_SALES_INV]: Text.l_sales_invoice,
    [Type.AUDITREL_T_CHINA_PURCHASE_INV]: Text.l_purchase_invoice,
    [Type.AUDITREL_T_OTHER_EXPENSE]: Text.l_other_expense,
    [Type.AUDITREL_T_OTHER_INCOME]: Text.l_other_income,
    [Type.AUDITREL_T_RENTAL_QUOTA]: Text.l_rental_quota,
    [Type.AUDITREL_T_RENTAL_CONTRACT]: Text.l_rental_contract,
  },
  favorite: {
    [Type.FAVORITE_T_PURCHASE]: Text.l_purchases,
    [Type.FAVORITE_T_SALES]: Text.l_sales,
    [Type.FAVORITE_T_QUOTATION]: Text.l_quotation,
    [Type.FAVORITE_T_INV_PURCHASE]: Text.l_payment_voucher,
    [Type.FAVORITE_T_INV_SALES]: Text.l_invoice,
    [Type.FAVORITE_T_DO_PURCHASE]: Text.l_goods_receipt,
    [Type.FAVORITE_T_DO_SALES]: Text.l_delivery_order,
    [Type.FAVORITE_T_MNY_PAYMENT]: Text.l_payment,
    [Type.FAVORITE_T_MNY_RECEIVING]: Text.l_payment_receiving,
    [Type.FAVORITE_T_CERTIFICATE]: Text.l_journal,
    [Type.FAVORITE_T_LEAVE]: Text.l_leave,
    [Type.FAVORITE_T_ATTENDANCE]: Text.l_attendance,
    [Type.FAVORITE_T_CLAIM]: Text.l_claim,
    [Type.FAVORITE_T_PAYROLL]: Text.l_payroll,
    [Type.FAVORITE_T_FUND]: Text.l_fund,
    [Type.FAVORITE_T_MNY_OTHER_EXPENSE]: Text.l_other_expense,
    [Type.FAVORITE_T_MNY_OTHER_INCOME]: Text.l_other_income,
    [Type.FAVORITE_T_RENTAL_QUOTA]: Text.l_rental_quota,
    [Type.FAVORITE_T_RENTAL_CONTRACT]: Text.l_rental_contract,
    [Type.FAVORITE_T_RENTAL_SERVICE]: Text.l_rental_service,
  },

  product: {
    [Type.PROD_T_NOMAL]: Text.l_product,
    [Type.PROD_T_SERVICE]: Text.l_service,
    [Type.PROD_T_WINE]: Text.l_wine,
    [Type.PROD_T_TICKET]: Text.l_ticket,
    [Type.PROD_T_CD]: Text.l_cd,
    [Type.PROD_T_CLOTHES]: Text.l_clothes,
    [Type.PROD_T_DRUG]: Text.l_drug,
    [Type.PROD_T_SYSTEM]: Text.l_system,
    [Type.PROD_T_FOOD]: Text.l_food,
  },
  contact: {
    [Type.CONTACT_K_DEFAULT]: Text.l_default_contact,
    [Type.CONTACT_K_DEFAULT_BILL]: Text.l_default_bill_contact,
    [Type.CONTACT_K_DEFAULT_SHIPPING]: Text.l_default_shipment_contact,
    [Type.CONTACT_K_COMMON]: Text.l_common,
  },

  stock: {
    [Type.INVT_T_COMPANY]: Text.l_transaction,
    [Type.INVT_T_COMPANY_RETURN]: Text.l_returned_goods,
    [Type.INVT_T_WAREHOUSE]: Text.l_transaction,
    [Type.INVT_T_WAREHOUSE_RETURN]: Text.l_returned_goods,
  },
  stockLog: {
    [Type.IL_T_STORING]: Text.l_purchases,
    [Type.IL_T_SHIPING]: Text.l_sales,
    [Type.IL_T_ADD]: Text.l_manual_add,
    [Type.IL_T_DECREASE]: Text.l_manual_decrease,
    [Type.IL_T_EDIT]: Text.l_manual_editing,
    [Type.IL_T_ENABLE]: Text.l_manual_enable,
    [Type.IL_T_DISABLE]: Text.l_manual_disable,
    [Type.IL_T_DELETE]: Text.l_manual_delete,
    [Type.IL_T_STORING_RETURN]: Text.l_returned_goods,
    [Type.IL_T_SHIPING_RETURN]: Text.l_returned_goods,
    [Type.IL_T_STORING_TRANSFER]: Text.l_transfer,
    [Type.IL_T_SHIPING_TRANSFER]: Text.l_transfer,
  },
  storageLog: {
    [Type.SL_T_STORING]: Text.l_purchases,
    [Type.SL_T_PICKING]: Text.l_sales,
    [Type.SL_T_ADD]: Text.l_manual_add,
    [Type.SL_T_DECREASE]: Text.l_manual_decrease,
    [Type.SL_T_EDIT]: Text.l_manual_editing,
    [Type.SL_T_ENABLE]: Text.l_manual_enable,
    [Type.SL_T_DISABLE]: Text.l_manual_disable,
    [Type.SL_T_STORING_BY_PROD]: Text.l_purchases,
    [Type.SL_T_STORING_BY_TRANSFER]: Text.l_transfer,
    [Type.SL_T_STORING_BY_PROCESS]: Text.l_process,
    [Type.SL_T_STORING_BY_BUILD]: Text.l_build,
    [Type.SL_T_STORING_BY_DECOMPOSE]: Text.l_decompose,
    [Type.SL_T_STORING_BY_IMPORT]: Text.l_import,
    [Type.SL_T_PICKING_FOR_BUILD]: Text.l_picking_for_building,
    [Type.SL_T_PICKING_FOR_DECOMPOSE]: Text.l_picking_for_decomposing,
  },

  // What a ledger entry comes from, and its side
  statementLog: {
    [Type.STMTLOG_T_INV]: Text.l_invoice,
    [Type.STMTLOG_T_INVITM]: Text.l_invoice,
    [Type.STMTLOG_T_INV_TAX]: Text.l_invoice,
    [Type.STMTLOG_T_INV_PAID]: Text.l_invoice,
    [Type.STMTLOG_T_MNY]: Text.l_payment,
    [Type.STMTLOG_T_MNYDET]: Text.l_payment,
    [Type.STMTLOG_T_MNYDET_INV]: Text.l_payment,
    [Type.STMTLOG_T_MNY_BALANCE]: Text.l_payment,
    [Type.STMTLOG_T_MNY_CREDIT_NOTE]: Text.l_credit_note,
    [Type.STMTLOG_T_FUND]: Text.l_fund,
    [Type.STMTLOG_T_MNY_PAYROLL]: Text.l_payroll,
    [Type.STMTLOG_T_MNY_PAYROLL_PAID]: Text.l_payroll,
    [Type.STMTLOG_T_CLAIM]: Text.l_claim,
    [Type.STMTLOG_T_CERTIFICATE]: Text.l_journal,
    [Type.STMTLOG_T_ASSET]: Text.l_asset,
    [Type.STMTLOG_T_BANKTRANSFER]: Text.l_bank_transfer,
  },
  statementSide: {
    [Type.STMT_AK_CREDIT]: Text.l_credit,
    [Type.STMT_AK_DEBIT]: Text.l_debit,
  },

  // The kinds of rental contracts (and quotations) and of service orders have no names in TypeParam
  rentalContract: {
    1: Text.l_rental,
    2: Text.l_meter_reading,
  },
  rentalService: {
    1: Text.l_installation,
    2: Text.l_repair_of_in_warranty,
    3: Text.l_repair_of_out_warranty,
    4: Text.l_extended_warranty,
    5: Text.l_charge_of_printing,
    6: Text.l_routine_maintenance,
    10: Text.l_others,
  },
} satisfies Record<string, Labels>;

/**
 * Follows the table names in `labels`, so a new table becomes a valid kind without a change here,
 * and renaming one breaks its callers at compile time.
 */
type TypeKind = keyof typeof labels;

/** The name of a type; an empty text for a code that the kind lacks. */
export function typeLabel(kind: TypeKind, code: Code): string {
  // The tables have different keys, so their union can't be indexed by an arbitrary number.
  // Widening to `Labels` allows that lookup.
  const names: Labels = labels[kind];
  // The fallback lets callers put the result straight into a text. An empty result therefore means
  // an unlisted code, not an error.
  return byCode(names, code) ?? '';
}

// Incoming goods are logged as a purchase and outgoing goods as a sale, except for these movements
const incoming: Labels = {
  [Type.PRODTRANSF_T_RO_TRANSFER]: Text.l_transfer,
  [Type.PRODTRANSF_T_RO_PROCESS]: Text.l_process,
  [Type.PRODTRANSF_T_RO_BUILD]: Text.l_build,
  [Type.PRODTRANSF_T_RO_DECOMPOSE]: Text.l_decompose,
  [Type.PRODTRANSF_T_INBOUND]: Text.l_inbound_order,
};
/**
 * Shares its first four movements with `incoming`, so a transfer, process, build or decomposition
 * reads the same in both directions. The last entries differ: inbound orders are named only for
 * incoming goods, and rental deliveries and outbound orders only for outgoing goods. A movement
 * added to just one table keeps the general purchase or sale name in the other direction.
 */
const outgoing: Labels = {
  [Type.PRODTRANSF_T_RO_TRANSFER]: Text.l_transfer,
  [Type.PRODTRANSF_T_RO_PROCESS]: Text.l_process,
  [Type.PRODTRANSF_T_RO_BUILD]: Text.l_build,
  [Type.PRODTRANSF_T_RO_DECOMPOSE]: Text.l_decompose,
  [Type.PRODTRANSF_T_RENTAL_DO]: Text.l_rental_delivery_order,
  [Type.PRODTRANSF_T_OUTBOUND]: Text.l_outbound_order,
};

/**
 * These are stock log codes (`IL_T_`), whereas the next predicate takes storage log codes
 * (`SL_T_`). The two families are separate, so neither predicate may be used on the other log.
 */
const isTransferLog = oneOf(Type.IL_T_STORING_TRANSFER, Type.IL_T_SHIPING_TRANSFER);
/**
 * The `storageLog` table has no entries for these two codes, so the function that uses this
 * predicate has to name them itself.
 */
const isReturnLog = oneOf(Type.SL_T_STORING_RETURN, Type.SL_T_SHIPING_RETURN);

/** The name of an entry in the company's stock log. */
export function getInvtLogTypeLabelWithTransfType(logType: Code, transfType: Code): string {
  // Must come before the table lookups: `stockLog` also names both transfer codes, but with the
  // shorter `l_transfer`, which would be shown if this check were dropped.
  if (isTransferLog(logType)) return Text.l_transfer_product;
  // The log type picks the direction, and with it the table for the movement. Other log types,
  // such as `IL_T_ADD`, match neither key, so there is no movement table and the movement type has
  // no influence on the name.
  const movements = byCode(
    { [Type.IL_T_STORING]: incoming, [Type.IL_T_SHIPING]: outgoing },
    logType,
  );
  // The specific name wins over the general one. `IL_T_STORING` with `PRODTRANSF_T_RO_BUILD` is
  // found in `incoming` and gives `l_build`. With a movement that `incoming` lacks, the same log
  // type falls through to `stockLog` and gives `l_purchases`.
  return byCode(movements, transfType) ?? typeLabel('stockLog', logType);
}

/** The name of an entry in the log of a storage space. */
export function getStorageLogTypeLabelWithTransfType(logType: Code, transfType: Code): string {
  // Without this early return both return codes would reach `typeLabel('storageLog', …)`, find no
  // entry and give an empty name.
  if (isReturnLog(logType)) return Text.l_returned_goods;
  // The same choice as for the stock log, but outgoing goods are recorded here as `SL_T_PICKING`.
  // Only the two general codes consult the movement; a code such as `SL_T_STORING_BY_IMPORT`
  // already says what happened.
  const movements = byCode(
    { [Type.SL_T_STORING]: incoming, [Type.SL_T_PICKING]: outgoing },
    logType,
  );
  // For example, `SL_T_PICKING` with `PRODTRANSF_T_OUTBOUND` gives `l_outbound_order`, while
  // `SL_T_PICKING_FOR_BUILD` skips the movement tables and gives `l_picking_for_building`.
  return byCode(movements, transfType) ?? typeLabel('storageLog', logType);
}

/**
 * Accepts both purchase codes; the next two predicates split the same pair, so exactly one of them
 * holds whenever this one does.
 */
export const isPurchaseTrans = oneOf(Type.PRODTRANS_T_P, Type.PRODTRANS_T_P_REL);
export const isSupplierPurchaseTrans = oneOf(Type.PRODTRANS_T_P);
export const isRelPurchaseTrans = oneOf(Type.PRODTRANS_T_P_REL);

/**
 * Exported as a list for callers that need the codes themselves, and the source of `isSalesTrans`.
 * A code added here counts as a sale there, but the narrower predicates below list their codes
 * separately and have to be extended by hand.
 */
export const SALES_TYPES = [
  Type.PRODTRANS_T_S,
  Type.PRODTRANS_T_S_REL,
  Type.PRODTRANS_T_S_Q,
  Type.PRODTRANS_T_S_Q_L,
  Type.PRODTRANS_T_S_POS,
  Type.PRODTRANS_T_P_S,
];
/**
 * The codes are spread into arguments when the module loads, so changing the array later has no
 * effect on this predicate.
 */
export const isSalesTrans = oneOf(...SALES_TYPES);
export const isCounterTrans = oneOf(Type.PRODTRANS_T_S_POS);
/**
 * The sales types without `PRODTRANS_T_S_POS` and `PRODTRANS_T_P_S`: a counter sale passes
 * `isSalesTrans` but fails here.
 */
export const isSalesTransWithAudit = oneOf(
  Type.PRODTRANS_T_S,
  Type.PRODTRANS_T_S_REL,
  Type.PRODTRANS_T_S_Q,
  Type.PRODTRANS_T_S_Q_L,
);
/**
 * Sales with one of the `S_Q` codes. They also pass `isSalesTrans`, unlike `PRODTRANS_T_Q`, which
 * `isQuotationTrans` tests.
 */
export const isQuotationSalesTrans = oneOf(Type.PRODTRANS_T_S_Q, Type.PRODTRANS_T_S_Q_L);
/**
 * The return code isn't in `SALES_TYPES`, so `isSalesTrans` is false for a return. Code that wants
 * both has to test both.
 */
export const isSalesReturnTrans = oneOf(Type.PRODTRANS_T_S_R);
export const isQuotationTrans = oneOf(Type.PRODTRANS_T_Q);

/**
 * The two return kinds share the label `l_returned_goods` in the `stock` table, so tell them apart
 * by these predicates and not by their names.
 */
export const isRefundInvt = oneOf(Type.INVT_T_COMPANY_RETURN);
export const isWarehouseRefundInvt = oneOf(Type.INVT_T_WAREHOUSE_RETURN);

/**
 * Several kinds can lead to one feature: a claim's audit and its verification both need
 * `CLAIMAUDIT`, and the non-HR pair shares `CLAIMAUDIT_NONHR`. A new approval kind needs an entry
 * here as well as a name in `labels.audit`, since neither table is derived from the other.
 */
const auditFuncs: Partial<Record<number, number>> = {
  [Type.AUDITREL_T_PURCHASE]: Func.ORD_AUDIT,
  [Type.AUDITREL_T_PURCHASE_INV]: Func.ORD_AUDIT_PURCHASE_INV,
  [Type.AUDITREL_T_PURCHASE_DO]: Func.ORD_AUDIT_PURCHASE_DO,
  [Type.AUDITREL_T_PURCHASE_PAYMENT]: Func.ORD_AUDIT_PURCHASE_PAYMENT,
  [Type.AUDITREL_T_PURCHASE_RETURN]: Func.ORD_AUDIT_PURCHASE_RETURN,
  [Type.AUDITREL_T_SALES]: Func.ORD_AUDIT_SALES,
  [Type.AUDITREL_T_SALES_INV]: Func.ORD_AUDIT_SALES_INV,
  [Type.AUDITREL_T_SALES_DO]: Func.ORD_AUDIT_SALES_DO,
  [Type.AUDITREL_T_SALES_PAYMENT]: Func.ORD_AUDIT_SALES_PAYMENT,
  [Type.AUDITREL_T_SALES_RETURN]: Func.ORD_AUDIT_SALES_RETURN,
  [Type.AUDITREL_T_QUOTATION]: Func.ORD_AUDIT_QUOTATION,
  [Type.AUDITREL_T_CHINA_PURCHASE_INV]: Func.INV_CHINA_EXPENSE_AUDIT,
  [Type.AUDITREL_T_CHINA_SALES_INV]: Func.INV_CHINA_AUDIT,
  [Type.AUDITREL_T_OTHER_EXPENSE]: Func.EXPENSE_AUDIT,
  [Type.AUDITREL_T_OTHER_INCOME]: Func.INCOME_AUDIT,
  [Type.AUDITREL_T_LEAVE]: Func.LEAVEAUDIT,
  [Type.AUDITREL_T_ATTENDANCE]: Func.ATTENDANCEAUDIT,
  [Type.AUDITREL_T_CLAIM]: Func.CLAIMAUDIT,
  [Type.AUDITREL_T_CLAIM_VERIFIER]: Func.CLAIMAUDIT,
  [Type.AUDITREL_T_NONHR_CLAIM]: Func.CLAIMAUDIT_NONHR,
  [Type.AUDITREL_T_NONHR_CLAIM_VERIFIER]: Func.CLAIMAUDIT_NONHR,
  [Type.AUDITREL_T_PAYROLL]: Func.PAYROLLAUDIT,
  [Type.AUDITREL_T_PAYROLL_PREPARER]: Func.PAYROLL_PERPARE,
  [Type.AUDITREL_T_FUND]: Func.FUNDAUDIT,
  [Type.AUDITREL_T_RENTAL_QUOTA]: Func.RENTAL_QUOTA_AUDIT,
  [Type.AUDITREL_T_RENTAL_CONTRACT]: Func.RENTAL_CONTRACT_AUDIT,
};

/** The feature whose holders may take an approval step of this kind; 0 when there is none. */
export function getFuncValByAuditType(auditType: Code): number {
  // A kind without an entry becomes 0 instead of undefined, so callers get a number in every case
  // and must treat 0 as "no feature" before checking rights with it.
  return byCode(auditFuncs, auditType) ?? 0;
}
