import { Component, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { DataAcs } from '@app/cms/entity/data-acs';
import { isDisable, isEnable } from '@app/core/entity/status-rules';
import { ComService } from '@app/crm/service/com-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';

/** Switches each distributor's access to the company's data on and off. */
@Component({
  selector: 'distributor-setting',
  imports: [kit],
  template: `
    <screen-page closeButton heading="Distributor List">
      <icon-button end [icon]="icons.add" label="Add" (click)="gotoAddDistributor()" />
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader" [options]="options">
        <ion-item
          *row="loader; let grant"
          button
          [detail]="false"
          (click)="gotoDistributorDetail(grant)"
        >
          <ion-label>{{ grant.frName }}</ion-label>
          <status-badge slot="end" kind="common2" [code]="grant.stat" />
        </ion-item>
      </record-list>
    </screen-page>
  `,
})
export class DistributorSetting extends ListPage<DataAcs> {
  private readonly comService = inject(ComService);
  protected readonly icons = { add };

  readonly query = new DataAcs();
  override readonly options: RowOption<DataAcs>[] = [
    {
      text: 'Enable',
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
    return this.changeAndLoad(this.comService.enableRelComListForDistributor(frId));
  }

  disableDataAcs({ frId }: DataAcs): Promise<void> {
    return this.changeAndLoad(this.comService.disableRelComListForDistributor(frId));
  }

  gotoDistributorDetail({ frId }: DataAcs): Promise<void> {
    return this.navigation.push('ComDetail', { entId: frId, editContact: false });
  }

  gotoAddDistributor(): Promise<void> {
    return this.navigation.push('DistributorCreate');
  }
}
