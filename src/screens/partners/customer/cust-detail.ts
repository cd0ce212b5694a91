import { Component, inject } from '@angular/core';
import { callOutline, ellipsisHorizontal } from 'ionicons/icons';
import { Caller } from '@app/core/device/caller';
import { mapReply, Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Customer } from '@app/crm/entity/customer';
import { Rel } from '@app/crm/entity/rel';
import { CustomerService } from '@app/crm/service/customer-service';
import { RelService } from '@app/crm/service/rel-service';
import { byCode } from '@app/core/entity/code';
import { Activity } from '@app/erp/entity/activity';
import { ActivityService } from '@app/erp/service/activity-service';
import { Loader } from '@screens/base/loading/loader';
import { PagedLoader } from '@screens/base/loading/paged-loader';
import { DetailPage } from '@screens/base/page/detail-page';
import { ScreenName } from '@screens/registry';
import { openDocument } from '@screens/shared/document/open-document';
import { kit } from '@screens/shared/page/kit';
import { SegmentBar } from '@screens/shared/page/segment-bar';
import { ActivityItem } from './activity-item';
import { activityScreens } from './activity-screens';
import { CustFacts } from './cust-facts';
import { Draft, MemberDocuments } from './member-documents';

const TODO = { value: 'todo', text: 'Todo' } as const;
const ACTIVITY = { value: 'activity', text: 'Activity' } as const;
const DETAILS = { value: 'details', text: 'Details' } as const;
type Tab = (typeof TODO | typeof ACTIVITY | typeof DETAILS)['value'];

const newestFirst = Object.assign(new Activity(), { ordering: 'activity.crtDate DESC' });

/**
 * Everything about a customer or supplier: what they owe or are owed, what is to be done, what has
 * happened, and who they are.
 */
@Component({
  selector: 'cust-detail',
  templateUrl: './cust-detail.html',
  styleUrl: './cust-detail.css',
  imports: [ActivityItem, CustFacts, SegmentBar, kit],
})
export class CustDetail extends DetailPage<Customer> {
  private readonly activityService = inject(ActivityService);
  private readonly customerService = inject(CustomerService);
  private readonly relService = inject(RelService);
  private readonly documents = inject(MemberDocuments);
  protected readonly icons = { callOutline, ellipsisHorizontal };
  protected readonly caller = inject(Caller);

  /** The member's company. */
  entId = 0;
  protected readonly rel = new Loader(() => this.readRel(this.record!));
  protected readonly todos = new Loader(() =>
    this.activityService.getNotificationActivityList({ entId: this.entId }),
  );
  readonly activities = new PagedLoader(
    (page) => this.activityService.getActivityList({ ...newestFirst, ...page, entId: this.entId }),
    () => 15,
  );
  /** Undefined until the tasks have loaded, since they decide which tab is shown first. */
  private chosen?: Tab;

  protected readonly day = ({ crtDate }: Activity) => getDisplayDayFromDB(crtDate);

  protected read() {
    return this.customerService.getCustomerByEntId(this.entId);
  }

  protected override async onLoaded(): Promise<void> {
    void this.rel.load();
    void this.activities.load();
    await this.todos.load();
    if (!this.todos.loading) this.chosen ??= this.segments[0].value;
  }

  protected get title(): string {
    return this.record && isSupplierOnly(this.record) ? 'Supplier Detail' : 'Customer Detail';
  }

  protected get segments() {
    return this.todos.value?.length ? [TODO, ACTIVITY, DETAILS] : [ACTIVITY, DETAILS];
  }

  /** The chosen tab, as long as it is offered. */
  protected get custData(): Tab | undefined {
    const { segments, chosen } = this;
    return chosen && (segments.find(({ value }) => value === chosen) ?? segments[0]).value;
  }

  protected set custData(value: Tab | undefined) {
    this.chosen = value;
  }

  protected openActivity(activity: Activity): void {
    openDocument(this.navigation, byCode(activityScreens, activity.type), activity.custId);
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

  private readRel(member: Customer): Reply<Rel> {
    const { owner } = this.shareDataService.userSession;
    const [frId, toId] = isSupplierOnly(member) ? [owner, this.entId] : [this.entId, owner];
    return mapReply(this.relService.getRelByAttr({ frId, toId }), (rel) => rel ?? new Rel());
  }
}

/** A member with both roles is shown as a customer. */
function isSupplierOnly({ cust, supplier }: Customer): boolean {
  const { RS_YES } = SystemParam;
  return supplier === RS_YES && cust !== RS_YES;
}
