import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asOptional } from '@app/core/util/readers';
import { RentalRel } from '../entity/rental-rel';

@Injectable({ providedIn: 'root' })
export class RentalRelService {
  private readonly _requestService = inject(RequestService);

  getRentalRelByAttr(rentalRel: RentalRel): Reply<RentalRel | null> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalRelByAttr.action',
      params: fields('rentalRel', rentalRel, ['rentalRelId', 'rentalId', 'type']),
      read: asOptional(RentalRel),
    });
  }
}
