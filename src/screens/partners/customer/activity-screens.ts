import { TypeParam as Type } from '@app/core/entity/type-param';
import { ScreensByType } from '@screens/shared/document/open-document';

/** The documents that open from a partner's history. */
export const activityScreens: ScreensByType = {
  [Type.ACTIVITY_T_PURCHASE]: 'OrderDetail',
  [Type.ACTIVITY_T_SALES]: 'OrderDetail',
  [Type.ACTIVITY_T_QUOTATION]: 'OrderDetail',
  [Type.ACTIVITY_T_INV_SALES]: 'InvDetail',
  [Type.ACTIVITY_T_INV_PURCHASE]: 'InvDetail',
  [Type.ACTIVITY_T_MNY_PAYMENT]: 'PaymentDetail',
  [Type.ACTIVITY_T_MNY_RECEIVING]: 'PaymentDetail',
};
