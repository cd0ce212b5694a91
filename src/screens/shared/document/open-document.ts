import { byCode, Code } from '@app/core/entity/code';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { Navigation } from '@screens/base/navigation/navigation';
import { isScreen, KnownName } from '@screens/registry';

type Params = (id: number) => object;

interface DocumentScreen {
  screen: KnownName;
  /** Turns the document's id into the screen's parameters. */
  params: Params;
  open: 'push' | 'modal';
}

const page = (screen: KnownName, params: Params): DocumentScreen => ({
  screen,
  params,
  open: 'push',
});
const modal = (screen: KnownName, params: Params): DocumentScreen => ({
  screen,
  params,
  open: 'modal',
});

/** The detail screen for each activity type. */
const screens: Partial<Record<number, DocumentScreen>> = {
  [Type.ACTIVITY_T_PURCHASE]: page('OrderDetail', (prodTransId) => ({ prodTransId })),
  [Type.ACTIVITY_T_SALES]: page('OrderDetail', (prodTransId) => ({ prodTransId })),
  [Type.ACTIVITY_T_QUOTATION]: page('OrderDetail', (prodTransId) => ({ prodTransId })),
  [Type.ACTIVITY_T_INV_SALES]: page('InvDetail', (invId) => ({ invId })),
  [Type.ACTIVITY_T_INV_PURCHASE]: page('InvDetail', (invId) => ({ invId })),
  [Type.ACTIVITY_T_DO_PURCHASE]: page('DODetail', (prodTransfId) => ({ prodTransfId })),
  [Type.ACTIVITY_T_DO_SALES]: page('DODetail', (prodTransfId) => ({ prodTransfId })),
  [Type.ACTIVITY_T_MNY_PAYMENT]: page('PaymentDetail', (mnyTransId) => ({ mnyTransId })),
  [Type.ACTIVITY_T_MNY_RECEIVING]: page('PaymentDetail', (mnyTransId) => ({ mnyTransId })),
  [Type.ACTIVITY_T_SALES_BOOKING]: modal('BookingSalesDetail', (prodTransId) => ({
    currProdTrans: { prodTransId },
  })),
  [Type.ACTIVITY_T_SALES_TAKEAWAY]: modal('TakeawaySalesDetail', (prodTransId) => ({
    currProdTrans: { prodTransId },
  })),
  [Type.ACTIVITY_T_LEAVE]: modal('LeaveDetail', (leveId) => ({ leveId })),
  [Type.ACTIVITY_T_CLAIM]: modal('ClaimDetail', (claimId) => ({ claimId })),
  [Type.ACTIVITY_T_ATTENDANCE]: modal('AttendanceDetail', (attendanceId) => ({ attendanceId })),
  [Type.ACTIVITY_T_PAYROLL]: modal('PayrollDetail', (payrollId) => ({ payrollId })),
  [Type.ACTIVITY_T_FUND]: modal('FundDetail', (fundId) => ({ fundId })),
  [Type.ACTIVITY_T_RENTAL_QUOTA]: modal('RentalQuotaDetail', (rentalQuotaId) => ({
    currRentalQuota: { rentalQuotaId },
  })),
  [Type.ACTIVITY_T_RENTAL_CONTRACT]: modal('RentalContractDetail', (rentalContractId) => ({
    currRentalContract: { rentalContractId },
  })),
  [Type.ACTIVITY_T_RENTAL_SERVICE]: modal('RentalServiceDetail', (rentalServiceId) => ({
    currRentalService: { rentalServiceId },
  })),
};

/** Opens a screen unless it is only planned. */
export function openScreen(navigation: Navigation, screen: KnownName, params: object): void {
  if (isScreen(screen)) void navigation.push(screen, params);
}

/** Whether there is a screen for this kind of document. */
export function isOpenable(type: Code): boolean {
  const found = byCode(screens, type);
  return !!found && isScreen(found.screen);
}

/** Opens the document of an activity. Returns false if it has no screen. */
export function openDocument(
  navigation: Navigation,
  { type, custId = 0 }: Pick<Activity, 'type' | 'custId'>,
): boolean {
  const found = byCode(screens, type);
  if (!found || !isScreen(found.screen)) return false;
  void navigation[found.open](found.screen, found.params(custId));
  return true;
}
