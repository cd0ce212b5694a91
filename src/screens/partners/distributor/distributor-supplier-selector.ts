import { Component, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { Ent } from '@app/crm/entity/ent';
import { ComService } from '@app/crm/service/com-service';
import { NamePicker, namePickerKit } from '@screens/shared/list/name-picker';

/** Chooses one of the companies whose products the user's own distributes. */
@Component({
  selector: 'distributor-supplier-selector',
  templateUrl: '../../shared/list/name-picker.html',
  imports: [namePickerKit],
})
export class DistributorSupplierSelector extends NamePicker<Ent> {
  private readonly comService = inject(ComService);
  readonly heading = 'Distributor List';

  protected fetch() {
    return this.comService.getRelParSupplierList({
      'ent.stat': StatusParam.COMMON_ACTIVE,
      'ent.ordering': ' ent.name ASC ',
    });
  }

  protected nameOf({ name }: Ent) {
    return name;
  }
}
