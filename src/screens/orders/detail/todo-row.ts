import { Component, EventEmitter, Input, Output } from '@angular/core';
import { kit } from '@screens/shared/page/kit';

/** An open task of an order, with the button that does it. It can be tapped if `open` is bound. */
@Component({
  selector: 'todo-row',
  imports: [kit],
  host: { class: 'row-with-button' },
  template: `
    <ion-item [button]="open.observed" [detail]="false" (click)="open.emit()">
      <ion-label><ng-content /></ion-label>
    </ion-item>
    @if (allowed) {
      <ion-button (click)="act.emit()">
        <ion-icon slot="start" [icon]="icon" />{{ actionText | translate }}
      </ion-button>
    }
  `,
})
export class TodoRow {
  /** Whether the user may do the task, and so sees the button. */
  @Input({ required: true }) allowed!: boolean;
  @Input({ required: true }) icon!: string;
  @Input({ required: true }) actionText!: string;
  @Output() readonly act = new EventEmitter<void>();
  @Output() readonly open = new EventEmitter<void>();
}
