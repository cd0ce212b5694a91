import { Component, EventEmitter, Input, Output } from '@angular/core';
import { callOutline } from 'ionicons/icons';
import { Rel } from '@app/crm/entity/rel';
import { kit } from '@screens/shared/page/kit';

/** The head of another company's detail: its name, a button to call it, and its balance. */
@Component({
  selector: 'partner-header',
  imports: [kit],
  template: `
    <header>
      <h2>{{ name }}</h2>
      @if (tel) {
        <icon-button [icon]="icons.callOutline" label="Call" (click)="dial.emit()" />
      }
      <p>
        <span class="quiet">{{ 'Balance' | translate }}</span>
        @if (rel) {
          <strong class="amount">{{ rel.curr }} {{ rel.invTotPendingPaid | money }}</strong>
        }
      </p>
    </header>
  `,
  styleUrl: './partner-header.css',
})
export class PartnerHeader {
  protected readonly icons = { callOutline };
  @Input({ required: true }) name?: string;
  @Input({ required: true }) tel?: string;
  /** Undefined until it has loaded. */
  @Input({ required: true }) rel?: Rel;
  @Output() readonly dial = new EventEmitter<void>();
}
