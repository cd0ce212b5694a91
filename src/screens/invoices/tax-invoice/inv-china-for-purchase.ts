/*
 * Lists China tax invoices from the buying side. InvChinaMgt supplies the search and the
 * navigation, and this screen adds its heading and names toId as the company key.
 */
import { Component } from '@angular/core';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { InvChinaMgt } from './inv-china-mgt';

@Component({
  selector: 'inv-china-for-purchase',
  templateUrl: '../inv-list.html',
  imports: [ApprovalBadge, FilterButton, kit],
})
export class InvChinaForPurchase extends InvChinaMgt {
  protected readonly title = 'Purchase Invoice List';
  protected readonly companyKey = 'toId';
}
