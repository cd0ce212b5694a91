import { Component, inject, Input } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { RentalService } from '@app/oas/entity/rental-service';
import { RentalServiceItm } from '@app/oas/entity/rental-service-itm';
import { RentalServiceItmService } from '@app/oas/service/rental-service-itm-service';
import { ListSection } from '@screens/base/list/list-section';
import { SectionCard } from '@screens/shared/list/section-card';
import { kit } from '@screens/shared/page/kit';

/** The parts and consumables of a service order. */
@Component({
  selector: 'service-parts',
  imports: [SectionCard, kit],
  template: `
    <section-card [section]="this">
      <ion-item
        *row="loader; let part"
        [button]="!readonly"
        [detail]="false"
        (click)="readonly || edit(part)"
      >
        <ion-label>
          <h3>{{ part.prodName }}</h3>
          <div class="ends">
            <p>{{ 'Qty.' | translate }} {{ part.qtyProd }}</p>
            <span class="amount">{{ part.price | price }}</span>
          </div>
        </ion-label>
      </ion-item>
    </section-card>
  `,
})
export class ServiceParts extends ListSection<RentalServiceItm> {
  private readonly rentalServiceItmService = inject(RentalServiceItmService);
  @Input({ required: true }) order!: RentalService;

  readonly heading = 'Service Item';
  readonly addText = 'Add';
  readonly options = [this.deleteOption];

  get owner(): Id {
    return this.order.rentalServiceId;
  }

  protected read(rentalServiceId: number): Reply<RentalServiceItm[]> {
    return this.rentalServiceItmService.getRentalServiceItmListForProdServ({ rentalServiceId });
  }

  protected openEditor(currRentalServiceItm?: RentalServiceItm): Promise<unknown> {
    const params = { currRentalService: this.order, currRentalServiceItm };
    return this.navigation.modal('RentalServiceItmEdit', params);
  }

  protected delete({ rentalServiceItmId }: RentalServiceItm): Reply {
    return this.rentalServiceItmService.deleteRentalServiceItmList(rentalServiceItmId);
  }
}
