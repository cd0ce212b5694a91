/*
 * Shows the vouchers of one order and lets the cashier add one by scanning or delete one from its
 * row. Both actions go through change, which waits for the reply, tells the parent and then
 * reloads the list. The parent has to react to the event itself, because the amounts of the order
 * aren't kept here.
 */
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Voucher } from '@app/fms/entity/voucher';
import { VoucherService } from '@app/fms/service/voucher-service';
import { RowOption } from '@screens/base/list/row-option';
import { Piece } from '@screens/base/loading/piece';
import { RowOptions } from '@screens/shared/list/row-options';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { kit } from '@screens/shared/page/kit';

/** The vouchers that a counter order carries. */
@Component({
  selector: 'order-vouchers',
  imports: [kit, RowOptions],
  template: `
    <card-title heading="Voucher" actionText="Scan Voucher" (act)="openScanVoucher()" />
    <load-state [loader]="loader" />
    <div class="card">
      @for (voucher of loader.value; track voucher.voucherId) {
        <row-options [row]="voucher" [options]="options">
          <ion-item>
            <ion-label>{{ voucher.name }}</ion-label>
            @if (voucher.type === VOUCHER_T_CASH) {
              <span slot="end" class="amount">{{ voucher.mny | money }}</span>
            }
          </ion-item>
        </row-options>
      }
    </div>
  `,
})
export class OrderVouchers extends Piece<Voucher[]> {
  private readonly _voucherService = inject(VoucherService);
  private readonly scanner = inject(BarcodeScanner);
  protected readonly VOUCHER_T_CASH = TypeParam.VOUCHER_T_CASH;

  @Input({ required: true }) owner: Id;
  /** A voucher has been added or taken off, so the order's amounts are out of date. */
  @Output() readonly changed = new EventEmitter<void>();

  protected readonly options: RowOption<Voucher>[] = [
    { text: 'Delete', color: 'danger', run: (voucher) => this.removeTransVoucher(voucher) },
  ];

  protected read(prodTransId: number) {
    return this._voucherService.getVoucherListByProdTrans(prodTransId);
  }

  protected async openScanVoucher(): Promise<void> {
    const ref = await this.scanner.scan();
    // A scan that yields nothing ends without a request. Otherwise the service call is made while
    // the argument is evaluated, so change receives a reply that is already under way.
    if (ref) await this.change(this._voucherService.checkVoucherAsUsed({ ref, num1: this.owner }));
  }

  private removeTransVoucher({ voucherId }: Voucher): Promise<void> {
    // As when adding, num1 carries the id of the order, next to the voucher's own id.
    return this.change(this._voucherService.removeTransVoucher({ voucherId, num1: this.owner }));
  }

  private async change(reply: Reply): Promise<void> {
    // A falsy result of run stops here, with neither event nor reload. After a success the event
    // goes out before the list is fetched, so the parent needn't wait for that.
    if (!(await this.run(reply))) return;
    this.changed.emit();
    await this.load();
  }
}
