import { Component } from '@angular/core';
import { add } from 'ionicons/icons';
import { MessageData } from '@app/erp/entity/message-data';
import { kit } from '@screens/shared/page/kit';
import { RequestList } from './request-list';

/** The company's requests to distribute the products of others. */
@Component({
  selector: 'distribute-supplier-setting',
  imports: [kit],
  template: `
    <screen-page closeButton heading="Distribute Supplier">
      <icon-button end [icon]="icons.add" label="Add" (click)="gotoAddDistributeSupplier()" />
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader" [options]="options">
        <ion-item
          *row="loader; let request"
          button
          [detail]="false"
          (click)="gotoDistributeSupplierDetail(request)"
        >
          <ion-label>{{ request.receiverName }}</ion-label>
          <status-badge slot="end" kind="common2" [code]="request.stat" />
        </ion-item>
      </record-list>
    </screen-page>
  `,
})
export class DistributeSupplierSetting extends RequestList {
  protected readonly icons = { add };

  readonly query = Object.assign(new MessageData(), {
    frId: this.shareDataService.userSession.owner,
  });
  override readonly options = [this.deleteOption];

  gotoDistributeSupplierDetail({ referId }: MessageData): Promise<void> {
    return this.navigation.push('ComDetail', { entId: referId, editContact: false });
  }

  gotoAddDistributeSupplier(): Promise<void> {
    return this.navigation.push('DistributeSupplierPublicRequest');
  }
}
