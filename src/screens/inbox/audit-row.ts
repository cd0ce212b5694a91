/*
 * Draws one approval step with its kind, reference, partner and edit date. As in `ActivityRow`,
 * the parent handles the tap.
 */
import { Component, Input } from '@angular/core';
import { Audit } from '@app/crm/entity/audit';
import { typeLabel } from '@app/erp/entity/type-labels';
import { kit } from '@screens/shared/page/kit';

/** The row of an approval step. */
@Component({
  selector: 'audit-row',
  imports: [kit],
  template: `
    <ion-item [button]="hasDetail" [detail]="hasDetail">
      <ion-label>
        <h3>
          {{ kind | translate }}: <span class="ref">{{ audit.custRef }}</span>
        </h3>
        <p class="ends">
          <span>{{ audit.custName }}</span> <span class="amount">{{ audit.editDate | day }}</span>
        </p>
      </ion-label>
    </ion-item>
  `,
})
export class AuditRow {
  @Input({ required: true }) audit!: Audit;
  @Input({ required: true }) hasDetail!: boolean;

  /**
   * Steps have their own label set, 'audit', as their type codes are not those of notices. The
   * template translates the label.
   */
  protected get kind(): string {
    return typeLabel('audit', this.audit.type);
  }
}
