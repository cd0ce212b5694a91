import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { ShareDataService } from '@app/core/service/share-data-service';
import { isPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';

/** The id of a new document, named like the parameter of the screen that edits it. */
export type Draft = Reply<{ prodTransId?: number; mnyTransId?: number }>;

/** Creates the drafts that screens of several domains can start. */
@Injectable({ providedIn: 'root' })
export class Drafts {
  private readonly prodTransService = inject(ProdTransService);
  private readonly shareDataService = inject(ShareDataService);

  /** An order runs from the seller to the buyer. The partner can be chosen later. */
  createOrder(transType: number, partner = 0): Reply<ProdTrans> {
    const company = this.shareDataService.userSession.owner;
    const [frId, toId] = isPurchaseTrans(transType) ? [partner, company] : [company, partner];
    return this.prodTransService.createDefaultProdTrans({ transType, frId, toId });
  }
}
