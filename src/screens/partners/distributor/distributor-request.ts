import { Component } from '@angular/core';
import { isPendding } from '@app/core/entity/status-rules';
import { MessageData } from '@app/erp/entity/message-data';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';
import { RequestList } from './request-list';

/** The requests of companies that want to distribute the products of the user's own. */
@Component({
  selector: 'distributor-request',
  imports: [kit],
  template: `
    <screen-page closeButton heading="Distributor Request">
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader" [options]="options">
        <ion-item
          *row="loader; let request"
          button
          [detail]="false"
          (click)="gotoDistributorDetail(request)"
        >
          <ion-label>{{ request.senderName }}</ion-label>
          <status-badge slot="end" kind="common2" [code]="request.stat" />
        </ion-item>
      </record-list>
    </screen-page>
  `,
})
export class DistributorRequest extends RequestList {
  readonly query = Object.assign(new MessageData(), {
    referId: this.shareDataService.userSession.owner,
  });
  override readonly options: RowOption<MessageData>[] = [
    {
      text: 'Approved',
      show: ({ stat }) => isPendding(stat),
      run: (request) => this.approveDistributorSupplierRequestList(request),
    },
    {
      text: 'Reject',
      color: 'medium',
      show: ({ stat }) => isPendding(stat),
      run: (request) => this.rejectDistributorSupplierRequestList(request),
    },
    this.deleteOption,
  ];

  approveDistributorSupplierRequestList({ messageId }: MessageData): Promise<void> {
    return this.changeAndLoad(this.comService.approveDistributorSupplierRequestList(messageId));
  }

  rejectDistributorSupplierRequestList({ messageId }: MessageData): Promise<void> {
    return this.changeAndLoad(this.comService.rejectDistributorSupplierRequestList(messageId));
  }

  gotoDistributorDetail({ frId }: MessageData): Promise<void> {
    return this.navigation.push('ComDetail', { entId: frId, editContact: false });
  }
}
