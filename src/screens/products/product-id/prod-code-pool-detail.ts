/*
 * Shows the log of the product ID that a pool entry refers to, using the list and template of its
 * base class.
 */
import { Component } from '@angular/core';
import { ProdCodePool } from '@app/pms/entity/prod-code-pool';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';
import { ProdCodeLogList } from './prod-code-log-list';

@Component({
  selector: 'prod-code-pool-detail',
  templateUrl: './prod-code-log-list.html',
  imports: [kit],
})
export class ProdCodePoolDetail extends ProdCodeLogList {
  currProdCodePool!: Needed<ProdCodePool>;

  protected get prodCodeId(): number {
    // An entry without a product ID gives 0, which makes the base class close the screen.
    return this.currProdCodePool.prodCodeId ?? 0;
  }
}
