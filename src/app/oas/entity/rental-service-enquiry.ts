import { BaseEntity } from '@app/core/entity/base-entity';
import { oneOf } from '@app/core/entity/code';
import { schema } from '@app/core/entity/schema';
import { StatusParam } from '@app/core/entity/status-param';

/** A customer's request to have a rented device looked after. */
export class RentalServiceEnquiry extends BaseEntity {
  enquiryId?: number;
  owner?: number;
  ref?: string;
  stat?: number;
  /** The customer. */
  toId?: number;
  toName?: string;
  /** The device. */
  title = '';
  descri = '';
  rentalContractCustRef?: string;
  /** The reference of the service order that was made from it. */
  rentalServiceCustRef?: string;
  contact?: string;
  /** The contact's phone number. */
  text1?: string;
  /** The address. */
  text8?: string;
  engineerName?: string;
  crtDate?: string;

  static readonly schema = schema<RentalServiceEnquiry>('RentalServiceEnquiry', {
    enquiryId: 'int',
    owner: 'int',
    toId: 'int',
    stat: 'int',
  });
}

/** It can be turned into a service order, or cancelled. */
export const isEnquiryPending = oneOf(StatusParam.COMMON_CREATE);
export const isEnquiryVoid = oneOf(StatusParam.COMMON_UNACTIVE);
export const isEnquiryCloseable = oneOf(StatusParam.COMMON_CREATE, StatusParam.COMMON_ACTIVE);
