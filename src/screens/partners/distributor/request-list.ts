import { Directive, inject } from '@angular/core';
import { ComService } from '@app/crm/service/com-service';
import { MessageData } from '@app/erp/entity/message-data';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';

/** The requests to distribute that the company has sent, or those that it has received. */
@Directive()
export abstract class RequestList extends ListPage<MessageData> {
  protected readonly comService = inject(ComService);

  protected readonly deleteOption: RowOption<MessageData> = {
    text: 'Delete',
    color: 'danger',
    run: (request) => this.deleteDistributorSupplierRequestList(request),
  };

  protected fetch(currMessageData: MessageData) {
    return this.comService.getDistributorSupplierRequestList(currMessageData);
  }

  deleteDistributorSupplierRequestList({ messageId }: MessageData): Promise<void> {
    return this.changeAndLoad(
      this.comService.deleteDistributorSupplierRequestListByStat(messageId),
    );
  }
}
