/*
 * Shows the orders of one transType and offers to edit, transfer, cancel or delete them.
 * OrderActions decides per row which options appear, and also sends the transfer; the other
 * requests go through ProdTransService. Cancelling passes the new status to change for that row,
 * while transfer and deletion go through changeAndLoad. A new order starts as a draft and then
 * opens in the editor that an existing order of its kind would use.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { cents } from '@app/core/entity/money';
import { StatusParam } from '@app/core/entity/status-param';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { OrderDrafts } from '@app/oms/service/order-drafts';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { Needed } from '@screens/base/navigation/params';
import { OrderTitle } from '@screens/shared/document/order-title';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { OrderActions } from '../order-actions';
import { OrderStates } from '../order-states';
import { todoTexts } from '../todo-texts';

const { TRANS_CANCEL } = StatusParam;

/** The company's orders of one kind, the newest first. */
@Component({
  selector: 'order-list',
  templateUrl: './order-list.html',
  imports: [AddButton, FilterButton, OrderStates, OrderTitle, kit],
})
export class OrderList extends ListPage<ProdTrans, void, ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  protected readonly actions = inject(OrderActions);
  private readonly orderDrafts = inject(OrderDrafts);
  private readonly purchaseFromRel = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.PURCHASE_FROM_REL,
  );
  private readonly isTransChina = this.shareDataService.checkTransForChina();

  title!: Needed<string>;
  transType!: Needed<number>;
  /**
   * The transType is still unset while this initialiser runs, so it is not part of the query here;
   * fetch adds it.
   */
  readonly query = Object.assign(new ProdTrans(), {
    size: 10,
    ordering: ' prodTrans.transDate DESC ',
  });

  override readonly options: RowOption<ProdTrans>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: (order) => this.actions.isEditable(order),
      run: (order) => this.gotoEditProdTrans(order),
    },
    {
      text: 'As Distribute Purchase',
      color: 'primary',
      show: (order) => this.actions.isTransferable(order),
      run: (order) => this.changeAndLoad(this.actions.transfer(order)),
    },
    {
      text: 'Cancel',
      color: 'danger',
      show: (order) => this.actions.isCancelable(order),
      run: (order) => this.cancelProdTrans(order),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (order) => this.actions.isDeleteable(order),
      run: ({ prodTransId }) => this.deleteProdTrans(prodTransId),
    },
  ];
  protected readonly day = ({ transDate }: ProdTrans) => getDisplayDayFromDB(transDate);
  protected readonly isRelPurchaseTrans = isRelPurchaseTrans;

  /** Whether the company may create orders of this kind. */
  get mayAdd(): boolean {
    // The flag matters only for distributor purchases. For other kinds the second half is true,
    // whatever the flag says.
    return this.purchaseFromRel || !isRelPurchaseTrans(this.transType);
  }

  protected fetch(query: ProdTrans) {
    // The spread makes a copy, so the query passed in stays unchanged, and the page's transType
    // comes last to win over one in the query.
    return this.prodTransService.searchProdTransList({ ...query, transType: this.transType });
  }

  /** The amount that is not invoiced yet. Nothing is due on a cancelled order or a quotation. */
  protected pendingInvMny(order: ProdTrans): number {
    const isBillable = !!this.actions.sideOf(order).money && order.stat !== TRANS_CANCEL;
    // Invoicing 120 on an order of 100 gives a difference of -20, which Math.max raises to 0, so
    // an order invoiced beyond its total shows nothing pending.
    return isBillable ? Math.max(0, cents(order.mnySale - order.mnyInv)) : 0;
  }

  protected pendingText(order: ProdTrans): string {
    // A distributor's purchase from this company is not a purchase to isPurchase, so it gets the
    // wording of a sale.
    return todoTexts(this.actions.isPurchase(order), this.isTransChina).pendingInv;
  }

  protected gotoOrderDetail(prodTransId: Id): void {
    void this.navigation.push('OrderDetail', { prodTransId });
  }

  /** Creates a draft and opens its form, where the partner is chosen. */
  protected async gotoNewOrder(): Promise<void> {
    const draft = await this.run(this.orderDrafts.create(this.transType));
    // The kind is set on a copy of the draft because gotoEditProdTrans finds the editor by
    // transType.
    if (draft) this.gotoEditProdTrans({ ...draft, transType: this.transType }, true);
  }

  private gotoEditProdTrans(order: ProdTrans, isNew = false): void {
    const { prodTransId } = order;
    // The assertion relies on the callers: isEditable demands an editor before Edit is shown, and
    // a new order needs a kind that has one.
    void this.navigation.push(this.actions.sideOf(order).editor!, { prodTransId, isNew });
  }

  private cancelProdTrans(order: ProdTrans): Promise<void> {
    const reply = this.prodTransService.cancelProdTransList(order.prodTransId);
    // Once stat is TRANS_CANCEL, pendingInvMny gives 0 and OrderStates drops the approval and
    // payment badges.
    return this.change(order, reply, { stat: TRANS_CANCEL });
  }

  private deleteProdTrans(prodTransId: Id): Promise<void> {
    return this.changeAndLoad(this.prodTransService.deleteProdTransListByStat(prodTransId));
  }
}
