import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Params } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { RentalContractInstallItm } from '../entity/rental-contract-install-itm';

@Injectable({ providedIn: 'root' })
export class RentalContractItmService {
  private readonly _requestService = inject(RequestService);

  /** The installed devices that are due for a meter reading. */
  getOwnerRentalContractInstallItmListForPendingReading(
    params: Params = {},
  ): Reply<RentalContractInstallItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getOwnerRentalContractInstallItmListForPendingReading.action',
      params,
      read: asList(RentalContractInstallItm),
    });
  }
}
