import { AsyncPipe } from '@angular/common';
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { LookupName } from '@app/erp/entity/lookup-key';
import { payModeChoice } from '@app/erp/entity/system-info';
import { LookupService } from '@app/erp/service/lookup-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { Requester } from '@screens/base/page/requester';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { OrderFormConfig } from './order-form-config';

/** The date, reference, location, class and payment fields of an order form. */
@Component({
  selector: 'order-head',
  imports: [AsyncPipe, formKit, kit],
  templateUrl: './order-head.html',
})
export class OrderHead extends Requester {
  private readonly funcService = inject(FuncService);
  private readonly lookupService = inject(LookupService);
  @Input({ required: true }) order!: ProdTrans;
  @Input({ required: true }) config!: OrderFormConfig;
  /** Emits when the user chooses another location or class. */
  @Output() readonly ascribe = new EventEmitter<void>();

  protected readonly locations = this.lookup('S_K_TRANS_LOCATION_LIST');
  protected readonly classes = this.lookup('S_K_TRANS_CLASS_LIST');
  protected readonly payModes = this.lookup('S_K_TRANS_PAYMODE_LIST').then((modes) =>
    modes?.map(payModeChoice),
  );
  protected readonly Func = FuncParam;

  /** Orders between related companies offer locations and classes whenever the company has any. */
  protected isOffered(func: number, choices?: object[] | null): boolean {
    return this.config.terms ? this.funcService.checkCurrWebSiteFuncByVal(func) : !!choices?.length;
  }

  private lookup<N extends LookupName>(name: N) {
    return this.ask(this.lookupService.get(name));
  }
}
