/*
 * Shows one partner and starts new documents with them. The relation is loaded only after the
 * member, because the member's roles decide how it is queried; the to-dos and the history need
 * just `entId` and load on every entry. The segment in front follows from the to-dos until the
 * user taps one. The actions for orders and payments first create a draft on the server and open a
 * form only if they get one back.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { Caller } from '@app/core/device/caller';
import { byCode } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { answer, mapReply, Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Customer } from '@app/crm/entity/customer';
import { Rel } from '@app/crm/entity/rel';
import { CustomerService } from '@app/crm/service/customer-service';
import { RelService } from '@app/crm/service/rel-service';
import { Activity } from '@app/erp/entity/activity';
import { ActivityService } from '@app/erp/service/activity-service';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { OrderDrafts } from '@app/oms/service/order-drafts';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { Page, PagedLoader } from '@screens/base/loading/paged-loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { openDocument } from '@screens/shared/document/open-document';
import { choicesFor } from '@screens/shared/list/row-options';
import { kit } from '@screens/shared/page/kit';
import { SegmentBar } from '@screens/shared/page/segment-bar';
import { ActivityItem } from './activity-item';
import { activityScreens } from './activity-screens';
import { CustFacts } from './cust-facts';
import { PartnerHeader } from './partner-header';

const { RS_YES } = SystemParam;
const { PAYEDIT, PURCHASE, QUOTATION, SALE } = FuncParam;
const ACTIVITY_PAGE_SIZE = 15;

const TODO = { value: 'todo', text: 'Todo' } as const;
const ACTIVITY = { value: 'activity', text: 'Activity' } as const;
const DETAILS = { value: 'details', text: 'Details' } as const;
type Segment = (typeof TODO | typeof ACTIVITY | typeof DETAILS)['value'];

/** A customer or supplier: their balance, to-dos, history and details. */
@Component({
  selector: 'cust-detail',
  templateUrl: './cust-detail.html',
  imports: [ActivityItem, CustFacts, PartnerHeader, SegmentBar, kit],
})
export class CustDetail extends DetailPage<Customer> {
  private readonly activityService = inject(ActivityService);
  private readonly customerService = inject(CustomerService);
  private readonly funcService = inject(FuncService);
  private readonly mnyTransService = inject(MnyTransService);
  private readonly orderDrafts = inject(OrderDrafts);
  private readonly relService = inject(RelService);
  private readonly caller = inject(Caller);

  /** The member's company. */
  entId: Needed<Id>;
  /**
   * The `!` holds only because `onLoaded` starts this loader, when the record is there. Loading it
   * earlier would read roles from undefined.
   */
  protected readonly currRel = new Loader(() => this.loadingCustRelData(this.record!));
  protected readonly currTodoActivityList = new Loader(() => this.loadingCustTodoActivityData());
  readonly currActivityList = new PagedLoader(
    (page) => this.loadingCustActivityData(page),
    () => ACTIVITY_PAGE_SIZE,
  );
  /** What the user has tapped since the screen came to the front. */
  private chosenSegment?: Segment;
  protected readonly show: Record<Segment, () => void> = {
    todo: () => this.showCustTodoData(),
    activity: () => this.showCustActivityData(),
    details: () => this.showCustDetailData(),
  };
  protected readonly day = ({ crtDate }: Activity) => getDisplayDayFromDB(crtDate);

