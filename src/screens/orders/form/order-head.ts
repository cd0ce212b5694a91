import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { LookupService } from '@app/erp/service/lookup-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { preload } from '@screens/base/loading/loader';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { OrderFormConfig } from './order-form-config';

/** The date, reference, location, class and payment fields of an order form. */
@Component({
  selector: 'order-head',
  imports: [formKit, kit],
  templateUrl: './order-head.html',
})
export class OrderHead {
  private readonly funcService = inject(FuncService);
  private readonly lookupService = inject(LookupService);
  @Input({ required: true }) order!: ProdTrans;
  @Input({ required: true }) config!: OrderFormConfig;
  /** Emits when the user chooses another location or class. */
  @Output() readonly ascribe = new EventEmitter<void>();

  protected readonly locations = preload(() => this.lookupService.get('S_K_TRANS_LOCATION_LIST'));
  protected readonly classes = preload(() => this.lookupService.get('S_K_TRANS_CLASS_LIST'));
  protected readonly payModes = preload(() => this.lookupService.getPayModeChoices());
  protected readonly Func = FuncParam;

  /** Orders between related companies offer locations and classes whenever the company has any. */
  protected isOffered(func: number, choices: { value?: unknown[] }): boolean {
    if (this.config.terms) return this.funcService.checkCurrWebSiteFuncByVal(func);
    return choices.value?.length !== 0;
  }
}
