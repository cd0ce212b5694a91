import { Component, inject } from '@angular/core';
import { callOutline, ellipsisHorizontal } from 'ionicons/icons';
import { Caller } from '@app/core/device/caller';
import { SystemParam } from '@app/core/entity/system-param';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Customer } from '@app/crm/entity/customer';
import { Rel } from '@app/crm/entity/rel';
import { CustomerService } from '@app/crm/service/customer-service';
import { RelService } from '@app/crm/service/rel-service';
import { Activity } from '@app/erp/entity/activity';
import { ActivityService } from '@app/erp/service/activity-service';
import { ListPage } from '@screens/base/list/list-page';
import { ScreenName } from '@screens/registry';
import { openDocument } from '@screens/shared/document/open-document';
import { kit } from '@screens/shared/page/kit';
import { PullRefresh } from '@screens/shared/page/pull-refresh';
import { SegmentBar } from '@screens/shared/page/segment-bar';
import { ActivityItem } from './activity-item';
import { CustFacts } from './cust-facts';
import { Draft, MemberDocuments } from './member-documents';

const TODO = { value: 'todo', text: 'Todo' } as const;
const ACTIVITY = { value: 'activity', text: 'Activity' } as const;
const DETAILS = { value: 'details', text: 'Details' } as const;
type Side = (typeof TODO | typeof ACTIVITY | typeof DETAILS)['value'];

/**
 * Everything about a customer or supplier: what they owe or are owed, what is to be done, what has
 * happened (the rows of this list), and who they are.
 */
@Component({
  selector: 'cust-detail',
  templateUrl: './cust-detail.html',
  styleUrl: './cust-detail.css',
  imports: [ActivityItem, CustFacts, PullRefresh, SegmentBar, kit],
})
export class CustDetail extends ListPage<Activity, void, Activity> {
  private readonly activityService = inject(ActivityService);
  private readonly customerService = inject(CustomerService);
  private readonly relService = inject(RelService);
  private readonly documents = inject(MemberDocuments);
  protected readonly icons = { callOutline, ellipsisHorizontal };
  protected readonly caller = inject(Caller);

  /** The member's company. */
  entId = 0;
  readonly query = Object.assign(new Activity(), {
    size: 15,
    ordering: 'activity.crtDate DESC',
  });
  protected member?: Customer;
  protected rel = new Rel();
  protected todos: Activity[] = [];
  private chosen?: Side;

  protected readonly day = ({ crtDate }: Activity) => getDisplayDayFromDB(crtDate);

  /** The member is shown last, so that nothing moves once there is something to read. */
  override async load(least?: number): Promise<void> {
    const [member] = await Promise.all([this.readMember(), this.loadTodos(), super.load(least)]);
    this.member = member ?? this.member;
  }

  protected fetch(query: Activity) {
    return this.activityService.getActivityList({ ...query, entId: this.entId });
  }

  protected get title(): string {
    return this.member && isSupplierOnly(this.member) ? 'Supplier Detail' : 'Customer Detail';
  }

  protected get segments() {
    return this.todos.length ? [TODO, ACTIVITY, DETAILS] : [ACTIVITY, DETAILS];
  }

  /** The first tab is shown until the user chooses one. */
  protected get custData(): Side {
    const { segments, chosen } = this;
    return (segments.find(({ value }) => value === chosen) ?? segments[0]).value;
  }

  protected set custData(value: Side) {
    this.chosen = value;
  }

  protected openActivity(activity: Activity): void {
    openDocument(this.navigation, activity);
  }

  /** Offers new documents with the member, and Edit. */
  protected async showActionSheet(member: Customer): Promise<void> {
    const { entId } = this;
    await this.dialogs.choose([
      ...this.documents.availableFor(member).map(({ text, screen, draft }) => ({
        text,
        run: () => this.start(screen, draft(entId)),
      })),
      { text: 'Edit', run: () => this.navigation.push('CustCreate', { entId }) },
    ]);
  }

  /** The form replaces this screen, so that Back returns to the list. */
  private async start(screen: ScreenName, draft: Draft): Promise<void> {
    const document = await this.run(draft);
    if (!document) return;
    const { prodTransId, mnyTransId } = document;
    const id = prodTransId ? { prodTransId } : { mnyTransId };
    await this.navigation.replace(screen, { ...id, isNew: true });
  }

  private async readMember(): Promise<Customer | undefined> {
    const member = await this.ask(this.customerService.getCustomerByEntId(this.entId));
    if (!member) return undefined;
    const { owner } = this.shareDataService.userSession;
    const [frId, toId] = isSupplierOnly(member) ? [owner, this.entId] : [this.entId, owner];
    this.rel = (await this.ask(this.relService.getRelByAttr({ frId, toId }))) ?? this.rel;
    return member;
  }

  private async loadTodos(): Promise<void> {
    const { entId } = this;
    this.todos = await this.askList(this.activityService.getNotificationActivityList({ entId }));
  }
}

/** A member with both roles is shown as a customer. */
function isSupplierOnly({ cust, supplier }: Customer): boolean {
  const { RS_YES } = SystemParam;
  return supplier === RS_YES && cust !== RS_YES;
}
