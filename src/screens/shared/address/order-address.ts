/*
 * Shows the billing or shipping address of an order and hands it to the parent through
 * `addrChange`. A change of order or buyer starts a load: first the order's own contact is asked
 * for, then, if there is none, the buyer's usual one. Either is completed with its postal address,
 * which takes a further request. Loads can overlap, so they are numbered and only the latest may
 * set `addr`.
 */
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
import { TypeParam } from '@app/core/entity/type-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Id } from '@app/core/util/fields';
import { AddrService } from '@app/erp/service/addr-service';
import { getAddrData, getCNAddrVal, getTransfAddrData } from '@app/erp/util/data-display';
import { TransContactService } from '@app/oms/service/trans-contact-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Requester } from '@screens/base/page/requester';

/** Whom an order is billed to, or where it goes. */
@Component({
  selector: 'order-address',
  imports: [IonButton, TranslatePipe],
  template: `
    @if (text || edit.observed) {
      <div class="card-title with-action">
        <h2>{{ (kind === 'bill' ? 'Bill Information' : 'Shipping Information') | translate }}</h2>
        @if (edit.observed) {
          <ion-button fill="clear" size="small" [disabled]="!addr" (click)="edit.emit(addr)">
            {{ 'Edit' | translate }}
          </ion-button>
        }
      </div>
    }
    @if (text) {
      <p class="card lines">{{ text }}</p>
    }
  `,
  styles: `
    p {
      padding: 12px 16px;
      line-height: 1.5;
    }
  `,
})
export class OrderAddress extends Requester implements OnChanges {
  private readonly transContactService = inject(TransContactService);
  private readonly addrService = inject(AddrService);
  private readonly shareDataService = inject(ShareDataService);
  @Input({ required: true }) kind!: 'bill' | 'shipping';
  /** The order. */
  @Input({ required: true }) owner: Id;
  /** The company whose usual address is offered as long as the order has none of its own. */
  @Input() buyer: Id;
  /** Absent until it has loaded. */
  @Input() addr?: TransfAddr;
  @Output() readonly addrChange = new EventEmitter<TransfAddr>();
  @Output() readonly edit = new EventEmitter<TransfAddr>();
  private latest = 0;

  ngOnChanges({ owner, buyer }: SimpleChanges): void {
    // A change of `addr` alone must not load: with a two-way binding, the parent passes each
    // emitted address back in, and the loading would never end.
    if (owner || buyer) void this.load();
  }

  protected get text(): string {
    const { addr } = this;
    const place = this.shareDataService.checkTransForChina() ? getCNAddrVal : getAddrData;
    return [getTransfAddrData(addr), place(addr)].join('\n').trim();
  }

  async load(): Promise<void> {
    // Numbers this load. If the order changes during load 1, `latest` becomes 2, and load 1 ends
    // without effect however late its replies arrive.
    const request = ++this.latest;
    const stored = await this.ask(this.find());
    // Only `null` leads to the usual address. Another falsy answer, such as `undefined`, passes
    // through and ends the load below, leaving `addr` as it was.
    const addr = stored === null ? await this.findUsual() : stored && (await this.locate(stored));
    if (!addr || request !== this.latest) return;
    this.addr = addr;
    this.addrChange.emit(addr);
  }

  private find() {
    const { owner, transContactService: service } = this;
    return this.kind === 'bill'
      ? service.getProdTransBillContactData(owner)
      : service.getProdTransShippingContactData(owner);
  }

  /**
   * Takes the first contact of the default kind, from the company's own contacts if the buyer is
   * the signed-in user's company, otherwise from those of its customers. Without a buyer or a
   * match the result is an empty address, so that "Edit" is still enabled.
   */
  private async findUsual(): Promise<TransfAddr> {
    const { buyer: owner, transContactService: service } = this;
    const { CONTACT_K_DEFAULT_BILL, CONTACT_K_DEFAULT_SHIPPING } = TypeParam;
    const kind = this.kind === 'bill' ? CONTACT_K_DEFAULT_BILL : CONTACT_K_DEFAULT_SHIPPING;
    const isOwn = owner === this.shareDataService.userSession.owner;
    // The method is picked without its object, hence the `call` with `service` below.
    const contacts = isOwn ? service.getComContactListByAttr : service.getCustContactListByAttr;
    const [found] = owner ? await this.askList(contacts.call(service, { owner, kind })) : [];
    if (!found) return new TransfAddr();
    const { name: contact, tel, mobile, email, addrId } = found;
    return this.locate({ contact, tel, mobile, email, addrId });
  }

  /** Adds the postal address, which is stored apart. */
  private async locate(contact: Partial<TransfAddr>): Promise<TransfAddr> {
    const place = contact.addrId && (await this.ask(this.addrService.getAddrById(contact.addrId)));
    // Later sources win, so the postal address overrides contact fields of the same name. Without
    // an `addrId`, `place` is falsy and adds nothing.
    return Object.assign(new TransfAddr(), contact, place);
  }
}
