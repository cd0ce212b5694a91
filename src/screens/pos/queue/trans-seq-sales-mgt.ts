/*
 * Lists the counter's tickets of today by number, and lets the staff print, finish or delete them.
 * What to fetch and how to print come from `QueueTickets`, so the list and the taking of tickets
 * agree on company, type and day. Changes of status go to the server along with the status the row
 * should then have, whereas a deletion makes the list read its rows again.
 */
import { Component, inject } from '@angular/core';
import { BaseEntity } from '@app/core/entity/base-entity';
import { StatusParam } from '@app/core/entity/status-param';
import { getTimeFromDB } from '@app/core/util/data-converter';
import { TransSeq } from '@app/oms/entity/trans-seq';
import { TransSeqService } from '@app/oms/service/trans-seq-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { kit } from '@screens/shared/page/kit';
import { QueueTickets } from './queue-tickets';

/** Today's queue tickets. */
@Component({
  selector: 'trans-seq-sales-mgt',
  imports: [kit],
  providers: [QueueTickets],
  template: `
    <screen-page heading="Queue NO. List">
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader" [options]="options">
        <ion-item *row="loader; let ticket">
          <ion-label>
            <strong class="amount waiting">{{ ticket.ord }}</strong>
          </ion-label>
          <div slot="end">
            <span class="amount quiet">{{ getTimeFromDB(ticket.crtDate) }}</span>
            <status-badge kind="queueNumber" [code]="ticket.stat" />
          </div>
        </ion-item>
      </record-list>
    </screen-page>
  `,
  styles: `
    strong {
      font-size: 1.5rem;
    }
  `,
})
export class TransSeqSalesMgt extends ListPage<TransSeq> {
  private readonly transSeqService = inject(TransSeqService);
  /**
   * Provided by this component, so the screen works with its own instance.
   */
  private readonly tickets = inject(QueueTickets);
  protected readonly getTimeFromDB = getTimeFromDB;

  /**
   * Lowest number first, which puts the tickets in the order of their queue numbers.
   */
  readonly query = { ordering: ' transSeq.ord ASC' };
  override readonly options: RowOption<TransSeq>[] = [
    { text: 'Print', color: 'medium', run: (ticket) => this.tickets.printTransSeqSales(ticket) },
    { text: 'Done', run: (ticket) => this.doneTransSeq(ticket) },
    { text: 'Delete', color: 'danger', run: (ticket) => this.deleteTransSeq(ticket) },
  ];

  /**
   * The page is spread last, so its paging and ordering win over properties of the same name that
   * `ofToday()` brings from a new `TransSeq`.
   */
  protected fetch(page: BaseEntity) {
    return this.transSeqService.getTransSeqList({ ...this.tickets.ofToday(), ...page });
  }

  enableTransSeq(ticket: TransSeq): Promise<void> {
    const reply = this.transSeqService.enableTransSeqList(ticket.transSeqId);
    return this.change(ticket, reply, { stat: StatusParam.COMMON_ACTIVE });
  }

  disableTransSeq(ticket: TransSeq): Promise<void> {
    const reply = this.transSeqService.disableTransSeqList(ticket.transSeqId);
    return this.change(ticket, reply, { stat: StatusParam.COMMON_UNACTIVE });
  }

  /**
   * The request is started first, and `change` gets its reply with the new status for this row.
   * The status given here has to match what the server sets, or the row would differ from the
   * stored ticket.
   */
  private doneTransSeq(ticket: TransSeq): Promise<void> {
    const reply = this.transSeqService.doneTransSeqList(ticket.transSeqId);
    return this.change(ticket, reply, { stat: StatusParam.COMMON_FINISH });
  }

  /**
   * Uses `changeAndRefresh` because a deleted ticket has no new status to show: the row itself has
   * to go.
   */
  private deleteTransSeq({ transSeqId }: TransSeq): Promise<void> {
    return this.changeAndRefresh(this.transSeqService.deleteTransSeqListByStat(transSeqId));
  }
}
