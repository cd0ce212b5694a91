/*
 * Lists China tax invoices from the selling side. It differs from its purchase twin only in the
 * selector, the heading and the company key, here frId.
 */
import { Component } from '@angular/core';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { InvChinaMgt } from './inv-china-mgt';

@Component({
  selector: 'inv-china-for-sales',
  templateUrl: '../inv-list.html',
  imports: [ApprovalBadge, FilterButton, kit],
})
export class InvChinaForSales extends InvChinaMgt {
  protected readonly title = 'Sales Invoice List';
  protected readonly companyKey = 'frId';
}
