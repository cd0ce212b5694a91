import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asOptional } from '@app/core/util/readers';
import { TransfAddr } from '@app/wms/entity/transf-addr';

/** The site contact of a quotation, a contract, a device or a service order. */
@Injectable({ providedIn: 'root' })
export class RentalContactService {
  private readonly _requestService = inject(RequestService);

  getRentalContactDataByAttr(transfAddr: Partial<TransfAddr>): Reply<TransfAddr | null> {
    return this._requestService.requestByPostWithToken({
      url: 'transf/getTransfAddrByAttr.action',
      params: fields('transfAddr', transfAddr, ['transfId', 'transfType', 'type']),
      read: asOptional(TransfAddr),
    });
  }
}
