/*
 * Sends service enquiries to the server, finds them, and moves them between states in bulk. One
 * list of criteria feeds the lookup, the count and the paged list, so the three filter on the same
 * fields. Creating and updating take ready-made parameters, while the state changes take only ids.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asNumber, asRecord } from '@app/core/util/readers';
import { RentalServiceEnquiry } from '../entity/rental-service-enquiry';

/**
 * The type annotation makes the compiler reject a name that isn't a key of the enquiry. A
 * criterion added here reaches all three queries at once.
 */
const CRITERIA: (keyof RentalServiceEnquiry)[] = [
  'toId',
  'rentalContractCustRef',
  'rentalServiceCustRef',
  'stat',
  'frDate',
  'toDate',
];

@Injectable({ providedIn: 'root' })
export class RentalServiceEnquiryService extends ActionService {
  /**
   * The reply is read as the enquiry itself, whereas the update below is answered with a message
   * only.
   */
  createRentalServiceEnquiry = (params: Params) =>
    this.ask('rental/createRentalServiceEnquiry.action', asRecord(RentalServiceEnquiry), params);
  updateRentalServiceEnquiry = (params: Params) =>
    this.ask('rental/updateRentalServiceEnquiry.action', asMessage, params);

  getRentalServiceEnquiryByAttr = (enquiry: Partial<RentalServiceEnquiry>) =>
    this.ask(
      'rental/getRentalServiceEnquiryByAttr.action',
      asRecord(RentalServiceEnquiry),
      fields('rentalServiceEnquiry', enquiry, ['enquiryId', ...CRITERIA]),
    );

  /**
   * Paging is left out, so the number can cover all pages of the matching list. Pass the same
   * criteria to both calls, or the count won't fit the rows.
   */
  getRentalServiceEnquiryListCount = (enquiry: Partial<RentalServiceEnquiry>) =>
    this.ask(
      'rental/getRentalServiceEnquiryListCount.action',
      asNumber,
      fields('rentalServiceEnquiry', enquiry, CRITERIA),
    );

  getRentalServiceEnquiryList = (enquiry: Partial<RentalServiceEnquiry>) =>
    this.ask(
      'rental/getRentalServiceEnquiryList.action',
      asList(RentalServiceEnquiry),
      fields('rentalServiceEnquiry', enquiry, [...CRITERIA, ...PAGING]),
    );

  /**
   * This and the other state changes send the same `enquiryIdList` key, so the action alone names
   * the new state.
   */
  cancelRentalServiceEnquiryList = (enquiryIdList: Ids) =>
    this.ask('rental/cancelRentalServiceEnquiryList.action', asMessage, { enquiryIdList });
  enableRentalServiceEnquiryList = (enquiryIdList: Ids) =>
    this.ask('rental/enableRentalServiceEnquiryList.action', asMessage, { enquiryIdList });
  reopenRentalServiceEnquiryList = (enquiryIdList: Ids) =>
    this.ask('rental/reopenRentalServiceEnquiryList.action', asMessage, { enquiryIdList });
  closeRentalServiceEnquiryList = (enquiryIdList: Ids) =>
    this.ask('rental/closeRentalServiceEnquiryList.action', asMessage, { enquiryIdList });
  deleteRentalServiceEnquiryListByStat = (enquiryIdList: Ids) =>
    this.ask('rental/deleteRentalServiceEnquiryListByStat.action', asMessage, { enquiryIdList });
}
