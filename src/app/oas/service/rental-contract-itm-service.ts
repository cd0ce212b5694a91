import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { Params } from '@app/core/util/fields';

@Injectable({ providedIn: 'root' })
export class RentalContractItmService {
  private readonly _requestService = inject(RequestService);

  /** The installed devices that are due for a meter reading. */
  getOwnerRentalContractInstallItmListForPendingReading(
    params: Params = {},
  ): Reply<{ RentalContractInstallItm: object[] }> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getOwnerRentalContractInstallItmListForPendingReading.action',
      params,
    });
  }
}
