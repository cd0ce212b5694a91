/*
 * Finds the screen for a scanned document by its type and opens it with the document's `custId`.
 * The shared trade screens are tried first, then the kinds listed here, which open as a modal. A
 * type found in neither gives false, which `BusinessPage` answers with an alert.
 */
import { byCode } from '@app/core/entity/code';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { Navigation } from '@screens/base/navigation/navigation';
import { openDocument, ScreensByType, tradeScreens } from '@screens/shared/document/open-document';

/**
 * A type that is also in `tradeScreens` would open from there, since that map is tried first.
 */
const modals: ScreensByType = {
  [Type.ACTIVITY_T_SALES_BOOKING]: 'BookingSalesDetail',
  [Type.ACTIVITY_T_SALES_TAKEAWAY]: 'TakeawaySalesDetail',
  [Type.ACTIVITY_T_LEAVE]: 'LeaveDetail',
  [Type.ACTIVITY_T_CLAIM]: 'ClaimDetail',
  [Type.ACTIVITY_T_ATTENDANCE]: 'AttendanceDetail',
  [Type.ACTIVITY_T_PAYROLL]: 'PayrollDetail',
  [Type.ACTIVITY_T_FUND]: 'FundDetail',
  [Type.ACTIVITY_T_RENTAL_QUOTA]: 'RentalQuotaDetail',
  [Type.ACTIVITY_T_RENTAL_CONTRACT]: 'RentalContractDetail',
  [Type.ACTIVITY_T_RENTAL_SERVICE]: 'RentalServiceDetail',
};

/** Opens the document whose number was scanned. Returns false if a scan doesn't open its kind. */
export function openScannedDocument(navigation: Navigation, { type, custId }: Activity): boolean {
  // `||` stops at the first success, so one scan opens at most one screen.
  return (
    openDocument(navigation, byCode(tradeScreens, type), custId) ||
    openDocument(navigation, byCode(modals, type), custId, 'modal')
  );
}
