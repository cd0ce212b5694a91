import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import {
  getDateTimeFromPage,
  getDayFromDB,
  setPageDateTimeWithoutSecondFromDB,
} from '@app/core/util/data-converter';
import { fields, Id, Params } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { typeLabel } from '@app/erp/entity/type-labels';
import { RmkService } from '@app/erp/service/rmk-service';
import { UserLocalService } from '@app/erp/service/user-local-service';
import { AddressLinePipe } from '@app/erp/util/pipes';
import {
  RentalService,
  SERVICE_KINDS,
  SERVICE_NOTES,
  SERVICE_TIMES,
} from '@app/oas/entity/rental-service';
import { DEVICE_FIELDS, METERS, RentalServiceItm } from '@app/oas/entity/rental-service-itm';
import { RentalServiceService } from '@app/oas/service/rental-service-service';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DraftPage } from '@screens/base/page/draft-page';
import { SharedRecord } from '@screens/base/page/shared-record';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { contactParams, SiteContacts } from '../site-contacts';
import { ServiceParts } from './service-parts';
import { SERVICE_CONTACT, ServiceReader } from './service-reader';

/** The imports of the components that share `service-form.html`. */
export const serviceFormKit = [
  AddressLinePipe,
  DetailLine,
  DocumentAlbum,
  FooterBar,
  ServiceParts,
  formKit,
  kit,
] as const;

/** The form of a service order, from which it is saved, assigned, submitted and closed. */
@Directive()
export abstract class ServiceForm extends DraftPage<RentalService> {
  private readonly rentalServiceService = inject(RentalServiceService);
  private readonly rmkService = inject(RmkService);
  private readonly funcService = inject(FuncService);
  private readonly userLocalService = inject(UserLocalService);
  private readonly reader = inject(ServiceReader);
  protected readonly siteContacts = inject(SiteContacts);

  /** The order to open, of which only the id and the owner count. */
  currRentalService!: Needed<Partial<RentalService>>;
  currRentalServiceDeviceItm = new RentalServiceItm();
  currContact = new TransfAddr();
  currRentalServiceRmk = new Rmk();
  /** Only shown: the id that is posted stands in the order. */
  protected readonly currEngineer = new Loader(() =>
    this.userLocalService.getFullName(this.record?.engineer),
  );
  /** What is posted together. */
  protected readonly shared = {
    order: new SharedRecord(() => this.readOrder()),
    device: new SharedRecord(() => dataOf(this.reader.deviceOf(this.currRentalService))),
    contact: new SharedRecord(() => dataOf(this.siteContacts.read(SERVICE_CONTACT, this.id))),
    memo: new SharedRecord(() =>
      dataOf(
        this.rmkService.getRmkByAttr({ owner: this.id, type: TypeParam.RMK_T_RENTAL_SERVICE }),
      ),
    ),
  };

  protected readonly assigningService = this.funcService.checkCurrUserFuncByVal(
    FuncParam.RENTAL_SERVICE_CREATE,
  );
  protected readonly submitService = this.funcService.checkCurrUserFuncByVal(
    FuncParam.RENTAL_SERVICE_ENGINEER,
  );
  protected readonly doneService = this.funcService.checkCurrUserFuncByVal(
    FuncParam.RENTAL_SERVICE_DONE,
  );

  protected readonly kinds = SERVICE_KINDS.map((code) => ({
    code,
    text: typeLabel('rentalService', code),
  }));
  protected readonly DEVICE_FIELDS = DEVICE_FIELDS;
  protected readonly METERS = METERS;
  protected readonly SERVICE_TIMES = SERVICE_TIMES;
  protected readonly SERVICE_NOTES = SERVICE_NOTES;
  protected readonly ALBUM = TypeParam.ALBUM_T_RENTAL_SERVICE_ATTACHMENT;

  /** A form without these two only shows the customer and the contact. */
  protected gotoSelectCustomer?(order: RentalService): Promise<void>;
  protected gotoSelectCustomerContact?(order: RentalService): Promise<void>;

  /** The fields that are filled in here are read-only. */
  protected get fixedDevice(): Partial<RentalServiceItm> {
    return {};
  }

