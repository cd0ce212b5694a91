/*
 * Shows one tax invoice and offers deleting, printing and, once it is approved, entering its
 * number. The rights are looked up for the side of the invoice at hand through sideOf, because
 * sales and purchases have different ones. Reading goes through invChinaService, but deletion goes
 * through the inherited invService.
 */
import { Component, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { isAuditable, isInvDeleteable } from '@app/core/entity/status-rules';
import { Inv } from '@app/fms/entity/inv';
import { InvChinaService } from '@app/fms/service/inv-china-service';
import { RowOption } from '@screens/base/list/row-option';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { DocumentBookmark } from '@screens/shared/document/document-bookmark';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { BaseInvDetail } from '../base-inv-detail';
import { InvFacts } from '../inv-facts';
import { InvHead } from '../inv-head';
import { sideOf } from '../invoice-sides';

const { COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

/** A tax invoice of a company in China. */
@Component({
  selector: 'inv-china-detail',
  templateUrl: './inv-china-detail.html',
  imports: [ActionMenu, ApprovalBar, DocumentBookmark, FooterBar, InvFacts, InvHead, kit],
})
export class InvChinaDetail extends BaseInvDetail {
  private readonly invChinaService = inject(InvChinaService);
  protected readonly isAuditable = isAuditable;

  override readonly options: RowOption<Inv>[] = [
    {
      text: 'Delete',
      color: 'danger',
      // The right for one side doesn't cover the other: a sale needs INV_CHINA_EDIT, a purchase
      // INV_CHINA_EXPENSE_EDIT. The status rule has to agree as well.
      show: (inv) =>
        this.funcService.checkCurrUserFuncByVal(sideOf(inv).taxDeleteRight) && isInvDeleteable(inv),
      run: () => this.deleteCurrInv(),
    },
    this.printOption((inv) => this.gotoPrintInvChina(inv)),
  ];

  protected read() {
    return this.invChinaService.getChinaInvByAttr(this.query);
  }

  /** An approved tax invoice that isn't void gets its number from who has the right for its side. */
  protected showUpdateRef(inv: Inv): boolean {
    const editInvRef = this.funcService.checkCurrUserFuncByVal(sideOf(inv).taxNumberRight);
    // Approval is read from statAudit and voidness from stat. They are separate fields, so an
    // invoice can be approved and void at once, and needs both checks.
    return editInvRef && inv.statAudit === COMMON_ACTIVE && inv.stat !== COMMON_UNACTIVE;
  }

  protected gotoUpdateInvRef(): Promise<void> {
    return this.navigation.push('InvChinaRefUpdate', { invId: this.invId });
  }

  private deleteCurrInv(): Promise<void> {
    return this.changeAndClose(this.invService.deleteInvList(this.invId));
  }

  private gotoPrintInvChina(inv: Inv): Promise<void> {
    return this.openPdf(this.printService.getInvChinaData(inv), 'inv_china_detail.pdf');
  }
}
