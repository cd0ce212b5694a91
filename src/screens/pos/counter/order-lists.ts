/*
 * Lists the counter's orders in four screens that differ in the state they ask for and in what a
 * row offers. The base class joins the page query with the subclass's filter, picks one of two
 * requests by showTable, and by default offers to edit or delete. Subclasses set fields to change
 * this; these are assigned after the base class's own, so the base reads them when a method runs
 * and not while it is being built.
 */
import { Component, Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { BaseEntity } from '@app/core/entity/base-entity';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';
import { NEWEST_FIRST, soldToday } from '../queries';
import { Receipts } from './receipts';

/** The counter's orders of one state, the newest first. */
@Directive()
abstract class CounterOrderList extends ListPage<ProdTrans> {
  private readonly funcService = inject(FuncService);
  protected readonly prodTransService = inject(ProdTransService);
  /**
   * Tables are listed if the company has this feature. The line must stay below funcService, as
   * fields are initialised from top to bottom.
   */
  protected showTable = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.RESOURCEMGT);
  protected closeButton = false;
  /** What a tap on a row does. */
  protected open? = (order: ProdTrans) => this.gotoEditProdTrans(order);
  /**
   * Not yet set while the fields of this class are initialised, so it may be read in methods such
   * as fetch() but not in query.
   */
  protected abstract readonly filter: Partial<ProdTrans>;

  readonly query = { ...NEWEST_FIRST, size: 10 };
  override readonly options: RowOption<ProdTrans>[] = [
    { text: 'Edit', run: (order) => this.gotoEditProdTrans(order) },
    { text: 'Delete', color: 'danger', run: (order) => this.deleteProdTrans(order) },
  ];

  protected fetch(query: BaseEntity) {
    // The filter is spread last, so no field of the query can widen the list to other states.
    const asked = { ...query, ...this.filter };
    return this.showTable
      ? this.prodTransService.getPOSSaleProdTransListWithResource(asked)
      : this.prodTransService.getPOSSaleProdTransList(asked);
  }

  private gotoEditProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    // Passes on just the id, so the order screen loads the current order and does not work on this
    // row.
    return this.navigation.push('POSOrder', { prodTransId });
  }

  private deleteProdTrans({ prodTransId }: ProdTrans): Promise<void> {
    return this.changeAndRefresh(this.prodTransService.deleteProdTransListByStat(prodTransId));
  }
}

/**
 * Asks for the tables whatever features the company has. Setting open to undefined takes away the
 * action of a tap, so a row is reached through its options.
 */
@Component({ selector: 'pos-placing-order', templateUrl: './order-list.html', imports: [kit] })
export class POSPlacingOrder extends CounterOrderList {
  protected readonly heading = 'Placing Order';
  protected readonly filter = { stat: StatusParam.TRANS_PO };
  protected override showTable = true;
  protected override open?: (order: ProdTrans) => Promise<void> = undefined;
}

@Component({ selector: 'pos-hold-order', templateUrl: './order-list.html', imports: [kit] })
export class POSHoldOrder extends CounterOrderList {
  protected readonly heading = 'Hold Order';
  protected readonly filter = { stat: StatusParam.TRANS_KEEP };
}

@Component({
  selector: 'pos-pending-payment-order',
  templateUrl: './order-list.html',
  imports: [kit],
})
export class POSPendingPaymentOrder extends CounterOrderList {
  /**
   * Filters by the payment status, unlike the lists for placing and holding, which go by stat.
   */
  protected readonly heading = 'Pending Payment';
  protected readonly filter = { statMny: StatusParam.MNY_WATTING_PAYMENT };
}

/**
 * Paid orders are for looking up: a tap leads to the details instead of the editable order, and
 * Print replaces Edit and Delete. Receipts is provided here, so each instance of the screen has
 * its own.
 */
@Component({
  selector: 'pos-today-order',
  templateUrl: './order-list.html',
  imports: [kit],
  providers: [Receipts],
})
export class POSTodayOrder extends CounterOrderList {
  private readonly receipts = inject(Receipts);
  protected readonly heading = 'Today Order';
  /**
   * Makes fetch() use the request without tables, even for a company that manages them.
   */
  protected override showTable = false;
  protected override closeButton = true;
  protected override open? = (order: ProdTrans) => this.gotoProdTransDetail(order);
  override readonly options: RowOption<ProdTrans>[] = [
    { text: 'Print', run: (order) => this.gotoPrintOrderReceipt(order) },
  ];

  /**
   * A getter, so soldToday() is called anew for each fetch and not once for the life of the
   * screen.
   */
  protected get filter() {
    return soldToday();
  }

  private gotoProdTransDetail({ prodTransId }: ProdTrans): Promise<void> {
    return this.navigation.push('OrderDetail', { prodTransId });
  }

  private gotoPrintOrderReceipt(order: ProdTrans): Promise<void> {
    return this.receipts.printOrderReceipt(order);
  }
}
