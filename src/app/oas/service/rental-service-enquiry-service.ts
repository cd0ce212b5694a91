import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asNumber } from '@app/core/util/readers';
import { RentalServiceEnquiry } from '../entity/rental-service-enquiry';

@Injectable({ providedIn: 'root' })
export class RentalServiceEnquiryService {
  private readonly _requestService = inject(RequestService);

  getRentalServiceEnquiryListCount(enquiry: RentalServiceEnquiry): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceEnquiryListCount.action',
      params: fields('rentalServiceEnquiry', enquiry, [
        'toId',
        'rentalContractCustRef',
        'rentalServiceCustRef',
        'stat',
        'frDate',
        'toDate',
      ]),
      read: asNumber,
    });
  }
}
