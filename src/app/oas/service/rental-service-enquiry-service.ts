import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asRecord } from '@app/core/util/readers';
import { RentalServiceEnquiry } from '../entity/rental-service-enquiry';

const CRITERIA: (keyof RentalServiceEnquiry)[] = [
  'toId',
  'rentalContractCustRef',
  'rentalServiceCustRef',
  'stat',
  'frDate',
  'toDate',
];

@Injectable({ providedIn: 'root' })
export class RentalServiceEnquiryService {
  private readonly _requestService = inject(RequestService);

  createRentalServiceEnquiry(params: Params): Reply<RentalServiceEnquiry> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/createRentalServiceEnquiry.action',
      params,
      read: asRecord(RentalServiceEnquiry),
    });
  }

  updateRentalServiceEnquiry(params: Params): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/updateRentalServiceEnquiry.action',
      params,
      read: asMessage,
    });
  }

  getRentalServiceEnquiryByAttr(
    enquiry: Partial<RentalServiceEnquiry>,
  ): Reply<RentalServiceEnquiry> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceEnquiryByAttr.action',
      params: fields('rentalServiceEnquiry', enquiry, ['enquiryId', ...CRITERIA]),
      read: asRecord(RentalServiceEnquiry),
    });
  }

  getRentalServiceEnquiryListCount(enquiry: Partial<RentalServiceEnquiry>): Reply<number> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceEnquiryListCount.action',
      params: fields('rentalServiceEnquiry', enquiry, CRITERIA),
      read: asNumber,
    });
  }

  getRentalServiceEnquiryList(
    enquiry: Partial<RentalServiceEnquiry>,
  ): Reply<RentalServiceEnquiry[]> {
    return this._requestService.requestByPostWithToken({
      url: 'rental/getRentalServiceEnquiryList.action',
      params: fields('rentalServiceEnquiry', enquiry, [...CRITERIA, ...PAGING]),
      read: asList(RentalServiceEnquiry),
    });
  }

  cancelRentalServiceEnquiryList(enquiryIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/cancelRentalServiceEnquiryList.action',
      params: { enquiryIdList },
      read: asMessage,
    });
  }

  enableRentalServiceEnquiryList(enquiryIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/enableRentalServiceEnquiryList.action',
      params: { enquiryIdList },
      read: asMessage,
    });
  }

  reopenRentalServiceEnquiryList(enquiryIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/reopenRentalServiceEnquiryList.action',
      params: { enquiryIdList },
      read: asMessage,
    });
  }

  closeRentalServiceEnquiryList(enquiryIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/closeRentalServiceEnquiryList.action',
      params: { enquiryIdList },
      read: asMessage,
    });
  }

  deleteRentalServiceEnquiryListByStat(enquiryIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'rental/deleteRentalServiceEnquiryListByStat.action',
      params: { enquiryIdList },
      read: asMessage,
    });
  }
}
