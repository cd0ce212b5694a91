import { TypeParam as Type } from '@app/core/entity/type-param';

/** A card of the Message tab. */
export interface MessageEntity {
  /** A `MESSAGE_` code. */
  type: number;
  /** A text that takes the count as its `value`. */
  title: string;
  count: number;
  /** How many of the entries are of each kind. A card without it shows its title alone. */
  content?: { label: string; value: number }[];
}

// The kinds that get a line on each card, in their order.
export const TODO_KINDS: number[] = [
  Type.ACTIVITY_T_PURCHASE,
  Type.ACTIVITY_T_SALES,
  Type.ACTIVITY_T_QUOTATION,
  Type.ACTIVITY_T_INV_PURCHASE,
  Type.ACTIVITY_T_INV_SALES,
  Type.ACTIVITY_T_DO_PURCHASE,
  Type.ACTIVITY_T_DO_SALES,
  Type.ACTIVITY_T_RENTAL_QUOTA,
  Type.ACTIVITY_T_RENTAL_CONTRACT,
  Type.ACTIVITY_T_MNY_PAYMENT,
  Type.ACTIVITY_T_MNY_RECEIVING,
  Type.ACTIVITY_T_MNY_OTHER_INCOME,
  Type.ACTIVITY_T_MNY_OTHER_EXPENSE,
  Type.ACTIVITY_T_LEAVE,
  Type.ACTIVITY_T_ATTENDANCE,
  Type.ACTIVITY_T_CLAIM,
  Type.ACTIVITY_T_PAYROLL,
  Type.ACTIVITY_T_FUND,
  Type.ACTIVITY_T_RENTAL_SERVICE,
];
export const AUDIT_KINDS: number[] = [
  Type.ACTIVITY_T_PURCHASE,
  Type.ACTIVITY_T_SALES,
  Type.ACTIVITY_T_QUOTATION,
  Type.ACTIVITY_T_INV_PURCHASE,
  Type.ACTIVITY_T_INV_SALES,
  Type.ACTIVITY_T_DO_PURCHASE,
  Type.ACTIVITY_T_DO_SALES,
  Type.ACTIVITY_T_RENTAL_QUOTA,
  Type.ACTIVITY_T_RENTAL_CONTRACT,
  Type.ACTIVITY_T_MNY_PAYMENT,
  Type.ACTIVITY_T_MNY_RECEIVING,
  Type.ACTIVITY_T_MNY_OTHER_INCOME,
  Type.ACTIVITY_T_MNY_OTHER_EXPENSE,
  Type.ACTIVITY_T_INV_CHINA_SALES,
  Type.ACTIVITY_T_INV_CHINA_PURCHASE,
  Type.ACTIVITY_T_LEAVE,
  Type.ACTIVITY_T_ATTENDANCE,
  Type.ACTIVITY_T_CLAIM,
];
