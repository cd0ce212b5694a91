/*
 * Checks the label lookups against literal English words and, for statuses, mostly literal codes,
 * so renumbering a status or rewording a message shows up here. Status cases expect a text and a
 * tone together, or undefined when there is none. Type cases expect plain text, with an empty
 * string for a code that has no label.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { activityStatus2Kind, activityStatusKind, statusLabel } from './status-labels';
import {
  getFuncValByAuditType,
  getInvtLogTypeLabelWithTransfType,
  isSalesTrans,
  isSalesTransWithAudit,
  getStorageLogTypeLabelWithTransfType,
  typeLabel,
} from './type-labels';

describe('status labels', () => {
  // Code 35 appears three times because its words depend on the kind: a sale awaits delivery, a
  // purchase awaits receiving, and a process order is already processed, which also changes the
  // tone.
  it.each([
    ['common', 20, 'Enable', 'done'],
    ['audit', 0, 'Pending Audit', 'active'],
    ['sales', 35, 'Pending Delivery', 'waiting'],
    ['purchase', 35, 'Pending Receiving', 'waiting'],
    ['process', 35, 'Processed', 'active'],
    ['booking', 10, 'Pre-order', 'draft'],
    ['receipt', 31, 'Transferred', 'done'],
    ['goodsReceipt', 90, 'Received', 'done'],
  ] as const)('of %s %j is "%s"', (kind, code, text, tone) => {
    expect(statusLabel(kind, code)).toEqual({ text, tone });
  });

  // Three ways to have no label: no code at all, a code that only a sister table has (31 is
  // "Transferred" for a receipt), and a code absent from the sales table.
  it.each([
    ['audit', undefined],
    ['payment', 31],
    ['sales', 7],
  ] as const)('of %s %j is none', (kind, code) => {
    expect(statusLabel(kind, code)).toBeUndefined();
  });

  it('follow the document that a notice is about', () => {
    expect(activityStatusKind(Type.ACTIVITY_T_SALES)).toBe('sales');
    expect(activityStatus2Kind(Type.ACTIVITY_T_SALES)).toBe('receipt');
    expect(activityStatusKind(Type.ACTIVITY_T_LEAVE)).toBeUndefined();
  });
});

describe('type labels', () => {
  it.each([
    ['activity', Type.ACTIVITY_T_CLAIM, 'Claim'],
    ['audit', Type.AUDITREL_T_CLAIM, 'Claim Audit'],
    ['audit', Type.AUDITREL_T_SALES_DO, 'Delivery Order'],
    ['audit', Type.AUDITREL_T_SALES_RETURN, ''],
    ['favorite', Type.FAVORITE_T_CLAIM, 'Claim'],
    ['rentalService', 10, 'Others'],
    ['rentalService', 7, ''],
  ] as const)('of %s %j is "%s"', (kind, code, text) => {
    expect(typeLabel(kind, code)).toBe(text);
  });

  // The same log type reads differently by movement: shipping is "Rental Delivery Order" for a
  // rental delivery, but falls back to "Sales" for an inbound movement.
  it.each([
    [Type.IL_T_SHIPING, Type.PRODTRANSF_T_RENTAL_DO, 'Rental Delivery Order'],
    [Type.IL_T_SHIPING, Type.PRODTRANSF_T_INBOUND, 'Sales'],
    [Type.IL_T_STORING, undefined, 'Purchases'],
    [Type.IL_T_STORING_TRANSFER, Type.PRODTRANSF_T_RO_TRANSFER, 'Transfer Product'],
  ])('of log type %j for a movement of kind %j is "%s"', (logType, transfType, text) => {
    expect(getInvtLogTypeLabelWithTransfType(logType, transfType)).toBe(text);
  });

  it.each([
    [Type.SL_T_STORING, Type.PRODTRANSF_T_INBOUND, 'Inbound Order'],
    [Type.SL_T_PICKING, undefined, 'Sales'],
    [Type.SL_T_SHIPING_RETURN, undefined, 'Returned Goods'],
  ])('of storage log type %j for a movement of kind %j is "%s"', (logType, transfType, text) => {
    expect(getStorageLogTypeLabelWithTransfType(logType, transfType)).toBe(text);
  });
});

it('counts a counter sale among the sales, but not among those that are approved', () => {
  const counterSale = Type.PRODTRANS_T_S_POS;
  expect(isSalesTrans(counterSale)).toBe(true);
  expect(isSalesTransWithAudit(counterSale)).toBe(false);
});

// An activity code is no approval type, so the lookup answers 0, not undefined.
it('asks for the feature whose holders may approve', () => {
  expect(getFuncValByAuditType(Type.AUDITREL_T_CLAIM_VERIFIER)).toBe(Func.CLAIMAUDIT);
  expect(getFuncValByAuditType(Type.ACTIVITY_T_SALES)).toBe(0);
});
