/*
 * Loads one invoice, shows its head and amount, and lets the user type a reference that is then
 * stored on that invoice. The base page calls read for the record and write for saving it. The
 * template binds the text field directly to newRef on the record, so write receives what was
 * typed.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Inv } from '@app/fms/entity/inv';
import { InvChinaService } from '@app/fms/service/inv-china-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { InvHead } from '../inv-head';
import { sideOf } from '../invoice-sides';

interface Numbering {
  inv: Inv;
  newRef: string;
}

/** Gives a tax invoice its number. */
@Component({
  selector: 'inv-china-ref-update',
  imports: [InvHead, formKit, kit],
  template: `
    <screen-page [heading]="record ? sideOf(record.inv).taxTitle : ''">
      @if (record; as numbering) {
        @let inv = numbering.inv;
        <inv-head [inv]="inv" [amount]="inv.amt" amountLabel="Amount">
          <status-badge kind="taxInvoice" [code]="inv.stat" />
        </inv-head>
        <div class="card">
          <form-text required label="China Invoice Ref." [(value)]="numbering.newRef" />
        </div>
      }
      <save-bar footer text="Save" [screen]="this" />
    </screen-page>
  `,
})
export class InvChinaRefUpdate extends FormPage<Numbering> {
  private readonly invChinaService = inject(InvChinaService);

  invId: Needed<Id>;
  /**
   * The template reaches only members of the class, so the imported function is exposed as a
   * field.
   */
  protected readonly sideOf = sideOf;

  protected read(): Reply<Numbering> {
    const stored = this.invChinaService.getChinaInvByAttr({ invId: this.invId });
    // The field starts empty, even for an invoice that already has a reference.
    return mapReply(stored, (inv) => ({ inv, newRef: '' }));
  }

  protected write({ inv: { invId }, newRef }: Numbering) {
    return this.invChinaService.updateChinaInvCustRef({ invId, custRef: newRef });
  }
}
