/*
 * Supplies the kinds of notice among which the inherited filter lets the user choose. The chosen
 * `code` travels back to `ActivityList.showFilter`, which compares it with the `type` of each
 * notice. Code 0 means no restriction there, unlike undefined, which leaves the list as it is.
 */
import { Component } from '@angular/core';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { kit } from '@screens/shared/page/kit';
import { KindFilter } from './kind-filter';

/**
 * The order here is the order of the buttons, and the spec checks the codes in this sequence.
 */
const KINDS = [
  { code: 0, text: 'All' },
  { code: Type.ACTIVITY_T_PURCHASE, text: 'Purchase' },
  { code: Type.ACTIVITY_T_SALES, text: 'Sales' },
  { code: Type.ACTIVITY_T_QUOTATION, text: 'Quotation' },
  { code: Type.ACTIVITY_T_INV_PURCHASE, text: 'Payment Voucher' },
  { code: Type.ACTIVITY_T_INV_SALES, text: 'Invoice' },
  { code: Type.ACTIVITY_T_DO_PURCHASE, text: 'Goods Receipt' },
  { code: Type.ACTIVITY_T_DO_SALES, text: 'Delivery Order' },
  { code: Type.ACTIVITY_T_MNY_PAYMENT, text: 'Payment' },
  { code: Type.ACTIVITY_T_MNY_RECEIVING, text: 'Payment Receiving' },
  { code: Type.ACTIVITY_T_LEAVE, text: 'Leave' },
  { code: Type.ACTIVITY_T_CLAIM, text: 'Claim' },
  { code: Type.ACTIVITY_T_ATTENDANCE, text: 'Attendance' },
];

/** Chooses one kind of notice. */
@Component({
  selector: 'activity-filter',
  templateUrl: './kind-filter.html',
  styleUrl: './kind-filter.css',
  imports: [kit],
})
export class ActivityFilter extends KindFilter {
  protected readonly kinds = KINDS;
}
