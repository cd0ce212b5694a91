import { inject, Injectable } from '@angular/core';
import { answer, mapReply, Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { UserInfo } from '@app/crm/entity/user-info';
import { UserService } from '@app/crm/service/user-service';
import { UserLocalService } from '@app/erp/service/user-local-service';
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
  private readonly userService = inject(UserService);
  private readonly userLocalService = inject(UserLocalService);

  order({ rentalServiceId, owner }: Partial<RentalService>): Reply<RentalService> {
    return this.rentalServiceService.getRentalServiceByAttr({ rentalServiceId, owner });
  }

  deviceOf({ rentalServiceId }: RentalService): Reply<RentalServiceItm> {
    const query = { rentalServiceId, type: TypeParam.RENTALSERVICEITM_T_DEVICE };
    const reply = this.rentalServiceItmService.getRentalServiceItmList(query);
    return mapReply(reply, (lines) => lines.at(0) ?? new RentalServiceItm());
  }

  engineerOf({ engineer: userId }: RentalService): Reply<UserInfo> {
    if (!userId) return answer(new UserInfo());
    if (!SystemParam.APP_LOCAL_DATA) return this.userService.getStaffByAttr({ userId });
    const reply = this.userLocalService.getUserListByAttr({ userId });
    return mapReply(reply, (staff) => staff.at(0) ?? new UserInfo());
  }
}
