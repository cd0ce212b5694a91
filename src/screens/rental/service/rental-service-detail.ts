/*
 * Shows one service order with the steps that its status, the user's rights and its engineer
 * allow. The order is read first, and its engineer, contact and device line follow, because their
 * loaders take what they need from the loaded record. Accepting and rejecting load the page again,
 * cancelling and deleting close it, and editing moves on to the form that fits the order's type.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isRentalDeleteable,
  isRentalEditable,
  isRentalServiceCancelable,
  isRentalServiceEditable,
} from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { getDateTimeWithoutSecondFromDB } from '@app/core/util/data-converter';
import { fields, Params } from '@app/core/util/fields';
import { typeLabel } from '@app/erp/entity/type-labels';
import { PrintService } from '@app/erp/service/print-service';
import { UserLocalService } from '@app/erp/service/user-local-service';
import { AddressLinePipe } from '@app/erp/util/pipes';
import {
  RentalService,
  SERVICE_NOTES,
  SERVICE_TIMES,
  SERVICE_WRITERS,
} from '@app/oas/entity/rental-service';
import { DEVICE_FIELDS, METERS } from '@app/oas/entity/rental-service-itm';
import { RentalServiceService } from '@app/oas/service/rental-service-service';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DocumentBookmark } from '@screens/shared/document/document-bookmark';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DocumentRemarks } from '@screens/shared/document/document-remarks';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { DetailLine } from '@screens/shared/page/detail-line';
import { DetailNote } from '@screens/shared/page/detail-note';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { SiteContacts } from '../site-contacts';
import { injectIsForeign } from './foreign-order';
import { openForm } from './open-form';
import { ServiceParts } from './service-parts';
import { SERVICE_CONTACT, ServiceReader } from './service-reader';

const isSubmitted = oneOf(StatusParam.RENTALSERVICE_SUBMITTED);
/**
 * The two statuses in which an order can't be printed or emailed.
 */
const isUnprintable = oneOf(StatusParam.COMMON_CREATING, StatusParam.COMMON_UNACTIVE);

/** A service order to read. Its engineer accepts or rejects it here. */
@Component({
  selector: 'rental-service-detail',
  templateUrl: './rental-service-detail.html',
  imports: [
    ActionMenu,
    AddressLinePipe,
    DetailLine,
    DetailNote,
    DocumentAlbum,
    DocumentBookmark,
    DocumentHead,
    DocumentRemarks,
    FooterBar,
    ServiceParts,
    kit,
  ],
  providers: [SiteContacts],
})
export class RentalServiceDetail extends DetailPage<RentalService> {
  private readonly rentalServiceService = inject(RentalServiceService);
  private readonly printService = inject(PrintService);
  private readonly funcService = inject(FuncService);
  private readonly userLocalService = inject(UserLocalService);
  private readonly reader = inject(ServiceReader);
  private readonly siteContacts = inject(SiteContacts);

  /** The order to show, of which only the id and the owner count. */
  currRentalService!: Needed<Partial<RentalService>>;
  /**
   * The loader gets a function and not a value, because no record is there yet when the fields are
   * initialized. It reads the record when onLoaded starts it.
   */
  protected readonly currEngineer = new Loader(() =>
    this.userLocalService.getFullName(this.record?.engineer),
  );
  protected readonly currContact = new Loader(() =>
    this.siteContacts.read(SERVICE_CONTACT, this.record?.rentalServiceId),
  );
  /**
   * Relies on being started from onLoaded, since deviceOf is given the record without a check that
   * it exists.
   */
  protected readonly currRentalServiceDeviceItm = new Loader(() =>
    this.reader.deviceOf(this.record!),
  );

  /**
   * These fields call userHas while the page is being built, so funcService must stay declared
   * above them: initializers run from top to bottom. The rights are then fixed for the life of the
   * page.
   */
  private readonly serviceCreate = this.userHas(FuncParam.RENTAL_SERVICE_CREATE);
  private readonly serviceEdit = this.userHas(FuncParam.RENTAL_SERVICE_EDIT);
  /**
   * One of the writers' rights is enough here, unlike the two single rights above.
   */
  private readonly mayWrite = this.funcService.hasAnyRight(SERVICE_WRITERS);
  private readonly isForeign = injectIsForeign();

