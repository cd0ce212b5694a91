import { booleanAttribute, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Id } from '@app/core/util/fields';
import { AddressKind, AddrService } from '@app/erp/service/addr-service';
import {
  getAddrData,
  getCNAddrVal,
  getTransfAddrData,
  isChina,
} from '@app/erp/entity/address-text';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Piece } from '@screens/base/loading/piece';
import { CardTitle } from '@screens/shared/page/card-title';
import { LoadState } from '@screens/shared/page/load-state';

/** The imports of the components that share `address-block.html`. */
export const addressKit = [CardTitle, LoadState, TranslatePipe];

/** A contact and a postal address that belong to a document. "Edit" shows if `edit` is listened to. */
@Component({
  selector: 'address-block',
  imports: addressKit,
  templateUrl: './address-block.html',
  styleUrl: './address-block.css',
})
export class AddressBlock extends Piece<TransfAddr> {
  private readonly addrService = inject(AddrService);
  protected readonly shareDataService = inject(ShareDataService);
  @Input({ required: true }) heading!: string;
  @Input({ required: true }) kind!: AddressKind;
  /** The document's id. */
  @Input({ required: true }) owner: Id;
  @Input({ transform: booleanAttribute }) withoutEmail = false;
  /** Absent until it has loaded. */
  @Input() addr?: TransfAddr;
  @Output() readonly addrChange = new EventEmitter<TransfAddr>();
  @Output() readonly edit = new EventEmitter<TransfAddr>();

  protected get text(): string {
    const { addr } = this;
    const isShort = !!addr && isChina(addr) && this.shareDataService.checkTransForChina();
    const place = isShort ? getCNAddrVal : getAddrData;
    const contact = addr && this.withoutEmail ? { ...addr, email: '' } : addr;
    return [getTransfAddrData(contact), place(addr)].join('\n').trim();
  }

  protected async read(owner: number): Reply<TransfAddr> {
    const stored = await dataOf(this.addrService.getTransfAddrByAttr(owner, this.kind));
    return success(await (stored ? this.locate(stored) : this.findDefault()));
  }

  protected override onLoaded(addr: TransfAddr): void {
    this.addr = addr;
    this.addrChange.emit(addr);
  }

  /** What is shown while the document has no such address. */
  protected async findDefault(): Promise<TransfAddr> {
    return new TransfAddr();
  }

  /** Adds the postal address, which is stored apart and may have been deleted. */
  protected async locate(contact: Partial<TransfAddr>): Promise<TransfAddr> {
    const place = contact.addrId && (await this.addrService.getAddrById(contact.addrId)).data;
    return Object.assign(new TransfAddr(), contact, place);
  }
}
