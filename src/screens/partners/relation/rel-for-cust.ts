import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { openTotals, relKit, sides, Total } from './rel-list';
import { RelMgt } from './rel-mgt';

const totals: Total[] = [
  { field: 'quotationTotLatestMon', text: '30 Days Quotation' },
  { field: 'invTotPending', text: 'Pending Invoice' },
  { field: 'invTotPendingPaid', text: 'Pending Received' },
  { field: 'invTotDue', text: 'Due to Received' },
  { field: 'mnyTransTotLatestMon', text: '30 Days Received' },
];
const chineseTotals: Total[] = [
  { field: 'quotationTotLatestMon', text: '30 Days Quotation' },
  ...openTotals,
  { field: 'mnyTransTotLatestMon', text: '30 Days Paid' },
];

/** The company's customers. */
@Component({
  selector: 'rel-for-cust',
  templateUrl: './rel-list.html',
  styleUrl: './rel-list.css',
  imports: [relKit],
})
export class RelForCust extends RelMgt {
  readonly side = sides.customer;
  readonly filters = [
    { code: 0, text: 'All' },
    { code: TypeParam.REL_PENDING_INV, text: 'Pending Invoice' },
    { code: TypeParam.REL_PENDING_PAYMENT, text: 'Pending Received' },
    { code: TypeParam.REL_OVERDUE, text: 'Due to Received' },
    { code: TypeParam.REL_LATEST_MON_QUOTATION, text: '30 Days Quotation' },
    { code: TypeParam.REL_LATEST_MON_PAID, text: '30 Days Received' },
  ];
  readonly totals = this.shareDataService.checkTransForChina() ? chineseTotals : totals;
}
