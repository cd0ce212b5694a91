import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, refusal, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { isRentalEditable } from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import {
  getDateTimeFromPage,
  getDayFromDB,
  setPageDateTimeWithoutSecondFromDB,
} from '@app/core/util/data-converter';
import { fields, Params } from '@app/core/util/fields';
import { UserInfo } from '@app/crm/entity/user-info';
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
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DraftPage, SUBMITTED } from '@screens/base/page/draft-page';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { contactParams, CustomerSite, SiteContacts } from '../site-contacts';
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

/** All that each of the form's buttons sends. */
export interface ServiceDraft {
  order: RentalService;
  engineer: Pick<UserInfo, 'userId'>;
  site: CustomerSite;
  device: RentalServiceItm;
  memo: Rmk;
}

/** The form of a service order, from which it is saved, assigned, submitted and closed. */
@Directive()
export abstract class ServiceForm extends DraftPage<ServiceDraft> {
  private readonly rentalServiceService = inject(RentalServiceService);
  private readonly rmkService = inject(RmkService);
  private readonly funcService = inject(FuncService);
  private readonly userLocalService = inject(UserLocalService);
  private readonly reader = inject(ServiceReader);
  protected readonly siteContacts = inject(SiteContacts);

  /** The order to open, of which only the id and the owner count. */
  currRentalService!: Needed<Partial<RentalService>>;
  /** The engineer's name. */
  protected readonly currEngineer = new Loader(() =>
    this.userLocalService.getFullName(this.record?.engineer.userId),
  );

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
  protected gotoSelectCustomer?(draft: ServiceDraft): Promise<void>;
  protected gotoSelectCustomerContact?(draft: ServiceDraft): Promise<void>;
  /** The fields that are filled in here are read-only. */
  protected fixedDevice: Partial<RentalServiceItm> = {};

  /** The step that comes next. Its button is the filled one. */
  protected get nextStep(): 'assign' | 'submit' | 'close' {
    const stat = this.record?.order.stat;
    if (stat === StatusParam.RENTALSERVICE_SUBMITTED) return 'close';
    return stat === StatusParam.RENTALSERVICE_ASSIGNED ? 'submit' : 'assign';
  }

  protected async read(): Reply<ServiceDraft> {
    const { rentalServiceId: owner } = this.currRentalService;
    const [stored, device, contact, memo] = await Promise.all([
      dataOf(this.reader.order(this.currRentalService)),
      dataOf(this.reader.deviceOf(this.currRentalService)),
      dataOf(this.siteContacts.read(SERVICE_CONTACT, owner)),
      dataOf(this.rmkService.getRmkByAttr({ owner, type: TypeParam.RMK_T_RENTAL_SERVICE })),
    ]);
    const { toId, toName, engineer: userId = 0 } = stored;
    const order = {
      ...withTimes(stored, setPageDateTimeWithoutSecondFromDB),
      serviceDate: getDayFromDB(stored.serviceDate) || today(),
    };
    return success({ order, engineer: { userId }, site: { toId, toName, contact }, device, memo });
  }

  protected override onLoaded(): Promise<void> {
    return this.currEngineer.load();
  }

  /** The order may have got another engineer meanwhile. */
  protected override async readAgain(): Promise<void> {
    const shown = this.record?.engineer.userId;
    await super.readAgain();
    if (this.record?.engineer.userId !== shown) await this.currEngineer.load();
  }

  async gotoSelectEngineer(draft: ServiceDraft): Promise<void> {
    const chosen = await this.navigation.modal('StaffEngineerSelector');
    if (!chosen) return;
    draft.engineer = { userId: chosen.userId };
    this.currEngineer.clear();
    this.currEngineer.value = chosen.fullName;
  }

  /** The order goes to the engineer who is shown, even if it has got another meanwhile. */
  async assigningRentalServiceAllData(draft: ServiceDraft): Promise<void> {
    draft.engineer = { ...draft.engineer };
    await this.sendAndClose((edited) =>
      this.rentalServiceService.assigningRentalServiceAllData(this.setSubmitData(edited)),
    );
  }

  async showDoneCurrRentalServiceConfirm(): Promise<void> {
    if (!(await this.dialogs.confirm('Confirm?'))) return;
    await this.sendAndClose((edited) =>
      this.rentalServiceService.doneRentalServiceAllData(this.setSubmitData(edited)),
    );
  }

  protected override write(draft: ServiceDraft): Reply {
    return this.rentalServiceService.saveRentalServiceAllData(this.setSubmitData(draft));
  }

  protected submit(draft: ServiceDraft): Reply {
    return this.rentalServiceService.submitRentalServiceAllData(this.setSubmitData(draft));
  }

  /** If the engineer changes the parts of a submitted order, it is no longer submitted. */
  protected isSubmitted({ order }: ServiceDraft): boolean {
    return !isRentalEditable(order.stat);
  }

  protected async delete(): Reply {
    const { rentalServiceId } = this.currRentalService;
    const { stat } = await dataOf(this.reader.order(this.currRentalService));
    if (!isRentalEditable(stat)) return refusal(SUBMITTED);
    return this.rentalServiceService.deleteRentalServiceListByStat(rentalServiceId);
  }

  private setSubmitData({ order, engineer, site, device, memo }: ServiceDraft): Params {
    const posted = {
      ...withTimes(order, getDateTimeFromPage),
      engineer: engineer.userId,
      toId: site.toId,
      operator: this.shareDataService.userSession.user,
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
      ...contactParams(site.contact),
    };
  }
}

/** A copy of the order in which the date-times that are set have been converted. */
function withTimes(order: RentalService, convert: (time: string) => string): RentalService {
  const copy = { ...order };
  for (const { field } of SERVICE_TIMES) copy[field] = order[field] ? convert(order[field]) : '';
  return copy;
}
