import { Component, inject, Input, OnChanges } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { getTimeWithoutSecondFromDB } from '@app/core/util/data-converter';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { Loader } from '@screens/base/loading/loader';

/**
 * How many guests a booking is for, and when they come. It stands in a row that is tapped, so it
 * has no "Try Again": it loads again with its list.
 */
@Component({
  selector: 'booking-party',
  imports: [TranslatePipe],
  template: `
    @if (loader.value; as attr) {
      <div class="ends">
        <p>{{ 'Persons' | translate }}: {{ attr.num2 }}</p>
        <p>{{ 'Booking Time' | translate }}: {{ timeOf(attr.date1) }}</p>
      </div>
    } @else if (loader.error; as error) {
      <p>{{ error | translate }}</p>
    }
  `,
})
export class BookingParty implements OnChanges {
  private readonly prodTransService = inject(ProdTransService);
  @Input({ required: true }) booking!: ProdTrans;
  protected readonly timeOf = getTimeWithoutSecondFromDB;
  protected readonly loader = new Loader(() =>
    this.prodTransService.getProdTransAttrByAttr({ prodTransId: this.booking.prodTransId }),
  );

  ngOnChanges(): void {
    if (this.loader.value?.prodTransId !== this.booking.prodTransId) this.loader.clear();
    void this.loader.load();
  }
}
