/*
 * Lists the invoices that name the company in toId, with the title and status kind fixed here;
 * searching and row options come from InvMgt.
 */
import { Component } from '@angular/core';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { InvMgt } from './inv-mgt';

@Component({
  selector: 'inv-for-expense',
  templateUrl: '../inv-list.html',
  imports: [ApprovalBadge, FilterButton, kit],
})
export class InvForExpense extends InvMgt {
  protected readonly title = 'Expense List';
  protected readonly companyKey = 'toId';
  protected readonly status = 'purchaseInvoice';
}
