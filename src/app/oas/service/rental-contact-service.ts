import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asOptional } from '@app/core/util/readers';
import { TransfAddr } from '@app/wms/entity/transf-addr';

/** The site contact of a quotation, a contract, a device or a service order. */
@Injectable({ providedIn: 'root' })
export class RentalContactService extends ActionService {
  getRentalContactDataByAttr = (transfAddr: Partial<TransfAddr>) =>
    this.ask(
      'transf/getTransfAddrByAttr.action',
      asOptional(TransfAddr),
      fields('transfAddr', transfAddr, ['transfId', 'transfType', 'type']),
    );
}