  /** The step that comes next. Its button is the filled one. */
  protected get nextStep(): 'assign' | 'submit' | 'close' {
    const stat = this.record?.stat;
    if (stat === StatusParam.RENTALSERVICE_SUBMITTED) return 'close';
    return stat === StatusParam.RENTALSERVICE_ASSIGNED ? 'submit' : 'assign';
  }

  /** Device, contact and memo are posted with the order, so they are in before the form shows. */
  protected async read(): Reply<RentalService> {
    const { order, device, contact, memo } = this.shared;
    [this.currRentalServiceDeviceItm, this.currContact, this.currRentalServiceRmk] =
      await Promise.all([device.open(), contact.open(), memo.open()]);
    return success(await order.open());
  }

  protected override onLoaded(): Promise<void> {
    return this.currEngineer.load();
  }

  async gotoSelectEngineer(order: RentalService): Promise<void> {
    const engineer = await this.navigation.modal('StaffEngineerSelector');
    if (!engineer) return;
    order.engineer = engineer.userId;
    this.currEngineer.clear();
    this.currEngineer.value = engineer.fullName;
  }

  /** The order goes to the engineer who is shown, even if it has got another meanwhile. */
  async assigningRentalServiceAllData(order: RentalService): Promise<void> {
    const engineer = { 'rentalService.engineer': order.engineer ?? 0 };
    await this.sendAndClose(async (edited) => {
      const params = await this.setSubmitData(edited);
      return this.rentalServiceService.assigningRentalServiceAllData({ ...params, ...engineer });
    });
  }

  async showDoneCurrRentalServiceConfirm(): Promise<void> {
    if (!(await this.dialogs.confirm('Confirm?'))) return;
    await this.sendAndClose(async (edited) =>
      this.rentalServiceService.doneRentalServiceAllData(await this.setSubmitData(edited)),
    );
  }

  protected override async write(order: RentalService): Reply {
    return this.rentalServiceService.saveRentalServiceAllData(await this.setSubmitData(order));
  }

  protected async submit(order: RentalService): Reply {
    return this.rentalServiceService.submitRentalServiceAllData(await this.setSubmitData(order));
  }

  protected override mayHaveChanged(): boolean {
    return false;
  }

  protected isDraft({ stat }: RentalService): boolean {
    return stat === StatusParam.COMMON_CREATING;
  }

  protected delete(): Reply {
    const { rentalServiceId } = this.currRentalService;
    return this.rentalServiceService.deleteRentalServiceListByStat(rentalServiceId);
  }

  private get id(): Id {
    return this.currRentalService.rentalServiceId;
  }

  private async readOrder(): Promise<RentalService> {
    const stored = await dataOf(this.reader.order(this.currRentalService));
    return {
      ...withTimes(stored, setPageDateTimeWithoutSecondFromDB),
      serviceDate: getDayFromDB(stored.serviceDate) || today(),
    };
  }

  private async setSubmitData(edited: RentalService): Promise<Params> {
    const { shared } = this;
    const [order, device, contact, memo] = await Promise.all([
      shared.order.merge(edited),
      shared.device.merge(this.currRentalServiceDeviceItm),
      shared.contact.merge(this.currContact),
      shared.memo.merge(this.currRentalServiceRmk),
    ]);
    const posted = {
      ...withTimes(order, getDateTimeFromPage),
      operator: this.shareDataService.userSession.user,
      engineer: order.engineer ?? 0,
    };
    const deviceFields = [...DEVICE_FIELDS, ...METERS].map(({ field }) => field);
    return {
      ...fields('rentalService', posted, [
        'rentalServiceId',
        'toId',
        'custRef',
        'serviceDate',
        'orderDate',
        'respMins',
        'receiveDate',
        'bookDate',
        'startDate',
        'arriveDate',
        'leaveDate',
        'kind',
        'kindDesc',
        'beforeDesc',
        'processDesc',
        'afterDesc',
        'rmk',
        'operator',
        'engineer',
      ]),
      'serviceRmk.rmk1': memo.rmk1,
      ...fields('rentalServiceDevice', device, deviceFields),
      ...contactParams(contact),
    };
  }
}

/** A copy of the order in which the date-times that are set have been converted. */
function withTimes(order: RentalService, convert: (time: string) => string): RentalService {
  const copy = { ...order };
  for (const { field } of SERVICE_TIMES) copy[field] = order[field] ? convert(order[field]) : '';
  return copy;
}
