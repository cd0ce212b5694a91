/*
 * Lists the access grants of the company's distributors and switches each one on or off. A switch
 * goes through `changeAndLoad`, so the row shows its new status together with the opposite option.
 * Adding leads to the form for a new distributor.
 */
import { Component } from '@angular/core';
import { DataAcs } from '@app/cms/entity/data-acs';
import { isDisable, isEnable } from '@app/core/entity/status-rules';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';
import { NetworkList } from './network-list';

/** Switches each distributor's access to the company's data on and off. */
@Component({
  selector: 'distributor-setting',
  templateUrl: './network-list.html',
  imports: [kit],
})
export class DistributorSetting extends NetworkList<DataAcs> {
  protected readonly title = 'Distributor List';
  readonly query = new DataAcs();
  override readonly options: RowOption<DataAcs>[] = [
    {
      text: 'Enable',
      // The check asks whether the grant can be enabled, not whether it is: a rejected grant
      // offers Enable, an approved one Disable.
      show: ({ stat }) => isEnable(stat),
      run: (grant) => this.enableDataAcs(grant),
    },
    {
      text: 'Disable',
      color: 'medium',
      show: ({ stat }) => isDisable(stat),
      run: (grant) => this.disableDataAcs(grant),
    },
  ];

  protected fetch(currDataAcs: DataAcs) {
    return this.comService.getRelComListForDistributor(currDataAcs);
  }

  enableDataAcs({ frId }: DataAcs): Promise<void> {
    // `frId` is the distributor that holds the grant, the same id that `companyOf` passes on for
    // the row.
    return this.changeAndLoad(this.comService.enableRelComListForDistributor(frId));
  }

  disableDataAcs({ frId }: DataAcs): Promise<void> {
    return this.changeAndLoad(this.comService.disableRelComListForDistributor(frId));
  }

  protected companyOf({ frId, frName }: DataAcs) {
    return { entId: frId, name: frName };
  }

  protected override gotoAdd(): Promise<void> {
    return this.navigation.push('DistributorCreate');
  }
}
