/*
 * Shows one transfer and works out which step the user may take next. The record is fetched by
 * prodTransfId, and getters derive the tabs and the next action from it, the approval state and
 * the user's rights, so these can't go stale. The chosen tab is the one piece of view state kept
 * here, and loading clears it. Actions that change the transfer hand their service reply to
 * changeAndLoad when the document stays of interest, or to changeAndClose after a cancel or
 * delete.
 */
import { Component, inject, viewChild } from '@angular/core';
import { car } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { PrintService } from '@app/erp/service/print-service';
import { isOutgoing, ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { RowOption } from '@screens/base/list/row-option';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { OrderApproval } from '@screens/shared/approval/order-approval';
import { deliveryOptions, deliveryWriter } from '@screens/shared/document/delivery-options';
import { DocumentBookmark } from '@screens/shared/document/document-bookmark';
import { DocumentHead } from '@screens/shared/document/document-head';
import { PickingChoice } from '@screens/shared/document/picking-choice';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { kit } from '@screens/shared/page/kit';
import { Segment, SegmentBar } from '@screens/shared/page/segment-bar';
import { partnerName, sideOf } from '../delivery-sides';
import { DOFacts } from './do-facts';

type Tab = 'todo' | 'details';

const { PRODTRANSF_CREATE, PRODTRANSF_CONFIRM, PRODTRANSF_CANCEL } = StatusParam;
const { PRODTRANSF_T_DO, PRODTRANSF_T_DO_INV, PRODTRANSF_T_DO_FROM_INV } = TypeParam;
/**
 * Covers the two statuses in which there is nothing to print: not yet confirmed, or cancelled.
 */
const isUnsent = oneOf(PRODTRANSF_CREATE, PRODTRANSF_CANCEL);
const isDeliveryOrder = oneOf(PRODTRANSF_T_DO, PRODTRANSF_T_DO_INV, PRODTRANSF_T_DO_FROM_INV);

/** A delivery order or a goods receipt, with its next step. */
@Component({
  selector: 'do-detail',
  templateUrl: './do-detail.html',
  imports: [
    ActionMenu,
    ApprovalBadge,
    ApprovalBar,
    DocumentBookmark,
    DocumentHead,
    DOFacts,
    SegmentBar,
    kit,
  ],
  providers: [PickingChoice],
})
export class DODetail extends DetailPage<ProdTransf> {
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly printService = inject(PrintService);
  private readonly funcService = inject(FuncService);
  private readonly pickingChoice = inject(PickingChoice);
  /**
   * The query yields undefined as long as no approval bar is rendered, which is why showTodo reads
   * it with optional chaining.
   */
  private readonly approvalBar = viewChild(ApprovalBar);

  prodTransfId: Needed<Id>;
  protected readonly approval = inject(OrderApproval);
  /**
   * Looked up once, when the page is created. Field initialisers run in order, so funcService has
   * to stay declared above this line and the next.
   */
  private readonly f_warehouse = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.WAREHOUSE);
  private readonly editProdSerialNum = this.funcService.checkCurrUserFuncByVal(
    FuncParam.PRODSERIALNUMEDIT,
  );
  private readonly mayWrite = deliveryWriter();
  /** The tab that the user has chosen since the document was last loaded. */
  protected chosen?: Tab;
  protected readonly segments: Segment<Tab>[] = [
    { value: 'todo', text: 'Todo' },
    { value: 'details', text: 'Detail' },
  ];
  protected readonly icons = { car };
  protected readonly partnerName = partnerName;
  protected readonly sideOf = sideOf;

  /**
   * The arrow functions put off the method calls until an option is used and keep this bound to
   * the page. The cancel and delete options come from the shared set, so their conditions aren't
   * decided here.
   */
  override readonly options: RowOption<ProdTransf>[] = [
    ...deliveryOptions({
      cancel: () => this.cancelCurrProdTransf(),
      delete: () => this.deleteCurrProdTransf(),
    }),
    {
      text: 'Print or Email',
      show: ({ stat }) => !isUnsent(stat),
      run: (prodTransf) => this.gotoPrintOrder(prodTransf),
    },
    {
      text: 'Serial Number',
      // Both must hold: the document is an outgoing delivery order, and the user has the function
      // for editing serial numbers.
      show: (prodTransf) => this.isSalesDO(prodTransf) && this.editProdSerialNum,
      run: (prodTransf) => this.showDeliveryOrderProdSerialNum(prodTransf),
    },
  ];

  protected read() {
    return this.prodTransfService.getProdTransfByAttr({ prodTransfId: this.prodTransfId });
  }

  protected override onLoaded(): void {
    this.chosen = undefined;
  }

  /**
   * Delivery is the next step once the transfer is confirmed and its approval cleared. Without a
   * record isNext is false, so mayWrite is never called with undefined.
   */
  protected get showDlvy(): boolean {
    const { record } = this;
    const isNext = record?.stat === PRODTRANSF_CONFIRM && this.approval.isCleared(record);
    return isNext && this.mayWrite(record);
  }

  /**
   * An awaited decision counts only when the approval bar exists and its loader holds a value;
   * until then the tab isn't offered on that ground.
   */
  protected get showTodo(): boolean {
    const isToDecide = this.approval.isAwaited(this.record) && !!this.approvalBar()?.loader.value;
    return this.showDlvy || isToDecide;
  }

  protected get orderData(): Tab {
    if (!this.showTodo) return 'details';
    // An approver first sees on what to decide.
    return this.chosen ?? (this.showDlvy ? 'todo' : 'details');
  }

  /**
   * The label follows the same branches as gotoDlvyDO, so the two must change together. Without
   * the warehouse function both directions read 'Delivery', because the same direct call serves
   * both.
   */
  protected getTodoActionName(prodTransf: ProdTransf): string {
    if (!this.f_warehouse) return 'Delivery';
    return isOutgoing(prodTransf) ? 'Picking' : 'Receiving';
  }

  /**
   * Without the warehouse function the transfer is delivered at once. With it, an outgoing
   * transfer goes on to the choice of warehouse, and an incoming one opens the receiving page only
   * if its owner is also the receiver.
   */
  protected async gotoDlvyDO(prodTransf: ProdTransf): Promise<void> {
    const { prodTransfId, owner, toId } = prodTransf;
    if (!this.f_warehouse) await this.delyProdTransf();
    else if (isOutgoing(prodTransf)) await this.pickingChoice.showWarehouseListUI(prodTransf);
    else if (owner === toId) await this.navigation.push('DOReceiving', { prodTransfId });
  }

  private delyProdTransf(): Promise<void> {
    return this.changeAndLoad(this.prodTransfService.delyProdTransfList(this.prodTransfId));
  }

  private cancelCurrProdTransf(): Promise<void> {
    return this.changeAndClose(this.prodTransfService.cancelProdTransfList(this.prodTransfId));
  }

  private deleteCurrProdTransf(): Promise<void> {
    return this.changeAndClose(this.prodTransfService.deleteProdTransfList(this.prodTransfId));
  }

  private gotoPrintOrder(prodTransf: ProdTransf): Promise<void> {
    return this.openPdf(this.printService.getProdTransfData(prodTransf), 'do_detail.pdf');
  }

  /**
   * The type alone isn't enough, since an incoming transfer can carry one of the same types; the
   * direction has to match too.
   */
  private isSalesDO(prodTransf: ProdTransf): boolean {
    return isOutgoing(prodTransf) && isDeliveryOrder(prodTransf.type);
  }

  private async showDeliveryOrderProdSerialNum(currProdTransf: ProdTransf): Promise<void> {
    await this.navigation.modal('ProdSerialNumListForDeliveryOrder', { currProdTransf });
  }
}
