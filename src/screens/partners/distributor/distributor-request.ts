/*
 * Lists the requests that other companies have sent to the user's own, and lets the user approve,
 * reject or delete them. Approving and rejecting go through `changeAndLoad`, so the row's new
 * status then decides which options remain.
 */
import { Component } from '@angular/core';
import { isPendding } from '@app/core/entity/status-rules';
import { MessageData } from '@app/erp/entity/message-data';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';
import { RequestList } from './request-list';

/** The requests of companies that want to distribute the products of the user's own. */
@Component({
  selector: 'distributor-request',
  templateUrl: './network-list.html',
  imports: [kit],
})
export class DistributorRequest extends RequestList {
  protected readonly title = 'Distributor Request';
  /**
   * Here the own company is the receiver, the reverse of the list of sent requests, which filters
   * by `frId`.
   */
  readonly query = Object.assign(new MessageData(), {
    referId: this.shareDataService.userSession.owner,
  });
  override readonly options: RowOption<MessageData>[] = [
    {
      text: 'Approved',
      // Only a pending request can be answered; once it is rejected, for example, Delete is the
      // one option left.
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

  protected companyOf({ frId, senderName }: MessageData) {
    return { entId: frId, name: senderName };
  }
}
