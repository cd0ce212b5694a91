/*
 * Gives the staff the queue switches and a short menu for tickets. Taking and verifying run
 * directly on `QueueTickets` without leaving the screen, while the last row opens the ticket list.
 * The switches are loaded whenever the view is about to appear.
 */
import { Component, inject } from '@angular/core';
import { listOutline, scanOutline, ticketOutline } from 'ionicons/icons';
import { SessionPage } from '@screens/base/page/session-page';
import { MenuRow } from '@screens/shared/menu/menu-row';
import { kit } from '@screens/shared/page/kit';
import { SwitchList } from '../switches/switch-list';
import { queueSwitches } from '../switches/switches';
import { QueueTickets } from './queue-tickets';

/** Where the staff hand out queue tickets and check them. */
@Component({
  selector: 'trans-seq-sales',
  imports: [kit, SwitchList, MenuRow],
  providers: [QueueTickets],
  template: `
    <screen-page closeButton heading="Queue NO. List">
      <switch-list [switches]="switches" />
      <div class="card">
        <menu-row
          label="Take a queue"
          [icon]="icons.ticketOutline"
          [opensScreen]="false"
          (click)="tickets.getNextTransSeqSales()"
        />
        <menu-row
          label="Verify Queue NO."
          [icon]="icons.scanOutline"
          [opensScreen]="false"
          (click)="tickets.gotoVerifySequence()"
        />
        <menu-row label="Queue NO. List" [icon]="icons.listOutline" (click)="gotoTransSeqList()" />
      </div>
    </screen-page>
  `,
})
export class TransSeqSales extends SessionPage {
  protected readonly tickets = inject(QueueTickets);
  protected readonly switches = queueSwitches();
  protected readonly icons = { listOutline, scanOutline, ticketOutline };

  /**
   * Ionic calls this on each entry, also on coming back from the list, so the switches pick up
   * changes made elsewhere. The base class has its own work here, so `super` must be called. The
   * loads are not awaited and run side by side, so a slow one doesn't hold up the other.
   */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    for (const { position } of this.switches) void position.load();
  }

  protected gotoTransSeqList(): Promise<void> {
    return this.navigation.push('TransSeqSalesMgt');
  }
}
