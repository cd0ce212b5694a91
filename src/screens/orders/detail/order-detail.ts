/*
 * Shows one order and works out from its kind and state which tabs, lists and actions to offer.
 * `read` fetches the record, then `onLoaded` starts the lists that the state calls for and
 * suggests a tab, which later replies may still change. The rest is computed by getters from the
 * current record, so it follows each load without being kept in step by hand. Two of them carry
 * the others: `side` says what the order is to the current company, and `approval` says what still
 * holds it up.
 */
import { KeyValuePipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isProdTransTransferable } from '@app/core/entity/status-rules';
import { Id } from '@app/core/util/fields';
import { isCounterTrans } from '@app/erp/entity/type-labels';
import { PrinterService } from '@app/erp/service/printer-service';
import { Inv } from '@app/fms/entity/inv';
import { InvService } from '@app/fms/service/inv-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransJobService } from '@app/oms/service/prod-trans-job-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { OrderApproval } from '@screens/shared/approval/order-approval';
import { DocumentBookmark } from '@screens/shared/document/document-bookmark';
import { DocumentHead } from '@screens/shared/document/document-head';
import { choicesFor } from '@screens/shared/list/row-options';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { kit } from '@screens/shared/page/kit';
import { Segment, SegmentBar } from '@screens/shared/page/segment-bar';
import { OrderActions } from '../order-actions';
import { OrderSide } from '../order-sides';
import { OrderStates } from '../order-states';
import { TodoTexts, todoTexts } from '../todo-texts';
import { OptionalList } from './optional-list';
import { OrderDeliveries } from './order-deliveries';
import { OrderFacts } from './order-facts';
import { OrderInvoices } from './order-invoices';
import { OrderTodo } from './order-todo';
import { QuotationSales } from './quotation-sales';
import { TodoFinder } from './todo-finder';

type Tab = 'todo' | 'invoices' | 'dos' | 'details' | 'sales';

const { TRANS_PO, TRANS_CANCEL, TRANS_DLV, MNY_FINISH, COMMON_UNACTIVE } = StatusParam;
export const isDraftOrCancelled = oneOf(TRANS_PO, TRANS_CANCEL);

/** The imports of the components that share `order-detail.html`. */
export const orderDetailKit = [
  ActionMenu,
  ApprovalBar,
  DocumentBookmark,
  DocumentHead,
  KeyValuePipe,
  OrderDeliveries,
  OrderFacts,
  OrderInvoices,
  OrderStates,
  OrderTodo,
  QuotationSales,
  SegmentBar,
  kit,
] as const;

