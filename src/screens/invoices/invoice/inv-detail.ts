/*
 * Shows one invoice and offers paying, printing and the shared invoice options. The loaded record
 * drives the screen: its side picks the title and the payment entry, while its approval, status
 * and open amount decide whether that entry appears. Paying happens on a screen of its own, which
 * gets only the invId.
 */
import { Component, inject } from '@angular/core';
import { FuncParam } from '@app/core/entity/func-param';
import { isInvPayable } from '@app/core/entity/status-rules';
import { Inv, isIssued, openAmount } from '@app/fms/entity/inv';
import { RowOption } from '@screens/base/list/row-option';
import { OrderAddresses } from '@screens/shared/address/order-addresses';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { OrderApproval } from '@screens/shared/approval/order-approval';
import { DocumentBookmark } from '@screens/shared/document/document-bookmark';
import { InvoiceOptions } from '@screens/shared/document/invoice-options';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { BaseInvDetail } from '../base-inv-detail';
import { InvFacts } from '../inv-facts';
import { InvHead } from '../inv-head';
import { sideOf } from '../invoice-sides';

/** An invoice that the company has issued or received. */
@Component({
  selector: 'inv-detail',
  templateUrl: './inv-detail.html',
  imports: [
    ActionMenu,
    ApprovalBar,
    DocumentBookmark,
    FooterBar,
    InvFacts,
    InvHead,
    OrderAddresses,
    kit,
  ],
})
export class InvDetail extends BaseInvDetail {
  protected readonly approval = inject(OrderApproval);
  /**
   * Looked up once, when the screen is constructed, and then used for each check in showPayment.
   */
  private readonly payEdit_f = this.funcService.checkCurrUserFuncByVal(FuncParam.PAYEDIT);
  private readonly transForChina = this.shareDataService.checkTransForChina();
  protected readonly openAmount = openAmount;

  /**
   * The two payment entries lead to the same screen and exclude each other through isIssued, so an
   * invoice shows one of them at most.
   */
  override readonly options: RowOption<Inv>[] = [
    {
      text: 'Payment Receiving',
      show: (inv) => this.showPayment(inv) && isIssued(inv),
      run: () => this.gotoPayment(),
    },
    {
      text: 'Payment',
      show: (inv) => this.showPayment(inv) && !isIssued(inv),
      run: () => this.gotoPayment(),
    },
    ...new InvoiceOptions(() => this.close()).options,
    this.printOption((inv) => this.gotoPrintInv(inv)),
  ];

  /**
   * Until the record is there, its side is unknown and the title is neutral. A purchase then
   * becomes "Payment Voucher", or "Expense" where transForChina is set.
   */
  protected get title(): string {
    if (!this.record) return 'Invoice';
    const { title, chinaTitle } = sideOf(this.record);
    return this.transForChina ? chinaTitle : title;
  }

  protected read() {
    return this.invService.getInvByAttr(this.query);
  }

  /** A tax invoice, which a bookmark opens here, is never paid. */
  protected showPayment(inv: Inv): boolean {
    const isCleared = this.approval.isCleared(inv);
    // An open amount of exactly 0 already fails, so nothing is offered once an invoice is settled.
    // A parId marks a tax invoice.
    return this.payEdit_f && isCleared && isInvPayable(inv) && openAmount(inv) > 0 && !inv.parId;
  }

  protected gotoPayment(): Promise<void> {
    return this.navigation.push('InvPayment', { invId: this.invId });
  }

  private gotoPrintInv(inv: Inv): Promise<void> {
    return this.openPdf(this.printService.getInvData(inv), 'invoice_detail.pdf');
  }
}
