/*
 * Lists the pay items of one payroll in a section card and has them edited in a separate modal.
 * The items are read by the payroll's id, which `owner` takes from the input. Neither `edit` nor
 * `remove` reloads the list: both report through `changed`, and the parent must act on it.
 */
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Payroll } from '@app/crm/entity/payroll';
import { PayrollPayItm } from '@app/crm/entity/payroll-pay-itm';
import { PayrollService } from '@app/crm/service/payroll-service';
import { ListSection } from '@screens/base/list/list-section';
import { SectionCard } from '@screens/shared/list/section-card';
import { kit } from '@screens/shared/page/kit';

/** The pay items of a payroll. */
@Component({
  selector: 'payroll-lines',
  imports: [kit, SectionCard],
  template: `
    <section-card [section]="this">
      <ion-item
        *row="loader; let line"
        [button]="!readonly"
        [detail]="false"
        (click)="readonly || edit(line)"
      >
        <ion-label>
          <h3>{{ line.name }}</h3>
        </ion-label>
        <span slot="end" class="amount">{{ line.mny | money }}</span>
      </ion-item>
    </section-card>
  `,
})
export class PayrollLines extends ListSection<PayrollPayItm> {
  private readonly payrollService = inject(PayrollService);
  @Input({ required: true }) payroll!: Payroll;
  /** Emits after a line was stored or deleted. The form then saves, and has the lines reloaded. */
  @Output() readonly changed = new EventEmitter<void>();

  readonly heading = 'Pay Item';
  readonly addText = 'Add';
  readonly options = [this.deleteOption];

  /**
   * A getter, because Angular sets inputs after construction, when a field initializer would still
   * find `payroll` undefined. It also follows the input if another payroll is passed in.
   */
  get owner(): Id {
    return this.payroll.payrollId;
  }

  override async edit(line?: PayrollPayItm): Promise<void> {
    if (await this.mayHaveEdited(line)) this.changed.emit();
  }

  override async remove(line: PayrollPayItm): Promise<void> {
    // The parent hears of a deletion only after `run` has finished with a truthy result, so it
    // doesn't save for nothing.
    if (await this.run(this.delete(line))) this.changed.emit();
  }

  protected read(payrollId: number): Reply<PayrollPayItm[]> {
    return this.payrollService.getPayrollPayItmList({ payrollId });
  }

  protected openEditor(line?: PayrollPayItm): Promise<unknown> {
    // The editor needs the payroll to know which one a new item belongs to. Without a line,
    // `payrollPayItmId` is undefined and the editor begins a new item.
    return this.navigation.modal('PayrollPayItmCreate', {
      currPayroll: this.payroll,
      payrollPayItmId: line?.payrollPayItmId,
    });
  }

  protected delete({ payrollPayItmId }: PayrollPayItm): Reply {
    return this.payrollService.deletePayrollPayItmList(payrollPayItmId);
  }
}
