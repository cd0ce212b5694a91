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
import { RowOption } from '@screens/base/list/list-page';
import { DetailPage } from '@screens/base/page/detail-page';
import { isScreen } from '@screens/registry';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { DocumentBookmark } from '@screens/shared/document/document-bookmark';
import { DocumentHead } from '@screens/shared/document/document-head';
import { openScreen } from '@screens/shared/document/open-document';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { kit } from '@screens/shared/page/kit';
import { PullRefresh } from '@screens/shared/page/pull-refresh';
import { Segment, SegmentBar } from '@screens/shared/page/segment-bar';
import { OrderActions } from '../order-actions';
import { typesByKind } from '../order-sides';
import { OrderStates } from '../order-states';
import { OrderDeliveries } from './order-deliveries';
import { OrderFacts } from './order-facts';
import { OrderInvoices } from './order-invoices';
import { OrderProgress, OrderProgressService } from './order-progress';
import { OrderTodo } from './order-todo';
import { QuotationSales } from './quotation-sales';

type Order = ProdTrans & { progress: OrderProgress };
type Side = 'details' | 'todo' | 'invoices' | 'dos' | 'sales';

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
    PullRefresh,
    QuotationSales,
    SegmentBar,
    kit,
  ],
})
export class OrderDetail extends DetailPage<Order> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransJobService = inject(ProdTransJobService);
  private readonly invService = inject(InvService);
  private readonly funcService = inject(FuncService);
  private readonly printService = inject(PrintService);
  private readonly fileOpener = inject(FileOpener);
  private readonly orderProgressService = inject(OrderProgressService);
  protected readonly actions = inject(OrderActions);

  prodTransId?: number;
  protected readonly isAuditable = isAuditable;
  private readonly checksJobs =
    isScreen('KichenJobs') &&
    this.funcService.checkCurrWebSiteFuncByVal(FuncParam.SALE_JOB_CHECKING);
  private chosen?: Side;

  override readonly options: RowOption<Order>[] = [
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
      show: ({ progress }) => progress.todos.some(({ task, mayDo }) => task === 'invoice' && mayDo),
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

  protected async read(): Promise<Order | undefined> {
    const { prodTransId } = this;
    const order = await this.find(this.prodTransService.getProdTransByAttr({ prodTransId }));
    const progress = order && (await this.ask(this.orderProgressService.find(order)));
    return progress && { ...order, progress };
  }

  /** What the user has before them stays there when the order is read again. */
  override async load(): Promise<void> {
    await super.load();
    if (this.record) this.chosen ??= this.orderData;
  }

  /** The sides from which there is something to see. */
  protected get segments(): Segment<Side>[] {
    if (!this.record) return [];
    const { todos, invoices, deliveries, sales } = this.record.progress;
    const isPurchase = this.actions.isPurchase(this.record);
    const segments: Segment<Side>[] = [{ value: 'details', text: 'Details' }];
    if (todos.length) segments.push({ value: 'todo', text: 'Todo' });
    if (invoices) segments.push({ value: 'invoices', text: isPurchase ? 'Expense' : 'Income' });
    if (deliveries) segments.push({ value: 'dos', text: isPurchase ? 'Goods Receipt' : 'DO' });
    if (sales) segments.push({ value: 'sales', text: 'Sales' });
    return segments;
  }

  /** First comes what the user has to do, or the money when all is done. */
  protected get orderData(): Side {
    const { segments } = this;
    const isOffered = (side?: Side) => segments.some(({ value }) => value === side);
    if (isOffered(this.chosen)) return this.chosen!;
    if (this.record?.progress.todos.some(({ mayDo }) => mayDo)) return 'todo';
    return isOffered('invoices') && this.isFinished ? 'invoices' : 'details';
  }

  protected set orderData(side: Side) {
    this.chosen = side;
  }

  protected typesOf(order: Order) {
    return typesByKind[this.actions.sideOf(order).kind];
  }

  private get isFinished(): boolean {
    const { stat, statMny } = this.record ?? {};
    const { TRANS_DLV, MNY_FINISH } = StatusParam;
    return stat === TRANS_DLV && statMny === MNY_FINISH;
  }

  private async createInvoice({ prodTransId: transId }: Order): Promise<void> {
    const inv = await this.run(this.invService.createInvWithItmsByTrans({ transId }));
    if (inv) openScreen(this.navigation, 'InvWithDO', { invId: inv.invId });
  }

  private async sell(quotation: Order): Promise<void> {
    const sale = await this.run(this.prodTransService.transferAsSalesProdTransWithLimit(quotation));
    if (!sale) return;
    const { prodTransId } = sale;
    await this.navigation.push('Sale', { prodTransId, isNew: true });
  }

  private async print(order: Order): Promise<void> {
    const address = this.printService.getProdTransData(order);
    await this.run(this.fileOpener.open(address, 'order_detail.pdf'));
  }
}
