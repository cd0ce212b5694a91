import { Component, inject } from '@angular/core';
import { Id } from '@app/core/util/fields';
import { Inv } from '@app/fms/entity/inv';
import { InvChinaService } from '@app/fms/service/inv-china-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { InvHead } from '../inv-head';
import { sideOf } from '../invoice-sides';

/** Gives a tax invoice its number. */
@Component({
  selector: 'inv-china-ref-update',
  imports: [InvHead, formKit, kit],
  template: `
    <screen-page [heading]="record ? sideOf(record).taxTitle : ''">
      @if (record; as inv) {
        <inv-head [inv]="inv" [amount]="inv.amt" amountLabel="Amount">
          <status-badge kind="taxInvoice" [code]="inv.stat" />
        </inv-head>
        <div class="card">
          <form-text required label="China Invoice Ref." [(value)]="newRef" />
        </div>
      }
      <save-bar footer text="Save" [screen]="this" />
    </screen-page>
  `,
})
export class InvChinaRefUpdate extends FormPage<Inv> {
  private readonly invChinaService = inject(InvChinaService);

  invId: Needed<Id>;
  newRef = '';
  protected readonly sideOf = sideOf;

  protected read() {
    return this.invChinaService.getChinaInvByAttr({ invId: this.invId });
  }

  protected write({ invId }: Inv) {
    return this.invChinaService.updateChinaInvCustRef({ invId, custRef: this.newRef });
  }
}