/** An order with its open tasks, invoices and deliveries. */
@Component({
  selector: 'order-detail',
  templateUrl: './order-detail.html',
  imports: [orderDetailKit],
})
export class OrderDetail extends DetailPage<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransJobService = inject(ProdTransJobService);
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly invService = inject(InvService);
  private readonly funcService = inject(FuncService);
  private readonly printerService = inject(PrinterService);
  private readonly todoFinder = inject(TodoFinder);
  private readonly orderApproval = inject(OrderApproval);
  protected readonly actions = inject(OrderActions);

  prodTransId: Needed<Id>;

  /**
   * Read once, when the screen is built. It has to stay below the injected services, because field
   * initializers run from top to bottom.
   */
  private readonly f_sales_job_checking = this.funcService.checkCurrWebSiteFuncByVal(
    FuncParam.SALE_JOB_CHECKING,
  );
  private readonly sales_f = this.funcService.checkCurrUserFuncByVal(FuncParam.SALE);
  protected readonly invEdit_f = this.funcService.checkCurrUserFuncByVal(FuncParam.INVEDIT);

  /**
   * The type is written out because a readonly field would otherwise be inferred as `true`, and a
   * subclass could not set it to false.
   */
  protected readonly showsInvoices: boolean = true;
  /** Shows "Location" and "Class" even where the company uses neither. */
  protected readonly alwaysClassified: boolean = false;

  protected orderData: Tab = 'todo';
  /** Whether the user has chosen a tab since the last load began; its replies then leave it. */
  private isChosen = false;

  protected readonly todos = new Loader(
    () => this.todoFinder.initOrderTodo(this.prodTransId),
    ({ pendingNewDO }) => pendingNewDO && this.suggestSegment('todo'),
  );
  protected readonly currInvList = new OptionalList(
    () => this.invService.getInvListByAttr({ ...new Inv(), transId: this.prodTransId }),
    () => this.leaveRefusedInvoices(),
  );
  protected readonly currProdTransfList = new OptionalList(() =>
    this.prodTransfService.getProdTransfListByAttr({
      ...new ProdTransf(),
      transId: this.prodTransId,
    }),
  );
  protected readonly currQuotationSalesList = new OptionalList(() =>
    this.prodTransService.getQuotationSalesProdTransList(this.prodTransId),
  );
  /** The same lists by their tab. */
  protected readonly lists = {
    invoices: this.currInvList,
    dos: this.currProdTransfList,
    sales: this.currQuotationSalesList,
  };

  /**
   * The entries appear in the menu in this order. `show` is asked with the order at hand, so what
   * is offered changes with its state after each load.
   */
  override readonly options: RowOption<ProdTrans>[] = [
    {
      text: 'Edit',
      show: (order) => this.actions.isEditable(order),
      // The `!` relies on `isEditable` to refuse an order whose side has no editor.
      run: ({ prodTransId }) => this.navigation.push(this.side.editor!, { prodTransId }),
    },
    {
      text: 'Create Invoice',
      // Needs both the user's right and an amount left to invoice. A counter order or one still
      // waiting for approval has a pending amount of 0, which hides the entry.
      show: () => this.invEdit_f && this.orderPendingInvMny > 0,
      run: () => this.gotoCreateInv(),
    },
    {
      text: 'Transfer As Distribute Purchase',
      show: (order) => this.actions.isTransferable(order),
      run: (order) => this.changeAndLoad(this.actions.transfer(order)),
    },
    {
      text: 'As Sales',
      show: (order) =>
        this.side.kind === 'quotation' && this.sales_f && isProdTransTransferable(order),
      run: (order) => this.transferQuotationAsSales(order),
    },
    {
      text: 'Cancel',
      color: 'danger',
      show: (order) => this.actions.isCancelable(order),
      run: () => this.cancalCurrProdTrans(),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (order) => this.actions.isDeleteable(order),
      run: () => this.deleteCurrProdTrans(),
    },
    {
      text: 'Check Sales Job',
      show: ({ stat }) => !isDraftOrCancelled(stat) && this.f_sales_job_checking,
      run: () => this.checkSalesJob(),
    },
    {
      text: 'Print or Email',
      show: ({ stat }) => !isDraftOrCancelled(stat),
      run: (order) => this.gotoPrintOrder(order),
    },
  ];

  // Loading

  protected read() {
    // Reset when the loading begins and not when it ends, so a tab chosen while the request is
    // under way still counts as the user's choice.
    this.isChosen = false;
    const { prodTransId } = this;
    // On the first load these come from a blank order, so the id has to identify the order. On a
    // reload they are those of the record shown.
    const { custRef, transType, prodType } = this.order;
    const query = { prodTransId, ref: '', custRef, transType, prodType };
    return this.prodTransService.getProdTransByAttr(query);
  }

  protected override onLoaded(): void {
    const { isUnderway, showsInvoices } = this;
    this.loadIf(this.side.kind === 'quotation', this.currQuotationSalesList);
    this.loadIf(isUnderway && showsInvoices, this.currInvList);
    this.loadIf(isUnderway, this.currProdTransfList);
    this.loadIf(isUnderway && this.showTodo, this.todos);
    if (this.hasTodos) return;
    const isInvoiced = this.isFinished && !this.isSettledAtCounter;
    this.suggestSegment(isInvoiced && showsInvoices ? 'invoices' : 'details');
  }

  /**
   * Nothing waits for the lists: they load side by side while the order is already on screen.
   * Clearing matters on a reload, when the order may have left the state that called for the list.
   */
  private loadIf<T>(isNeeded: boolean, loader: Loader<T>): void {
    if (isNeeded) void loader.load();
    else loader.clear();
  }

  // How the order stands

  /** A blank order until it has loaded. */
  private get order(): ProdTrans {
    return this.record ?? new ProdTrans();
  }

  protected get side(): OrderSide {
    return this.actions.sideOf(this.order);
  }

  /** What the order lacks for its approval. One that was submitted without a status needs none. */
  private get approval(): 'unasked' | 'pending' | 'rejected' | undefined {
    // The order of the checks counts. A company without approvals ignores any stored status. A
    // missing status and 0 are treated alike: with `TRANS_PO` the result is "unasked", with any
    // other `stat` it is undefined. Only then is the status itself looked at.
    const { stat, statAudit } = this.order;
    if (!this.orderApproval.f_order_audit) return undefined;
    if (!statAudit) return stat === TRANS_PO ? 'unasked' : undefined;
    if (this.orderApproval.isAwaited(this.order)) return 'pending';
    return statAudit === COMMON_UNACTIVE ? 'rejected' : undefined;
  }

  /** Whether it is a sale or a purchase that invoices and deliveries can follow. */
  private get isUnderway(): boolean {
    // `approval` is undefined when nothing is lacking, so each of its three texts blocks the
    // invoices and deliveries.
    return !!this.side.money && !this.approval;
  }

  private get isFinished(): boolean {
    const { stat, statMny } = this.order;
    // Delivery alone is not enough: an order that is delivered but not fully paid keeps its open
    // tasks.
    return this.isUnderway && stat === TRANS_DLV && statMny === MNY_FINISH;
  }

  /** It is paid and handed over there, so nothing is to be invoiced or delivered. */
  private get isSettledAtCounter(): boolean {
    return isCounterTrans(this.order.transType);
  }

  protected get orderPendingInvMny(): number {
    const isToInvoice = this.isUnderway && !this.isSettledAtCounter;
    // The 0 stands for "nothing to invoice", whatever amounts the order itself carries.
    return isToInvoice ? this.todoFinder.orderPendingInvMny(this.order) : 0;
  }

  protected get showAudit(): boolean {
    return this.approval === 'pending';
  }

  protected get texts(): TodoTexts {
    return todoTexts(this.side.kind === 'purchase', this.shareDataService.checkTransForChina());
  }

  // Tabs

  private get showTodo(): boolean {
    // This deliberately does not ask `isUnderway`, which would be false during a pending approval,
    // when the tab is already shown. A rejected order does not get it.
    const isOpen = this.order.stat !== TRANS_PO && !this.isFinished && !this.isSettledAtCounter;
    return isOpen && !!this.side.money && this.approval !== 'rejected';
  }

  /** While it waits for its approval, the "Todo" tab is empty, and after its cancellation. */
  private get hasTodos(): boolean {
    // Stricter than `showTodo`: a pending or cancelled order keeps its tab, but this returns
    // false, so `onLoaded` suggests another one to open on.
    return this.showTodo && !this.approval && this.order.stat !== TRANS_CANCEL;
  }

  /**
   * Built anew from the state of the lists on each read, so a tab comes and goes with its list.
   * "Detail" is always among them, which makes it a tab one can fall back to.
   */
  protected get segments(): Segment<Tab>[] {
    const showInvoices = this.currInvList.isOffered;
    const showDOs = this.currProdTransfList.isOffered;
    const showSales = this.currQuotationSalesList.isOffered;
    const isPurchase = this.side.kind === 'purchase';
    const segments: (Segment<Tab> & { show: boolean })[] = [
      { value: 'todo', text: 'Todo', show: this.showTodo },
      { value: 'invoices', text: isPurchase ? 'Expense' : 'Income', show: showInvoices },
      { value: 'dos', text: isPurchase ? 'Goods Receipt' : 'DO', show: showDOs },
      { value: 'details', text: 'Detail', show: true },
      { value: 'sales', text: 'Sales', show: showSales },
    ];
    return segments.filter(({ show }) => show);
  }

  /**
   * For choices of the user only. The screen's own changes go around it, since setting `isChosen`
   * would make later suggestions void.
   */
  protected chooseSegment(tab: Tab): void {
    this.orderData = tab;
    this.isChosen = true;
  }

  private suggestSegment(tab: Tab): void {
    const isOffered = this.segments.some(({ value }) => value === this.orderData);
    if (!this.isChosen || !isOffered) this.orderData = tab;
  }

  /** A finished order opens on its invoices, which a cashier may not read. */
  private leaveRefusedInvoices(): void {
    // Sets the tab directly, even against the user's choice, since the chosen tab no longer
    // exists. Any other open tab is left alone.
    if (this.orderData === 'invoices' && !this.currInvList.isOffered) this.orderData = 'details';
  }

  // Actions

  /** "Bookmark" alone is no reason to offer the menu. */
  protected get showActions(): boolean {
    return choicesFor(this.order, this.options).length > 0;
  }

  /**
   * The invoice is created on the server first and then opened by its new id. Without a result
   * from `run` the user stays on the order.
   */
  protected async gotoCreateInv(): Promise<void> {
    const reply = this.invService.createInvWithItmsByTrans({ transId: this.prodTransId });
    const inv = await this.run(reply);
    if (inv) await this.navigation.push('InvWithDO', { invId: inv.invId, isNew: true });
  }

  private async transferQuotationAsSales(quotation: ProdTrans): Promise<void> {
    const sale = await this.run(this.prodTransService.transferAsSalesProdTransWithLimit(quotation));
    if (sale) await this.navigation.push('Sale', { prodTransId: sale.prodTransId, isNew: true });
  }

  /**
   * Closes the screen after the change, as deleting does, whereas the transfer to a purchase stays
   * and loads the order again.
   */
  protected cancalCurrProdTrans(): Promise<void> {
    return this.changeAndClose(this.prodTransService.cancelProdTransList(this.prodTransId));
  }

  protected deleteCurrProdTrans(): Promise<void> {
    return this.changeAndClose(this.prodTransService.deleteProdTransListByStat(this.prodTransId));
  }

  /**
   * Only starts the job. The order is not loaded again afterwards, so the screen stays as it was.
   */
  private async checkSalesJob(): Promise<void> {
    await this.run(this.prodTransJobService.startCheckTransJob(this.prodTransId));
  }

  protected async gotoPrintOrder(order: ProdTrans): Promise<void> {
    await this.run(this.printerService.printProdTrans(order));
  }
}
