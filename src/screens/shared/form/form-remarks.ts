import { Component, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { FormNote } from './form-note';

/** The "Remark" card of a document's form. It writes into the two records that it is given. */
@Component({
  selector: 'form-remarks',
  imports: [FormNote, TranslatePipe],
  template: `
    <h2 class="card-title">{{ 'Remark' | translate }}</h2>
    <div class="card">
      <form-note [label]="messageText" [(value)]="document.rmk" />
      @if (memo) {
        <form-note label="Memo" [(value)]="memo.rmk1" />
      }
    </div>
  `,
})
export class FormRemarks {
  @Input({ required: true }) document!: { rmk?: string };
  /** Undefined until it has loaded. */
  @Input({ required: true }) memo?: { rmk1?: string };
  @Input() messageText = 'Your message';
}
