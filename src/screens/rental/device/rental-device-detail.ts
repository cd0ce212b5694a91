import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { answer, Reply } from '@app/core/entity/result';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { AddressLinePipe } from '@app/erp/util/pipes';
import { RentalContract } from '@app/oas/entity/rental-contract';
import { RentalContractInstallItm } from '@app/oas/entity/rental-contract-install-itm';
import { RentalContractService } from '@app/oas/service/rental-contract-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DetailLine } from '@screens/shared/page/detail-line';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { DEVICE_CONTACT, SiteContacts } from '../site-contacts';
import { ServiceOrderButton } from './service-order-button';

/** An installed device as its list handed it over. The record that is loaded is its contract. */
@Component({
  selector: 'rental-device-detail',
  templateUrl: './rental-device-detail.html',
  imports: [AddressLinePipe, DetailLine, FooterBar, ServiceOrderButton, kit],
  providers: [SiteContacts],
})
export class RentalDeviceDetail extends DetailPage<RentalContract> {
  private readonly rentalContractService = inject(RentalContractService);
  private readonly siteContacts = inject(SiteContacts);

  currRentalContractInstallItm!: Needed<RentalContractInstallItm>;
  /**
   * Empty if a change of the contract deletes the device and waits for its approval. The device itself then
   * says where it stands.
   */
  protected readonly currContact = new Loader(() =>
    this.siteContacts.read(
      DEVICE_CONTACT,
      this.currRentalContractInstallItm.rentalContractInstallItmId,
    ),
  );
  protected readonly createRentalService = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.RENTAL_SERVICE_CREATE,
  );

  /** As it is approved, where the contract may already show a change that waits. */
  protected get period(): string {
    const { rentalContractStartDate, rentalContractEndDate } = this.currRentalContractInstallItm;
    const days = [rentalContractStartDate, rentalContractEndDate].map(getDisplayDayFromDB);
    return days.some(Boolean) ? days.join(' ~ ') : '';
  }

  protected read(): Reply<RentalContract> {
    const { rentalContractId } = this.currRentalContractInstallItm;
    return rentalContractId
      ? this.rentalContractService.getRentalContractByAttr({ rentalContractId })
      : answer(new RentalContract());
  }

  protected override async onLoaded({ rentalContractId }: RentalContract): Promise<void> {
    if (rentalContractId) await this.currContact.load();
  }
}
