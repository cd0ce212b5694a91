import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Id } from '@app/core/util/fields';
import { asOutcome } from '@app/core/util/readers';

@Injectable({ providedIn: 'root' })
export class PickingService {
  private readonly _requestService = inject(RequestService);

  /** Creates the pick order of a delivery order in the given warehouse. */
  gotoPickingByAuto(prodTransfId: Id, frWarehouseId: Id): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'transf/gotoPickingByAuto.action',
      params: {
        'prodTransf.prodTransfId': prodTransfId,
        'prodTransf.frWarehouseId': frWarehouseId,
      },
      read: asOutcome,
    });
  }
}
