/*
 * Lists the requests that the user's company has sent, offers to delete them, and leads to the
 * public suppliers for a new one.
 */
import { Component } from '@angular/core';
import { MessageData } from '@app/erp/entity/message-data';
import { kit } from '@screens/shared/page/kit';
import { RequestList } from './request-list';

/** The company's requests to distribute the products of others. */
@Component({
  selector: 'distribute-supplier-setting',
  templateUrl: './network-list.html',
  imports: [kit],
})
export class DistributeSupplierSetting extends RequestList {
  protected readonly title = 'Distribute Supplier';
  /**
   * The sender is in `frId`, so the company to show on each row is the receiver in `referId`.
   */
  readonly query = Object.assign(new MessageData(), {
    frId: this.shareDataService.userSession.owner,
  });
  override readonly options = [this.deleteOption];

  protected companyOf({ referId, receiverName }: MessageData) {
    return { entId: referId, name: receiverName };
  }

  protected override gotoAdd(): Promise<void> {
    return this.navigation.push('DistributeSupplierPublicRequest');
  }
}
