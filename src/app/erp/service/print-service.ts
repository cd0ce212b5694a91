/*
 * Builds the addresses from which documents can be downloaded, and asks for two print jobs. The
 * public methods that return an address differ in the action, the report type and the keys they
 * hand to one private method, which adds the session's token and joins the query. They send no
 * request themselves; the caller opens the address. The two print job methods go through the base
 * class instead and give its reply.
 */
import { inject, Injectable } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ActionService } from '@app/core/service/action-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Id, Params } from '@app/core/util/fields';
import { asRawText } from '@app/core/util/readers';

interface Order {
  prodTransId?: Id;
}

interface Invoice {
  invId?: Id;
}

/**
 * The addresses under which the server hands out documents as PDF files. Each bears the session's
 * token, so none may be logged.
 */
@Injectable({ providedIn: 'root' })
export class PrintService extends ActionService {
  private readonly _shareDataService = inject(ShareDataService);

  /**
   * For order 7 of owner 12 the query ends in prodTrans.prodTransId=7&prodTrans.owner=12, after
   * the token and the report type.
   */
  getProdTransData({ prodTransId }: Order): string {
    return this.address('trans/download.action', TypeParam.REPORT_T_ORDER, {
      'prodTrans.prodTransId': prodTransId,
      'prodTrans.owner': this.company,
    });
  }

  /**
   * A receipt is asked for by the order's id, sent as inv.transId, and not by an invoice id as in
   * getInvData.
   */
  getProdTransReceiptData({ prodTransId }: Order): string {
    return this.address('trans/download.action', TypeParam.REPORT_T_ORDER_RECEIPT, {
      'inv.transId': prodTransId,
      'inv.owner': this.company,
    });
  }

  /**
   * Only the report type tells this address from that of getProdTransReceiptData.
   */
  getProdTransReceiptCopyData({ prodTransId }: Order): string {
    return this.address('trans/download.action', TypeParam.REPORT_T_ORDER_RECEIPT_COPY, {
      'inv.transId': prodTransId,
      'inv.owner': this.company,
    });
  }

  getInvData({ invId }: Invoice): string {
    return this.address('trans/download.action', TypeParam.REPORT_T_INV, {
      'inv.invId': invId,
      'inv.owner': this.company,
    });
  }

  /**
   * Takes the same keys as getInvData; the report type alone selects the other form.
   */
  getInvChinaData({ invId }: Invoice): string {
    return this.address('trans/download.action', TypeParam.REPORT_T_INVCHINA, {
      'inv.invId': invId,
      'inv.owner': this.company,
    });
  }

  getProdTransfData({ prodTransfId }: { prodTransfId?: Id }): string {
    return this.address('trans/download.action', TypeParam.REPORT_T_DO, {
      'prodTransf.prodTransfId': prodTransfId,
      'prodTransf.owner': this.company,
    });
  }

  getPickTransData({ pickTransId }: { pickTransId?: Id }): string {
    return this.address('trans/download.action', TypeParam.REPORT_T_PO, {
      'pickTrans.pickTransId': pickTransId,
      'pickTrans.owner': this.company,
    });
  }

  /**
   * Sends the same keys as getProdTransData, so the two must keep different report types.
   */
  getRentalSalesData({ prodTransId }: Order): string {
    return this.address('trans/download.action', TypeParam.REPORT_T_RENTAL_SALES, {
      'prodTrans.prodTransId': prodTransId,
      'prodTrans.owner': this.company,
    });
  }

  /**
   * Rental documents have their own download action, and their keys bear the prefix of the entity,
   * as in the two methods that follow.
   */
  getRentalQuotaData({ rentalQuotaId }: { rentalQuotaId?: Id }): string {
    return this.address('rental/download.action', TypeParam.REPORT_T_RENTAL_QUOTA, {
      'rentalQuota.rentalQuotaId': rentalQuotaId,
      'rentalQuota.owner': this.company,
    });
  }

