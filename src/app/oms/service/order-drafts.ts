import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { ShareDataService } from '@app/core/service/share-data-service';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '../entity/prod-trans';
import { ProdTransService } from './prod-trans-service';

/** Creates the draft of an order between the user's company and a partner. */
@Injectable({ providedIn: 'root' })
export class OrderDrafts {
  private readonly prodTransService = inject(ProdTransService);
  private readonly shareDataService = inject(ShareDataService);

  /** An order runs from the seller to the buyer. The partner can be chosen later. */
  create(transType: number, partner = 0): Reply<ProdTrans> {
    const company = this.shareDataService.userSession.owner;
    const [frId, toId] = isPurchaseTrans(transType) ? [partner, company] : [company, partner];
    return this.prodTransService.createDefaultProdTrans({ transType, frId, toId });
  }
}
