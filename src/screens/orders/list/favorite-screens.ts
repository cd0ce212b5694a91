import { TypeParam as Type } from '@app/core/entity/type-param';
import { ScreensByType } from '@screens/shared/document/open-document';

/** The documents that open from a bookmark. */
export const favoriteScreens: ScreensByType = {
  [Type.FAVORITE_T_PURCHASE]: 'OrderDetail',
  [Type.FAVORITE_T_SALES]: 'OrderDetail',
  [Type.FAVORITE_T_QUOTATION]: 'OrderDetail',
  [Type.FAVORITE_T_INV_PURCHASE]: 'InvDetail',
  [Type.FAVORITE_T_INV_SALES]: 'InvDetail',
  [Type.FAVORITE_T_DO_PURCHASE]: 'DODetail',
  [Type.FAVORITE_T_DO_SALES]: 'DODetail',
  [Type.FAVORITE_T_MNY_PAYMENT]: 'PaymentDetail',
  [Type.FAVORITE_T_MNY_RECEIVING]: 'PaymentDetail',
  [Type.FAVORITE_T_LEAVE]: 'LeaveDetail',
  [Type.FAVORITE_T_CLAIM]: 'ClaimDetail',
  [Type.FAVORITE_T_ATTENDANCE]: 'AttendanceDetail',
  [Type.FAVORITE_T_RENTAL_QUOTA]: 'RentalQuotaDetail',
  [Type.FAVORITE_T_RENTAL_CONTRACT]: 'RentalContractDetail',
  [Type.FAVORITE_T_RENTAL_SERVICE]: 'RentalServiceDetail',
};