  /**
   * The entries appear in this order. `mayStart` runs once for each when the screen is built, but
   * the test it returns is applied to the member when the sheet opens, so it sees the roles as
   * last loaded.
   */
  private readonly actionButtons: RowOption<Customer>[] = [
    {
      text: 'Purchase',
      show: this.mayStart('supplier', PURCHASE),
      run: () => this.gotoPurchase(),
    },
    {
      text: 'Quotation',
      show: this.mayStart('cust', QUOTATION),
      run: () => this.gotoQuotation(),
    },
    { text: 'Sale', show: this.mayStart('cust', SALE), run: () => this.gotoSales() },
    {
      text: 'Payment Receiving',
      show: this.mayStart('cust', PAYEDIT),
      run: () => this.gotoPaymentReceiving(),
    },
    {
      text: 'Payment',
      show: this.mayStart('supplier', PAYEDIT),
      run: () => this.gotoPayment(),
    },
    { text: 'Edit', run: () => this.gotoEditCustomer() },
  ];

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    // Forgetting the tap lets the screen choose its segment afresh after a return, for instance
    // from a document that was a to-do before. The two loads below run side by side and do not
    // wait for the member.
    this.chosenSegment = undefined;
    void this.currActivityList.load();
    void this.currTodoActivityList.load();
  }

  protected read() {
    return this.customerService.getCustomerByEntId(this.entId);
  }

  protected override onLoaded(): Promise<void> {
    return this.currRel.load();
  }

  protected get title(): string {
    const { cust, supplier } = this.record ?? {};
    // Only a pure supplier gets the supplier title. With both roles, or before the member has
    // loaded, when both fields are undefined, it is 'Customer Detail'.
    return supplier === RS_YES && cust !== RS_YES ? 'Supplier Detail' : 'Customer Detail';
  }

  /** While the to-dos load, some are assumed. */
  protected get segments() {
    const { value, loading } = this.currTodoActivityList;
    // A list that is there decides by its length, even during a reload: two to-dos show the
    // segment, an empty list hides it. Without a list, `loading` decides, so a first load that
    // fails drops the segment too.
    const hasTodos = value ? value.length : loading;
    return hasTodos ? [TODO, ACTIVITY, DETAILS] : [ACTIVITY, DETAILS];
  }

  /** Unless the user has chosen, the first segment; which that is, the to-dos' reply tells. */
  protected get custData(): Segment {
    return this.chosenSegment ?? this.segments[0].value;
  }

  protected showActionSheet(member: Customer): Promise<void> {
    return this.dialogs.choose(choicesFor(member, this.actionButtons), '', 'Cancel');
  }

  protected callCustTel({ tel }: Customer): void {
    this.caller.call(tel);
  }

  protected gotoActivityDetail({ type, custId }: Activity): void {
    // The row's own `hasDetail` uses the same lookup, so a type added to `activityScreens` becomes
    // tappable and opens its screen in one step.
    openDocument(this.navigation, byCode(activityScreens, type), custId);
  }

  private showCustTodoData(): void {
    this.chosenSegment = TODO.value;
  }

  private showCustActivityData(): void {
    this.chosenSegment = ACTIVITY.value;
  }

  private showCustDetailData(): void {
    this.chosenSegment = DETAILS.value;
  }

  private gotoPurchase(): Promise<void> {
    return this.startOrder('Purchase', TypeParam.PRODTRANS_T_P);
  }

  private gotoQuotation(): Promise<void> {
    return this.startOrder('Quotation', TypeParam.PRODTRANS_T_Q);
  }

  private gotoSales(): Promise<void> {
    return this.startOrder('Sale', TypeParam.PRODTRANS_T_S);
  }

  private gotoPaymentReceiving(): Promise<void> {
    // The service is called here and `startPayment` only awaits the reply, so receiving and paying
    // differ just in the draft and the name of the form.
    const draft = this.mnyTransService.gotoMnyTransReceiving(this.entId);
    return this.startPayment('PaymentReceiving', draft);
  }

  private gotoPayment(): Promise<void> {
    return this.startPayment('Payment', this.mnyTransService.gotoMnyTransPayment(this.entId));
  }

  private gotoEditCustomer(): Promise<void> {
    // Pushed on top instead of replacing this screen, so that the user comes back here after
    // editing and `ionViewWillEnter` loads the lists again.
    return this.navigation.push('CustCreate', { entId: this.entId });
  }

  /** A user holds a right only if the company has that feature, so one check covers both. */
  private mayStart(role: 'cust' | 'supplier', right: number) {
    // The role is tested first: for a member who is only a supplier, 'Sale' fails there and the
    // right is not looked up. The right is checked at each call, not stored.
    return (member: Customer) =>
      member[role] === RS_YES && this.funcService.checkCurrUserFuncByVal(right);
  }

  /** The form replaces this screen, so that Back returns to the list. */
  private async startOrder(form: 'Purchase' | 'Quotation' | 'Sale', type: number): Promise<void> {
    // The order exists on the server before its form opens, and the form receives only its id. If
    // creating it fails there is no order, and the user stays on this screen.
    const order = await this.run(this.orderDrafts.create(type, this.entId));
    if (order) await this.navigation.replace(form, { prodTransId: order.prodTransId, isNew: true });
  }

  /** The form covers the tabs, and this screen closes below it. */
  private async startPayment(
    form: 'Payment' | 'PaymentReceiving',
    draft: Reply<MnyTrans>,
  ): Promise<void> {
    const payment = await this.run(draft);
    if (!payment) return;
    // Not awaited, so this screen starts to close without waiting for the form to finish opening.
    // The form is on the root's stack, and closing this screen's own stack entry leaves it in
    // place.
    void this.navigation.root.push(form, { mnyTransId: payment.mnyTransId, isNew: true });
    await this.close();
  }

  /** A member with both roles is shown as a customer. */
  private loadingCustRelData({ cust, supplier }: Customer): Reply<Rel> {
    const { owner } = this.shareDataService.userSession;
    let sides = {};
    // The direction depends on the role. For member 7 and own company 1, a customer is queried as
    // `frId` 7 and `toId` 1, a supplier the other way round. Testing the customer first settles
    // the case of both roles.
    if (cust === RS_YES) sides = { frId: this.entId, toId: owner };
    else if (supplier === RS_YES) sides = { frId: owner, toId: this.entId };
    // If the two companies have no relation yet, an empty `Rel` stands in, so the loader's value
    // is an object after a successful reply.
    return mapReply(this.relService.getRelByAttr(sides), (rel) => rel ?? new Rel());
  }

  private loadingCustTodoActivityData(): Reply<Activity[]> {
    return this.activityService.getNotificationActivityList(this.currActivity);
  }

  /** Without a company the server would answer the history with every partner. */
  private loadingCustActivityData(page: Page): Reply<Activity[]> {
    if (!this.entId) return answer([]);
    const ordering = ' activity.crtDate DESC ';
    // The page is spread last, so its fields win over any of the same name in the query. The
    // to-dos use the same base query without order or page.
    return this.activityService.getActivityList({ ...this.currActivity, ordering, ...page });
  }

  /** The query for the member's activities. */
  private get currActivity(): Activity {
    // Builds a new object on each reading, so the requests for to-dos and history do not share
    // one.
    return Object.assign(new Activity(), { entId: this.entId });
  }
}
