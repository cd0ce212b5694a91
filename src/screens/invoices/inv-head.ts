import { Component, Input } from '@angular/core';
import { Inv } from '@app/fms/entity/inv';
import { DocumentHead } from '@screens/shared/document/document-head';
import { partnerName } from './invoice-sides';

/** The head of an invoice or a tax invoice. The content is its status badge. */
@Component({
  selector: 'inv-head',
  imports: [DocumentHead],
  template: `
    <document-head
      [name]="partnerName(inv)"
      [ref]="inv.custRef"
      [date]="inv.crtDate"
      [curr]="inv.curr"
      [amount]="amount"
      [amountLabel]="amountLabel"
    >
      <ng-content />
    </document-head>
  `,
})
export class InvHead {
  @Input({ required: true }) inv!: Inv;
  @Input({ required: true }) amount?: number;
  @Input({ required: true }) amountLabel!: string;
  protected readonly partnerName = partnerName;
}
