/*
 * Gives the lists of approval steps their way to the documents behind the steps. One table maps a
 * step's type to a screen name; `hasDetail` and `gotoAuditDetail` both read it, so a row offers a
 * detail exactly when a screen is known.
 */
import { Directive } from '@angular/core';
import { byCode } from '@app/core/entity/code';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Audit } from '@app/crm/entity/audit';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { openDocument, ScreensByType } from '@screens/shared/document/open-document';

/**
 * Several types may share a screen. A type without an entry, such as `AUDITREL_T_CHINA_SALES_INV`,
 * is listed but has no detail.
 */
const screens: ScreensByType = {
  [Type.AUDITREL_T_PURCHASE]: 'OrderDetail',
  [Type.AUDITREL_T_SALES]: 'OrderDetail',
  [Type.AUDITREL_T_QUOTATION]: 'OrderDetail',
  [Type.AUDITREL_T_PURCHASE_INV]: 'InvDetail',
  [Type.AUDITREL_T_SALES_INV]: 'InvDetail',
  [Type.AUDITREL_T_PURCHASE_DO]: 'DODetail',
  [Type.AUDITREL_T_SALES_DO]: 'DODetail',
  [Type.AUDITREL_T_PURCHASE_PAYMENT]: 'PaymentDetail',
  [Type.AUDITREL_T_SALES_PAYMENT]: 'PaymentDetail',
  [Type.AUDITREL_T_LEAVE]: 'LeaveDetail',
  [Type.AUDITREL_T_ATTENDANCE]: 'AttendanceDetail',
  [Type.AUDITREL_T_CLAIM]: 'ClaimDetail',
  [Type.AUDITREL_T_CLAIM_VERIFIER]: 'ClaimDetail',
  [Type.AUDITREL_T_NONHR_CLAIM]: 'ClaimDetail',
  [Type.AUDITREL_T_NONHR_CLAIM_VERIFIER]: 'ClaimDetail',
  [Type.AUDITREL_T_PAYROLL]: 'PayrollDetail',
  [Type.AUDITREL_T_FUND]: 'FundDetail',
  [Type.AUDITREL_T_RENTAL_QUOTA]: 'RentalQuotaDetail',
  [Type.AUDITREL_T_RENTAL_CONTRACT]: 'RentalContractDetail',
  [Type.AUDITREL_T_OTHER_EXPENSE]: 'OtherMnyTransDetail',
  [Type.AUDITREL_T_OTHER_INCOME]: 'OtherMnyTransDetail',
};

/** The base of the screens that list approval steps. */
@Directive()
export abstract class AuditBase extends WholeListPage<Audit> {
  protected hasDetail({ type }: Audit): boolean {
    return !!byCode(screens, type);
  }

  /**
   * `custId` is the id of the step's document: for a quotation it reaches `OrderDetail` as
   * `prodTransId`. `AuditList` binds the tap on each row, so this also runs for types without a
   * screen.
   */
  protected gotoAuditDetail({ type, custId }: Audit): void {
    openDocument(this.navigation, byCode(screens, type), custId);
  }
}
