import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isRentalDeleteable,
  isRentalServiceCancelable,
  isRentalServiceEditable,
} from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { RentalService } from '@app/oas/entity/rental-service';
import { RentalServiceService } from '@app/oas/service/rental-service-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { injectIsForeign } from './foreign-order';
import { openForm } from './open-form';

/** The service orders, the latest reading date first. */
@Component({
  selector: 'rental-service-mgt',
  templateUrl: './rental-service-mgt.html',
  imports: [AddButton, FilterButton, kit],
})
export class RentalServiceMgt extends ListPage<RentalService, void, RentalService> {
  private readonly rentalServiceService = inject(RentalServiceService);
  private readonly funcService = inject(FuncService);
  protected readonly serviceCreate = this.funcService.checkCurrUserFuncByVal(
    FuncParam.RENTAL_SERVICE_CREATE,
  );
  private readonly serviceEdit = this.funcService.checkCurrUserFuncByVal(
    FuncParam.RENTAL_SERVICE_EDIT,
  );
  private readonly isForeign = injectIsForeign();

  readonly query = Object.assign(new RentalService(), {
    ordering: ' rentalService.serviceDate DESC ',
  });
  override readonly options: RowOption<RentalService>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: (order) =>
        this.serviceEdit && isRentalServiceEditable(order.stat) && !this.isForeign(order),
      run: (order) => this.gotoEditRentalService(order),
    },
    {
      text: 'Cancel',
      color: 'danger',
      show: (order) => this.serviceCreate && isRentalServiceCancelable(order),
      run: (order) => this.cancelRentalService(order),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: ({ stat }) => this.serviceCreate && isRentalDeleteable(stat),
      run: (order) => this.deleteRentalService(order),
    },
  ];
  protected readonly day = ({ serviceDate }: RentalService) => getDisplayDayFromDB(serviceDate);

  protected fetch(query: RentalService) {
    return this.rentalServiceService.getRentalServiceList(query);
  }

  protected gotoRentalServiceDetail(currRentalService: RentalService): Promise<void> {
    return this.navigation.push('RentalServiceDetail', { currRentalService });
  }

  async gotoCreateRentalService(): Promise<void> {
    const params = { 'rentalService.frId': this.shareDataService.userSession.owner };
    const draft = await this.run(
      this.rentalServiceService.createRentalServiceWithoutContract(params),
    );
    if (!draft) return;
    await this.navigation.push('RentalServiceCreateWithoutContract', {
      currRentalService: draft,
      isNew: true,
    });
  }

  private gotoEditRentalService(order: RentalService): Promise<void> {
    return openForm(this.navigation, order);
  }

  private cancelRentalService(order: RentalService): Promise<void> {
    const reply = this.rentalServiceService.disableRentalServiceList(order.rentalServiceId);
    return this.change(order, reply, { stat: StatusParam.RENTALSERVICE_CANCEL });
  }

  private deleteRentalService({ rentalServiceId: id }: RentalService): Promise<void> {
    return this.changeAndRefresh(this.rentalServiceService.deleteRentalServiceListByStat(id));
  }
}
