/*
 * Fetches and deletes requests for the lists built on it. The query reaches the service unchanged,
 * so a subclass chooses through its query which requests are shown.
 */
import { Directive } from '@angular/core';
import { MessageData } from '@app/erp/entity/message-data';
import { RowOption } from '@screens/base/list/row-option';
import { NetworkList } from './network-list';

/** The requests to distribute that the company has sent, or those that it has received. */
@Directive()
export abstract class RequestList extends NetworkList<MessageData> {
  protected readonly deleteOption: RowOption<MessageData> = {
    text: 'Delete',
    color: 'danger',
    run: (request) => this.deleteDistributorSupplierRequestList(request),
  };

  protected fetch(currMessageData: MessageData) {
    return this.comService.getDistributorSupplierRequestList(currMessageData);
  }

  /**
   * The deletion goes through `changeAndLoad` rather than being awaited here, so the method needs
   * no reload of its own.
   */
  deleteDistributorSupplierRequestList({ messageId }: MessageData): Promise<void> {
    return this.changeAndLoad(
      this.comService.deleteDistributorSupplierRequestListByStat(messageId),
    );
  }
}
