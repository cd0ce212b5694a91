/*
 * Renders a heading, then whatever the parent projects, then the contact and postal address as
 * lines of text. The text is derived from `addr` on each check, so nothing has to be kept in step.
 * An empty address reads "No Data", except where `edit` has a listener.
 */
import { booleanAttribute, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { ShareDataService } from '@app/core/service/share-data-service';
import {
  getAddrData,
  getCNAddrVal,
  getTransfAddrData,
  isChina,
} from '@app/erp/entity/address-text';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { CardTitle } from '@screens/shared/page/card-title';

/** A contact and a postal address. "Edit" shows if `edit` is listened to. */
@Component({
  selector: 'address-card',
  imports: [CardTitle, TranslatePipe],
  template: `
    <card-title
      [heading]="heading"
      [actionText]="edit.observed ? 'Edit' : ''"
      (act)="edit.emit()"
    />
    <ng-content />
    @if (text) {
      <p class="card lines">{{ text }}</p>
    } @else if (addr && !edit.observed) {
      <p class="card quiet">{{ 'No Data' | translate }}</p>
    }
  `,
  styles: `
    p {
      padding: 12px 16px;
      line-height: 1.5;
    }
  `,
})
export class AddressCard {
  private readonly shareDataService = inject(ShareDataService);
  @Input({ required: true }) heading!: string;
  /** Absent until it has loaded. */
  @Input({ required: true }) addr?: TransfAddr;
  @Input({ transform: booleanAttribute }) withoutEmail = false;
  @Output() readonly edit = new EventEmitter<void>();

  protected get text(): string {
    const { addr } = this;
    // Both conditions must hold: an address outside China keeps the general format even if
    // `checkTransForChina()` is true.
    const isShort = !!addr && isChina(addr) && this.shareDataService.checkTransForChina();
    const place = isShort ? getCNAddrVal : getAddrData;
    // The email is blanked in a copy, because the parent still owns `addr`.
    const contact = addr && this.withoutEmail ? { ...addr, email: '' } : addr;
    // Two empty parts would leave a lone line break, which is truthy; trimmed to '', it lets the
    // template reach "No Data".
    return [getTransfAddrData(contact), place(addr)].join('\n').trim();
  }
}
