import { inject, Injectable } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { RentalService } from '@app/oas/entity/rental-service';
import { RentalServiceItm } from '@app/oas/entity/rental-service-itm';
import { RentalServiceItmService } from '@app/oas/service/rental-service-itm-service';
import { RentalServiceService } from '@app/oas/service/rental-service-service';

export const SERVICE_CONTACT = {
  transfType: TypeParam.TRANSFADDR_T_RENTAL_SERVICE_CONTACT,
  type: TypeParam.ADDR_T_RENTAL_SERVICE_CONTACT,
};

/** Reads a service order and what is kept beside it. What it lacks is answered as a new record. */
@Injectable({ providedIn: 'root' })
export class ServiceReader {
  private readonly rentalServiceService = inject(RentalServiceService);
  private readonly rentalServiceItmService = inject(RentalServiceItmService);

  order({ rentalServiceId, owner }: Partial<RentalService>): Reply<RentalService> {
    return this.rentalServiceService.getRentalServiceByAttr({ rentalServiceId, owner });
  }

  deviceOf({ rentalServiceId }: Partial<RentalService>): Reply<RentalServiceItm> {
    const query = { rentalServiceId, type: TypeParam.RENTALSERVICEITM_T_DEVICE };
    const reply = this.rentalServiceItmService.getRentalServiceItmList(query);
    return mapReply(reply, (lines) => lines.at(0) ?? new RentalServiceItm());
  }
}