  getRentalContractData({ rentalContractId }: { rentalContractId?: Id }): string {
    return this.address('rental/download.action', TypeParam.REPORT_T_RENTAL_CONTRACT, {
      'rentalContract.rentalContractId': rentalContractId,
      'rentalContract.owner': this.company,
    });
  }

  getRentalServiceData({ rentalServiceId }: { rentalServiceId?: Id }): string {
    return this.address('rental/download.action', TypeParam.REPORT_T_RENTAL_SERVICE, {
      'rentalService.rentalServiceId': rentalServiceId,
      'rentalService.owner': this.company,
    });
  }

  getPayrollData({ payrollId }: { payrollId?: Id }): string {
    return this.address('payroll/download.action', TypeParam.REPORT_T_MNY_PAYROLL, {
      'payroll.payrollId': payrollId,
      'payroll.owner': this.company,
    });
  }

  /**
   * The ids come as one ready-made string and go out under a key without a prefix; the owner is
   * still sent beside them.
   */
  getPayrollListData(payrollIdList: string): string {
    return this.address('payroll/download.action', TypeParam.REPORT_T_MNY_PAYROLL_LIST, {
      payrollIdList,
      'payroll.owner': this.company,
    });
  }

  /** The days are the first and the last of the period, joined by an underscore. */
  getIncomeStmtData(stmtIdList: string, reportDateList: string): string {
    // No owner is among the keys of the three financial reports; apart from the type and the
    // token, the query holds just what the caller passes.
    return this.address('report/download.action', TypeParam.REPORT_T_INCOMESTATEMENT, {
      stmtIdList,
      reportDateList,
    });
  }

  getBalanceSheetData(stmtIdList: string, reportDateList: string): string {
    return this.address('report/download.action', TypeParam.REPORT_T_BALANCESHEET, {
      stmtIdList,
      reportDateList,
    });
  }

  /**
   * Unlike the other two reports, this one takes no statement ids.
   */
  getCashFlowsData(reportDateList: string): string {
    return this.address('report/download.action', TypeParam.REPORT_T_CASH_FLOWS, {
      reportDateList,
    });
  }

  /**
   * Has an action of its own, and sends a fixed count of 1 with the id.
   */
  getTransSeq({ transSeqId }: { transSeqId?: Id }): string {
    return this.address(
      'qrcode/downloadTransSeq.action',
      TypeParam.REPORT_T_QRCODE_REF_TRANSSEQ_SALES,
      {
        'transSeq.transSeqId': transSeqId,
        'transSeq.owner': this.company,
        'qrCode.count': 1,
      },
    );
  }

  /**
   * As an arrow function in a field, it keeps its `this` when handed on as a callback. The order's
   * id again goes out as inv.transId, here without an owner or a report type.
   */
  getOrderReceiptPrintJob = ({ prodTransId }: Order) =>
    this.ask('print/getOrderReceiptPrintJob.action', asRawText, { 'inv.transId': prodTransId });
  getOrderReceiptCopyPrintJob = ({ prodTransId }: Order) =>
    this.ask('print/getOrderReceiptCopyPrintJob.action', asRawText, { 'inv.transId': prodTransId });

  /**
   * Read from the session at each call, so an address built after another user signs in bears that
   * user's owner.
   */
  private get company(): number {
    return this._shareDataService.userSession.owner;
  }

  /**
   * The token is read at the moment of the call, so build an address just before it is used rather
   * than keep it across sign-ins. The base and the action are joined with nothing between them, so
   * the base must bring its own final slash. The keys are spread last, and one named `type` or
   * `accessToken` would replace the value set here.
   */
  private address(action: string, type: number, keys: Params): string {
    const params = { accessToken: SystemParam.APP_TOKEN, type, ...keys };
    const query = Object.entries(params).map(([name, value]) => `${name}=${value}`);
    return `${SystemParam.APP_ACTION}${action}?${query.join('&')}`;
  }
}
