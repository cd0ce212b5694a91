/*
 * Shows the log of one product ID through the inherited list and its template, adding only the id
 * and the rule for checking.
 */
import { Component } from '@angular/core';
import { ProdCode } from '@app/pms/entity/prod-code';
import { ProdCodeLog } from '@app/pms/entity/prod-code-log';
import { Needed } from '@screens/base/navigation/params';
import { kit } from '@screens/shared/page/kit';
import { ProdCodeLogList } from './prod-code-log-list';

@Component({
  selector: 'prod-code-detail',
  templateUrl: './prod-code-log-list.html',
  imports: [kit],
})
export class ProdCodeDetail extends ProdCodeLogList {
  currProdCode!: Needed<ProdCode>;

  protected get prodCodeId(): number {
    // A record without an id is asked for as 0.
    return this.currProdCode.prodCodeId ?? 0;
  }

  /** An event within one side has nothing to check. */
  protected override isCheckable({ frId, toId }: ProdCodeLog): boolean {
    // From 4 to 9 can be checked, from 4 to 4 cannot.
    return frId !== toId;
  }
}
