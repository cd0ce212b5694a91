import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asMessage } from '@app/core/util/readers';
import { Invt } from '@app/wms/entity/invt';

/** Product IDs: codes of which each stands for one piece. */
@Injectable({ providedIn: 'root' })
export class ProdCodeService {
  private readonly _requestService = inject(RequestService);

  createProdCodeListByInvt(invt: Invt): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/createProdCodeListByInvt.action',
      params: fields('invt', invt, ['invtId']),
      read: asMessage,
    });
  }
}
