/*
 * Reads one address of an order, picked by the order's id and the kind of address, and shows it in
 * a card. The loader's value feeds the card, and its state is projected into the card, below the
 * heading.
 */
import { booleanAttribute, Component, inject, Input } from '@angular/core';
import { Reply, success } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { AddressKind } from '@app/erp/service/addr-service';
import { OrderAddressReader } from '@app/oms/service/order-address-reader';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Piece } from '@screens/base/loading/piece';
import { LoadState } from '@screens/shared/page/load-state';
import { AddressCard } from './address-card';

/** One of an order's addresses, to be read. */
@Component({
  selector: 'address-block',
  imports: [AddressCard, LoadState],
  template: `
    <address-card [heading]="heading" [addr]="loader.value" [withoutEmail]="withoutEmail">
      <load-state [loader]="loader" />
    </address-card>
  `,
})
export class AddressBlock extends Piece<TransfAddr> {
  private readonly orderAddressReader = inject(OrderAddressReader);
  @Input({ required: true }) heading!: string;
  @Input({ required: true }) kind!: AddressKind;
  /** The order's id. */
  @Input({ required: true }) owner: Id;
  @Input({ transform: booleanAttribute }) withoutEmail = false;

  protected async read(owner: number): Reply<TransfAddr> {
    // An order without such an address yields an empty `TransfAddr`, not an absent one. The card
    // takes an absent address for one still loading and would never say "No Data".
    return success((await this.orderAddressReader.find(owner, this.kind)) ?? new TransfAddr());
  }
}
