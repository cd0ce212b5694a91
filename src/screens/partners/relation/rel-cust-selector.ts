import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { relKit, sides } from './rel-list';
import { RelSelector } from './rel-selector';

/** Chooses the customer of a received payment. */
@Component({
  selector: 'rel-cust-selector',
  templateUrl: './rel-list.html',
  styleUrl: './rel-list.css',
  imports: [relKit],
})
export class RelCustSelector extends RelSelector {
  readonly side = sides.customer;
  readonly filters = [
    { code: 0, text: 'All' },
    { code: TypeParam.REL_PENDING_INV, text: 'Pending Invoice' },
    { code: TypeParam.REL_PENDING_PAYMENT, text: 'Pending Paid' },
    { code: TypeParam.REL_OVERDUE, text: 'Due to Paid' },
    { code: TypeParam.REL_LATEST_MON_QUOTATION, text: '30 Days Quotation' },
    { code: TypeParam.REL_LATEST_MON_PAID, text: '30 Days Paid' },
  ];
}
