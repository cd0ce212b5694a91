/*
 * Lists the invoices that name the company in frId, with the title and status kind fixed here;
 * searching and row options come from InvMgt.
 */
import { Component } from '@angular/core';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { InvMgt } from './inv-mgt';

@Component({
  selector: 'inv-for-income',
  templateUrl: '../inv-list.html',
  imports: [ApprovalBadge, FilterButton, kit],
})
export class InvForIncome extends InvMgt {
  protected readonly title = 'Income List';
  protected readonly companyKey = 'frId';
  protected readonly status = 'salesInvoice';
}
