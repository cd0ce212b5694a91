import { Component, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { Code } from '@app/core/entity/code';
import { StatusKind, statusLabel } from '@app/erp/entity/status-labels';

/**
 * The coloured label of a status; nothing for a code that its kind of record lacks. English calls some
 * states like a button ("Cancel"), so a dictionary may have another text for them: "Cancel (state)".
 */
@Component({
  selector: 'status-badge',
  imports: [TranslatePipe],
  template: `
    @if (label; as label) {
      @let stateKey = label.text + ' (state)';
      @let state = stateKey | translate;
      <span [style.background-color]="'var(--tone-' + label.tone + ')'">{{
        state === stateKey ? (label.text | translate) : state
      }}</span>
    }
  `,
  styles: `
    span {
      display: inline-block;
      padding: 2px 8px;
      border-radius: 6px;
      color: #ffffff;
      font-size: 0.75rem;
      font-weight: 700;
      line-height: 1.5;
      white-space: nowrap;
    }
  `,
})
export class StatusBadge {
  @Input({ required: true }) kind!: StatusKind;
  @Input({ required: true }) code: Code;

  protected get label() {
    return statusLabel(this.kind, this.code);
  }
}
