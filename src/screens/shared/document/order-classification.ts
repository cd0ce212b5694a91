import { Component, inject, Input } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { success } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { TransClassService } from '@app/fms/service/trans-class-service';
import { TransLocationService } from '@app/fms/service/trans-location-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Piece } from '@screens/base/loading/piece';
import { DetailLine } from '../page/detail-line';
import { LoadState } from '../page/load-state';

/** The location and the class of an order as rows of a card, where the company uses them. */
@Component({
  selector: 'order-classification',
  imports: [DetailLine, LoadState],
  template: `
    <load-state [loader]="loader" />
    @if (always || showLocation) {
      <detail-line label="Location" [text]="loader.value?.transLocation" />
    }
    @if (always || showClass) {
      <detail-line label="Class" [text]="loader.value?.transClass" />
    }
  `,
})
export class OrderClassification extends Piece<{ transLocation?: string; transClass?: string }> {
  private readonly transLocationService = inject(TransLocationService);
  private readonly transClassService = inject(TransClassService);
  private readonly funcService = inject(FuncService);
  @Input({ required: true }) order!: ProdTrans;
  /** Shows both rows even where the company uses neither. */
  @Input() always = false;
  protected readonly showLocation = this.funcService.checkCurrWebSiteFuncByVal(
    FuncParam.SYSTEM_TRANSLOCATION_SETTING,
  );
  protected readonly showClass = this.funcService.checkCurrWebSiteFuncByVal(
    FuncParam.SYSTEM_TRANSCLASS_SETTING,
  );

  get owner(): Id {
    return this.order.prodTransId;
  }

  /** The server refuses a location or class that was deleted; it then has no name. */
  protected async read() {
    const { transLocationId, transClassId } = this.order;
    const [location, transClass] = await Promise.all([
      transLocationId ? this.transLocationService.getTransLocationById(transLocationId) : undefined,
      transClassId ? this.transClassService.getTransClassById(transClassId) : undefined,
    ]);
    return success({ transLocation: location?.data?.name, transClass: transClass?.data?.name });
  }
}
