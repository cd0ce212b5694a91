/*
 * Turns a document's id into the parameters its screen expects, so a caller can open a document
 * knowing just the screen's name and the id. The type check against the registry rejects an
 * unknown screen or a wrongly named parameter.
 */
import { ScreenName, ScreenParams } from './registry';

/** The screens that show a document, each with the parameters that name the document's id. */
export const documentScreens = {
  OrderDetail: (prodTransId) => ({ prodTransId }),
  InvDetail: (invId) => ({ invId }),
  DODetail: (prodTransfId) => ({ prodTransfId }),
  PaymentDetail: (mnyTransId) => ({ mnyTransId }),
  OtherMnyTransDetail: (mnyTransId) => ({ mnyTransId }),
  // This screen takes a document object instead of a bare id: 7 becomes { currProdTrans: {
  // prodTransId: 7 } }, whereas OrderDetail gets { prodTransId: 7 }.
  BookingSalesDetail: (prodTransId) => ({ currProdTrans: { prodTransId } }),
  TakeawaySalesDetail: (prodTransId) => ({ currProdTrans: { prodTransId } }),
  LeaveDetail: (leveId) => ({ leveId }),
  ClaimDetail: (claimId) => ({ claimId }),
  AttendanceDetail: (attendanceId) => ({ attendanceId }),
  PayrollDetail: (payrollId) => ({ payrollId }),
  FundDetail: (fundId) => ({ fundId }),
  RentalQuotaDetail: (rentalQuotaId) => ({ currRentalQuota: { rentalQuotaId } }),
  RentalContractDetail: (rentalContractId) => ({ currRentalContract: { rentalContractId } }),
  RentalServiceDetail: (rentalServiceId) => ({ currRentalService: { rentalServiceId } }),
} satisfies { [N in ScreenName]?: (id: number) => ScreenParams<N> };

/**
 * Stays limited to the names listed above, because "satisfies" checks the table without widening
 * its keys.
 */
export type DocumentScreen = keyof typeof documentScreens;
