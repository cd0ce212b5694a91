import { Component, inject } from '@angular/core';
import { listOutline, scanOutline, ticketOutline } from 'ionicons/icons';
import { SessionPage } from '@screens/base/page/session-page';
import { kit } from '@screens/shared/page/kit';
import { SwitchList } from '../switches/switch-list';
import { queueSwitches } from '../switches/switches';
import { QueueTickets } from './queue-tickets';

/** Where the staff hand out queue tickets and check them. */
@Component({
  selector: 'trans-seq-sales',
  imports: [kit, SwitchList],
  providers: [QueueTickets],
  template: `
    <screen-page closeButton heading="Queue NO. List">
      <switch-list [switches]="switches" />
      <div class="card">
        @for (entry of entries; track entry) {
          <ion-item button (click)="entry.run()">
            <ion-icon slot="start" color="primary" [icon]="entry.icon" />
            <ion-label>{{ entry.text | translate }}</ion-label>
          </ion-item>
        }
      </div>
    </screen-page>
  `,
})
export class TransSeqSales extends SessionPage {
  private readonly tickets = inject(QueueTickets);
  protected readonly switches = queueSwitches();
  protected readonly entries = [
    { text: 'Take a queue', icon: ticketOutline, run: () => this.tickets.getNextTransSeqSales() },
    { text: 'Verify Queue NO.', icon: scanOutline, run: () => this.tickets.gotoVerifySequence() },
    { text: 'Queue NO. List', icon: listOutline, run: () => this.gotoTransSeqList() },
  ];

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    for (const { position } of this.switches) void position.load();
  }

  private gotoTransSeqList(): Promise<void> {
    return this.navigation.push('TransSeqSalesMgt');
  }
}
