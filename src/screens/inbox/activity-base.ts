import { Directive } from '@angular/core';
import { byCode } from '@app/core/entity/code';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { SessionPage } from '@screens/base/page/session-page';
import { isOpenable, openDocument, ScreensByType } from '@screens/shared/document/open-document';

const screens: ScreensByType = {
  [Type.ACTIVITY_T_PURCHASE]: 'OrderDetail',
  [Type.ACTIVITY_T_SALES]: 'OrderDetail',
  [Type.ACTIVITY_T_INV_SALES]: 'InvDetail',
  [Type.ACTIVITY_T_INV_PURCHASE]: 'InvDetail',
  [Type.ACTIVITY_T_DO_PURCHASE]: 'DODetail',
  [Type.ACTIVITY_T_DO_SALES]: 'DODetail',
  [Type.ACTIVITY_T_MNY_PAYMENT]: 'PaymentDetail',
  [Type.ACTIVITY_T_MNY_RECEIVING]: 'PaymentDetail',
  [Type.ACTIVITY_T_MNY_OTHER_EXPENSE]: 'OtherMnyTransDetail',
  [Type.ACTIVITY_T_MNY_OTHER_INCOME]: 'OtherMnyTransDetail',
  [Type.ACTIVITY_T_LEAVE]: 'LeaveDetail',
  [Type.ACTIVITY_T_ATTENDANCE]: 'AttendanceDetail',
  [Type.ACTIVITY_T_CLAIM]: 'ClaimDetail',
  [Type.ACTIVITY_T_PAYROLL]: 'PayrollDetail',
  [Type.ACTIVITY_T_FUND]: 'FundDetail',
  [Type.ACTIVITY_T_RENTAL_QUOTA]: 'RentalQuotaDetail',
  [Type.ACTIVITY_T_RENTAL_CONTRACT]: 'RentalContractDetail',
  [Type.ACTIVITY_T_RENTAL_SERVICE]: 'RentalServiceDetail',
};

/** The base of the screens that list notices. */
@Directive()
export abstract class ActivityBase extends SessionPage {
  protected hasDetail({ type }: Activity): boolean {
    return isOpenable(byCode(screens, type));
  }

  protected gotoActivityDetail({ type, custId }: Activity): void {
    openDocument(this.navigation, byCode(screens, type), custId);
  }
}
