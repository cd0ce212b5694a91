/*
 * Shows one company that the user's own trades with, from four reads: its record, the balance
 * between the two, their history and the assigned products. Entering the page starts the record
 * and both lists, while the balance follows once the record has loaded. Subclasses set the
 * direction of trade through `sides` and supply the calls that list and remove products. `entId`
 * has to be set before the page is entered, since the reads take it when they run.
 */
import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { Caller } from '@app/core/device/caller';
import { byCode } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { answer, mapReply, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Ent } from '@app/crm/entity/ent';
import { Rel } from '@app/crm/entity/rel';
import { ComService } from '@app/crm/service/com-service';
import { RelService } from '@app/crm/service/rel-service';
import { Activity } from '@app/erp/entity/activity';
import { ActivityService } from '@app/erp/service/activity-service';
import { Prod } from '@app/pms/entity/prod';
import { prodName } from '@app/pms/entity/prod-name';
import { ProdService } from '@app/pms/service/prod-service';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { Page, PagedLoader } from '@screens/base/loading/paged-loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { openDocument } from '@screens/shared/document/open-document';
import { DetailLine } from '@screens/shared/page/detail-line';
import { DetailNote } from '@screens/shared/page/detail-note';
import { kit } from '@screens/shared/page/kit';
import { SegmentBar } from '@screens/shared/page/segment-bar';
import { AddrSection } from '../contact/addr-section';
import { ContactSection } from '../contact/contact-section';
import { ActivityItem } from '../customer/activity-item';
import { activityScreens } from '../customer/activity-screens';
import { PartnerHeader } from '../customer/partner-header';

/** The imports of the components that share `network-detail.html`. */
export const networkDetailKit = [
  ActivityItem,
  AddrSection,
  ContactSection,
  DetailLine,
  DetailNote,
  PartnerHeader,
  SegmentBar,
  kit,
] as const;

const PAGE_SIZE = 15;

const SEGMENTS = [
  { value: 'activity', text: 'Activity' },
  { value: 'assignedProd', text: 'Assigned Products' },
  { value: 'details', text: 'Details' },
] as const;

/** A distributor or its supplier: balance, history, assigned products and details. */
@Directive()
export abstract class NetworkDetail extends DetailPage<Ent> {
  private readonly activityService = inject(ActivityService);
  private readonly comService = inject(ComService);
  private readonly relService = inject(RelService);
  private readonly caller = inject(Caller);
  protected readonly prodService = inject(ProdService);

  /** The other company. */
  entId: Needed<Id>;
  custData: (typeof SEGMENTS)[number]['value'] = 'activity';
  protected readonly segments = SEGMENTS;
  /**
   * Checked once, while the page is built. `inject` works here because field initializers run as
   * Angular creates the instance.
   */
  private readonly subProdList = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.PRODEDIT_SUB_PROD_LIST,
  );

  /**
   * The loaders only keep functions at this point. `entId` has no value yet while the page is
   * being built, so it must be read at load time.
   */
  protected readonly currRel = new Loader(() => this.loadingRelComData());
  readonly currActivityList = new PagedLoader(
    (page) => this.loadingRelComActivityData(page),
    () => PAGE_SIZE,
  );
  readonly currProdList = new PagedLoader(
    (page) => this.loadingAssignedProdData(page),
    () => PAGE_SIZE,
  );
  protected readonly prodOptions: RowOption<Prod>[] = [
    { text: 'Delete', color: 'danger', run: (prod) => this.deleteAssignedProd(prod) },
  ];
  protected readonly day = ({ crtDate }: Activity) => getDisplayDayFromDB(crtDate);

  protected abstract readonly title: string;
  /** The buyer and the seller, given the user's own company. */
  protected abstract sides(owner: number): Pick<Rel, 'frId' | 'toId'>;
  protected abstract fetchProds(currProd: Partial<Prod>): Reply<Prod[]>;
  protected abstract unassign(prod: Prod): Reply;

  /**
   * Both lists load on every entry, so changes made on another page show on the way back. Neither
   * is awaited, so a slow list doesn't hold up the other.
   */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.currActivityList.load();
    void this.currProdList.load();
  }

  /**
   * A failed removal leaves the list alone. After a success the list is emptied before it is read
   * again, so the removed product doesn't linger while the reply is on its way.
   */
  async deleteAssignedProd(prod: Prod): Promise<void> {
    if (!(await this.run(this.unassign(prod)))) return;
    this.currProdList.clear();
    await this.currProdList.load();
  }

  protected read() {
    return this.comService.getComById(this.entId);
  }

  /**
   * The balance is read after the record has loaded, and so is renewed when the page is entered
   * again.
   */
  protected override onLoaded(): Promise<void> {
    return this.currRel.load();
  }

  protected callCustTel({ tel }: Ent): void {
    this.caller.call(tel);
  }

  protected gotoActivityDetail({ type, custId }: Activity): void {
    // The activity's type selects the screen, and `custId` is the id of the document to open
    // there.
    openDocument(this.navigation, byCode(activityScreens, type), custId);
  }

  protected getCurrProdName(prod: Prod): string {
    return this.subProdList ? prodName(prod) : prod.name;
  }

  private loadingRelComData(): Reply<Rel> {
    const sides = this.sides(this.shareDataService.userSession.owner);
    // An empty `Rel` takes the place of a missing one, because the header treats `undefined` as
    // still loading and leaves the amount out.
    return mapReply(this.relService.getRelByAttr(sides), (rel) => rel ?? new Rel());
  }

  /** Without a company the server would answer the history with every partner. */
  private loadingRelComActivityData(page: Page): Reply<Activity[]> {
    if (!this.entId) return answer([]);
    const query = { entId: this.entId, ordering: ' activity.crtDate DESC ', ...page };
    return this.activityService.getActivityList(Object.assign(new Activity(), query));
  }

  private loadingAssignedProdData(page: Page): Reply<Prod[]> {
    // `owner` is the other company for both subclasses, even where the products were assigned by
    // the user's own.
    return this.fetchProds({ owner: this.entId, ordering: ' prod.name ASC ', ...page });
  }
}
