import {
  Component,
  EventEmitter,
  inject,
  Input,
  OnChanges,
  Output,
  SimpleChanges,
} from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Id } from '@app/core/util/fields';
import { AddressKind, AddrService } from '@app/erp/service/addr-service';
import { getAddrData, getCNAddrVal, getTransfAddrData } from '@app/erp/util/data-display';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Requester } from '@screens/base/page/requester';

/** A contact and a postal address that belong to a document. "Edit" shows if `edit` is listened to. */
@Component({
  selector: 'address-block',
  imports: [IonButton, TranslatePipe],
  templateUrl: './address-block.html',
  styleUrl: './address-block.css',
})
export class AddressBlock extends Requester implements OnChanges {
  private readonly addrService = inject(AddrService);
  protected readonly shareDataService = inject(ShareDataService);
  @Input({ required: true }) heading!: string;
  @Input({ required: true }) kind!: AddressKind;
  /** The document. */
  @Input({ required: true }) owner: Id;
  /** Absent until it has loaded. */
  @Input() addr?: TransfAddr;
  @Output() readonly addrChange = new EventEmitter<TransfAddr>();
  @Output() readonly edit = new EventEmitter<TransfAddr>();
  private latest = 0;

  ngOnChanges({ owner }: SimpleChanges): void {
    if (owner) void this.load();
  }

  protected get text(): string {
    const { addr } = this;
    const place = this.shareDataService.checkTransForChina() ? getCNAddrVal : getAddrData;
    return [getTransfAddrData(addr), place(addr)].join('\n').trim();
  }

  async load(): Promise<void> {
    if (!this.owner) return;
    const request = ++this.latest;
    const stored = await this.ask(this.addrService.getTransfAddrByAttr(this.owner, this.kind));
    const addr = stored === null ? await this.findDefault() : stored && (await this.locate(stored));
    if (!addr || request !== this.latest) return;
    this.addr = addr;
    this.addrChange.emit(addr);
  }

  /** What is shown while the document has no such address. */
  protected async findDefault(): Promise<TransfAddr> {
    return new TransfAddr();
  }

  /** Adds the postal address, which is stored apart. */
  protected async locate(contact: Partial<TransfAddr>): Promise<TransfAddr> {
    const place = contact.addrId && (await this.ask(this.addrService.getAddrById(contact.addrId)));
    return Object.assign(new TransfAddr(), contact, place);
  }
}
