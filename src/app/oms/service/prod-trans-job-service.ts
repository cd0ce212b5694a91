import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Id } from '@app/core/util/fields';
import { asMessage } from '@app/core/util/readers';

/** The kitchen jobs of orders. */
@Injectable({ providedIn: 'root' })
export class ProdTransJobService {
  private readonly _requestService = inject(RequestService);

  /** Creates the jobs that are missing from an order. */
  startCheckTransJob(prodTransId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'trans/startCheckTransJob.action',
      params: { prodTransId },
      read: asMessage,
    });
  }
}
