import { TypeParam as Type } from '@app/core/entity/type-param';
import { KnownName } from './registry';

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
export const documentScreens: Partial<Record<number, DocumentScreen>> = {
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