  override readonly options: RowOption<RentalService>[] = [
    {
      text: 'Edit',
      // There are two ways to this entry. A writer gets it while the status is editable and no
      // other engineer has the order. A user with the create right gets it once the order is
      // submitted, and then it doesn't matter who has the order.
      show: (order) =>
        (this.mayWrite && isRentalEditable(order.stat) && !this.isForeign(order)) ||
        (this.serviceCreate && isSubmitted(order.stat)),
      run: (order) => this.gotoEditCurrRentalService(order),
    },
    {
      text: 'Cancel',
      color: 'danger',
      // The rule for cancelling needs the whole order, whereas the one for deleting looks at the
      // status alone.
      show: (order) => this.serviceCreate && isRentalServiceCancelable(order),
      run: (order) => this.cancalCurrRentalService(order),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: ({ stat }) => this.serviceCreate && isRentalDeleteable(stat),
      run: (order) => this.deleteCurrCurrRentalService(order),
    },
    {
      text: 'Print or Email',
      // No right is asked for here: the entry shows in every status but the two listed above.
      show: ({ stat }) => !isUnprintable(stat),
      run: (order) => this.gotoPrintRentalService(order),
    },
  ];

  /**
   * Repeated as members because the template can't reach the imports of the module.
   */
  protected readonly DEVICE_FIELDS = DEVICE_FIELDS;
  protected readonly METERS = METERS;
  protected readonly SERVICE_TIMES = SERVICE_TIMES;
  protected readonly SERVICE_NOTES = SERVICE_NOTES;
  protected readonly Type = TypeParam;
  protected readonly typeLabel = typeLabel;
  protected readonly withoutSeconds = getDateTimeWithoutSecondFromDB;

  /**
   * This rule is not the one of the Edit entry: it asks for the edit right and uses its own status
   * test. The record is checked before its status is read, so the result is false until the order
   * is loaded.
   */
  protected get mayEdit(): boolean {
    const { record, serviceEdit } = this;
    return (
      serviceEdit && !!record && isRentalServiceEditable(record.stat) && !this.isForeign(record)
    );
  }

  /** Whether the order waits for the user to accept or reject it. */
  protected get awaitsAnswer(): boolean {
    // All three must hold: the order is being assigned, this user is its engineer, and the user
    // has the engineer's right. With no record the first comparison already fails, so the next
    // line can read the record without a check.
    return (
      this.record?.stat === StatusParam.RENTALSERVICE_ASSIGNING &&
      this.record.engineer === this.shareDataService.userSession.user &&
      this.userHas(FuncParam.RENTAL_SERVICE_ENGINEER)
    );
  }

  protected read(): Reply<RentalService> {
    return this.reader.order(this.currRentalService);
  }

  protected override onLoaded(): Promise<unknown> {
    const sections = [this.currEngineer, this.currContact, this.currRentalServiceDeviceItm];
    // Starts the three loaders together, as none needs the result of another. The promise resolves
    // when all are done and rejects as soon as one of them does.
    return Promise.all(sections.map((section) => section.load()));
  }

  acceptCurrRentalService(order: RentalService): Promise<void> {
    const params = answerParams(order);
    // Loading again brings the status that the answer has led to, from which awaitsAnswer and the
    // options are worked out anew.
    return this.changeAndLoad(this.rentalServiceService.assignedRentalServiceAllData(params));
  }

  rejectCurrRentalService(order: RentalService): Promise<void> {
    const params = answerParams(order);
    return this.changeAndLoad(this.rentalServiceService.rejectRentalServiceAllData(params));
  }

  async gotoEditCurrRentalService(order: RentalService): Promise<void> {
    // The service is asked before the form opens. Without a result from it the user stays on this
    // page and no form is pushed.
    if (!(await this.run(this.rentalServiceService.gotoEditRentalService(order)))) return;
    await openForm(this.navigation, order);
  }

  private cancalCurrRentalService({ rentalServiceId: id }: RentalService): Promise<void> {
    return this.changeAndClose(this.rentalServiceService.disableRentalServiceList(id));
  }

  private deleteCurrCurrRentalService({ rentalServiceId: id }: RentalService): Promise<void> {
    return this.changeAndClose(this.rentalServiceService.deleteRentalServiceListByStat(id));
  }

  private gotoPrintRentalService(order: RentalService): Promise<void> {
    return this.openPdf(this.printService.getRentalServiceData(order), 'rental_service_detail.pdf');
  }

  /**
   * The fields above keep the result of this check, while awaitsAnswer calls it again each time it
   * is read.
   */
  private userHas(right: number): boolean {
    return this.funcService.checkCurrUserFuncByVal(right);
  }
}

/**
 * Accepting and rejecting send the same three fields of the order and nothing else of it, so other
 * values shown on the page don't travel with the answer.
 */
function answerParams(order: RentalService): Params {
  return fields('rentalService', order, ['rentalServiceId', 'toId', 'engineer']);
}
