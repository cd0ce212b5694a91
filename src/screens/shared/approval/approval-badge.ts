import { Component, inject, Input } from '@angular/core';
import { Code } from '@app/core/entity/code';
import { StatusBadge } from '../page/status-badge';
import { OrderApproval } from './order-approval';

/**
 * The approval status of a document, in a company that approves its documents. There is none for a
 * document whose approval never began, such as a draft or a counter sale.
 */
@Component({
  selector: 'approval-badge',
  imports: [StatusBadge],
  template: `
    @if (approval.f_order_audit && code) {
      <status-badge kind="audit" [code]="code" />
    }
  `,
})
export class ApprovalBadge {
  /** The document's `statAudit`. */
  @Input({ required: true }) code: Code;
  protected readonly approval = inject(OrderApproval);
}
