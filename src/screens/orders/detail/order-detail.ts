import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FileOpener } from '@app/core/device/file-opener';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isAuditable } from '@app/core/entity/status-rules';
import { PrintService } from '@app/erp/service/print-service';
import { InvService } from '@app/fms/service/inv-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransJobService } from '@app/oms/service/prod-trans-job-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { DetailPage } from '@screens/base/page/detail-page';
import { isScreen } from '@screens/registry';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { DocumentBookmark } from '@screens/shared/document/document-bookmark';
import { DocumentHead } from '@screens/shared/document/document-head';
import { openScreen } from '@screens/shared/document/open-document';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { kit } from '@screens/shared/page/kit';
import { Segment, SegmentBar } from '@screens/shared/page/segment-bar';
import { OrderActions } from '../order-actions';
import { typesByKind } from '../order-sides';
import { OrderStates } from '../order-states';
import { OrderDeliveries } from './order-deliveries';
import { OrderFacts } from './order-facts';
import { OrderInvoices } from './order-invoices';
import { OrderTodo } from './order-todo';
import { QuotationSales } from './quotation-sales';
import { TodoFinder } from './todo-finder';

type Tab = 'details' | 'todo' | 'invoices' | 'dos' | 'sales';

const isUnsent = oneOf(StatusParam.TRANS_PO, StatusParam.TRANS_CANCEL);

/** An order with its open tasks, invoices and deliveries. */
@Component({
  selector: 'order-detail',
  templateUrl: './order-detail.html',
  imports: [
    ActionMenu,
    ApprovalBar,
    DocumentBookmark,
    DocumentHead,
    OrderDeliveries,
    OrderFacts,
    OrderInvoices,
    OrderStates,
    OrderTodo,
    QuotationSales,
    SegmentBar,
    kit,
  ],
})
export class OrderDetail extends DetailPage<ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransJobService = inject(ProdTransJobService);
  private readonly invService = inject(InvService);
  private readonly funcService = inject(FuncService);
  private readonly printService = inject(PrintService);
  private readonly fileOpener = inject(FileOpener);
  private readonly todoFinder = inject(TodoFinder);
  protected readonly actions = inject(OrderActions);

  prodTransId?: number;
  protected readonly isAuditable = isAuditable;
  private readonly checksJobs =
    isScreen('KichenJobs') &&
    this.funcService.checkCurrWebSiteFuncByVal(FuncParam.SALE_JOB_CHECKING);
  protected readonly todos = new Loader(() => this.todoFinder.find(this.record!));
  protected readonly sales = new Loader(() =>
    this.prodTransService.getQuotationSalesProdTransList(this.prodTransId),
  );
  /** Undefined until the tasks have loaded, since they decide which tab is shown first. */
  private chosen?: Tab;

  override readonly options: RowOption<ProdTrans>[] = [
    {
      text: 'Edit',
      show: (order) => this.actions.isEditable(order),
      run: (order) => {
        const { prodTransId } = order;
        return this.navigation.push(this.actions.sideOf(order).editor, { prodTransId });
      },
    },
    {
      text: 'Create Invoice',
      show: () => !!this.todos.value?.some(({ task, mayDo }) => task === 'invoice' && mayDo),
      run: (order) => this.createInvoice(order),
    },
    {
      text: 'Transfer As Distribute Purchase',
      show: (order) => this.actions.isTransferable(order),
      run: (order) => this.change(this.actions.transfer(order)),
    },
    {
      text: 'As Sales',
      show: (order) => this.actions.isSaleable(order),
      run: (order) => this.sell(order),
    },
    {
      text: 'Cancel',
      color: 'danger',
      show: (order) => this.actions.isCancelable(order),
      run: (order) => this.changeAndClose(this.actions.cancel(order)),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (order) => this.actions.isDeleteable(order),
      run: (order) => this.changeAndClose(this.actions.delete(order)),
    },
    {
      text: 'Check Sales Job',
      show: ({ stat }) => !isUnsent(stat) && this.checksJobs,
      run: ({ prodTransId }) => this.run(this.prodTransJobService.startCheckTransJob(prodTransId)),
    },
    {
      text: 'Print or Email',
      show: ({ stat }) => !isUnsent(stat),
      run: (order) => this.print(order),
    },
  ];

  protected read() {
    return this.prodTransService.getProdTransByAttr({ prodTransId: this.prodTransId });
  }

  /** The tab stays the same when the order is reloaded. */
  protected override async onLoaded(order: ProdTrans): Promise<void> {
    const isQuotation = this.actions.sideOf(order).kind === 'quotation';
    if (isQuotation && this.actions.isSent(order)) void this.sales.load();
    await this.todos.load();
    if (!this.todos.loading) this.chosen ??= this.firstTab;
  }

  /** A draft or an unapproved order has no further documents, and so no tabs for them. */
  protected get segments(): Segment<Tab>[] {
    const { record: order } = this;
    const segments: Segment<Tab>[] = [{ value: 'details', text: 'Details' }];
    if (!order || !this.actions.isSent(order)) return segments;
    const { kind } = this.actions.sideOf(order);
    if (this.sales.value?.length) segments.push({ value: 'sales', text: 'Sales' });
    if (kind === 'quotation') return segments;
    if (this.todos.value?.length) segments.push({ value: 'todo', text: 'Todo' });
    return [
      ...segments,
      { value: 'invoices', text: kind === 'purchase' ? 'Expense' : 'Income' },
      { value: 'dos', text: kind === 'purchase' ? 'Goods Receipt' : 'DO' },
    ];
  }

  /** The chosen tab, as long as it is offered. */
  protected get orderData(): Tab | undefined {
    const { chosen, segments } = this;
    return !chosen || segments.some(({ value }) => value === chosen) ? chosen : this.firstTab;
  }

  protected set orderData(side: Tab | undefined) {
    this.chosen = side;
  }

  protected typesOf(order: ProdTrans) {
    return typesByKind[this.actions.sideOf(order).kind];
  }

  /** What the user has to do, or the invoices when all is done. */
  private get firstTab(): Tab {
    if (this.todos.value?.some(({ mayDo }) => mayDo)) return 'todo';
    return this.isFinished ? 'invoices' : 'details';
  }

  private get isFinished(): boolean {
    const { stat, statMny } = this.record ?? {};
    const { TRANS_DLV, MNY_FINISH } = StatusParam;
    return stat === TRANS_DLV && statMny === MNY_FINISH;
  }

  private async createInvoice({ prodTransId: transId }: ProdTrans): Promise<void> {
    const inv = await this.run(this.invService.createInvWithItmsByTrans({ transId }));
    if (inv) openScreen(this.navigation, 'InvWithDO', { invId: inv.invId });
  }

  private async sell(quotation: ProdTrans): Promise<void> {
    const sale = await this.run(this.prodTransService.transferAsSalesProdTransWithLimit(quotation));
    if (!sale) return;
    const { prodTransId } = sale;
    await this.navigation.push('Sale', { prodTransId, isNew: true });
  }

  private async print(order: ProdTrans): Promise<void> {
    const address = this.printService.getProdTransData(order);
    await this.run(this.fileOpener.open(address, 'order_detail.pdf'));
  }
}
