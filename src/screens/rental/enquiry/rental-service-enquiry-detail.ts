/*
 * Shows one service enquiry, read from the server by its id, and sends each status step with that
 * same id. Cancelling, reopening, closing and deleting all hand their reply to changeAndClose,
 * while creating a service order leads on to the order form. The status tests and the create right
 * are held as members so that the template can choose the buttons by them.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import {
  isEnquiryCloseable,
  isEnquiryPending,
  isEnquiryVoid,
  RentalServiceEnquiry,
} from '@app/oas/entity/rental-service-enquiry';
import { RentalServiceEnquiryService } from '@app/oas/service/rental-service-enquiry-service';
import { RentalServiceService } from '@app/oas/service/rental-service-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DetailLine } from '@screens/shared/page/detail-line';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';

/** One service enquiry, with the steps that its status allows. */
@Component({
  selector: 'rental-service-enquiry-detail',
  templateUrl: './rental-service-enquiry-detail.html',
  imports: [DetailLine, FooterBar, kit],
})
export class RentalServiceEnquiryDetail extends DetailPage<RentalServiceEnquiry> {
  private readonly enquiryService = inject(RentalServiceEnquiryService);
  private readonly rentalServiceService = inject(RentalServiceService);

  /** The enquiry to show, of which only the id counts. */
  currRentalServiceEnquiry!: Needed<Partial<RentalServiceEnquiry>>;
  /**
   * Checked once while the page is built, because inject works only in an injection context such
   * as a field initializer. The result then stays the same for as long as the page is open.
   */
  protected readonly serviceCreate = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.RENTAL_SERVICE_CREATE,
  );
  /**
   * A template reaches only the members of its component, so the imported functions are held as
   * fields.
   */
  protected readonly isPending = isEnquiryPending;
  protected readonly isVoid = isEnquiryVoid;
  protected readonly isCloseable = isEnquiryCloseable;

  /**
   * A getter and not a field, since the parameter is not yet set when the fields are initialized.
   */
  private get id(): Id {
    return this.currRentalServiceEnquiry.enquiryId;
  }

  protected read(): Reply<RentalServiceEnquiry> {
    return this.enquiryService.getRentalServiceEnquiryByAttr({ enquiryId: this.id });
  }

  async createRentalServiceByRentalServiceEnquiry(): Promise<void> {
    const draft = await this.run(
      this.rentalServiceService.createRentalServiceByRentalServiceEnquiry(this.id),
    );
    // If the call gives no draft there is nothing to fill the form with, so the user stays on the
    // enquiry.
    if (!draft) return;
    await this.navigation.push('RentalServiceCreate', { currRentalService: draft, isNew: true });
  }

  cancalCurrRentalServiceEnquiry(): Promise<void> {
    return this.changeAndClose(this.enquiryService.cancelRentalServiceEnquiryList(this.id));
  }

  reopenCurrRentalServiceEnquiry(): Promise<void> {
    return this.changeAndClose(this.enquiryService.reopenRentalServiceEnquiryList(this.id));
  }

  closeCurrRentalServiceEnquiry(): Promise<void> {
    return this.changeAndClose(this.enquiryService.closeRentalServiceEnquiryList(this.id));
  }

  async showDeleteCurrCurrRentalServiceEnquiry(): Promise<void> {
    // The service call is made only after this answer, so declining sends nothing to the server.
    if (!(await this.dialogs.confirm('Do you want to delete?'))) return;
    await this.changeAndClose(this.enquiryService.deleteRentalServiceEnquiryListByStat(this.id));
  }
}
