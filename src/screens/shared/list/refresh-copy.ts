/*
 * Refills one local table when its button is clicked, then has the list read it again. The refill
 * runs through the inherited `ask`, which is also given the handler that alerts an error text. The
 * button is disabled while the refill runs, which keeps a second click from starting another.
 */
import { Component, inject, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { LocalName } from '@app/erp/service/local-tables';
import { Requester } from '@screens/base/page/requester';

/** Brings the device's copy of what a list shows up to date. */
@Component({
  selector: 'refresh-copy',
  imports: [IonButton, TranslatePipe],
  template: `
    <ion-button [disabled]="busy" (click)="refresh()">{{ 'Refresh' | translate }}</ion-button>
  `,
})
export class RefreshCopy extends Requester {
  @Input({ required: true }) table!: LocalName;
  @Input({ required: true }) screen!: { load(): Promise<void> };
  private readonly localData = inject(LocalDataService);
  protected busy = false;

  protected async refresh(): Promise<void> {
    this.busy = true;
    const refill = this.localData.refill(this.table);
    const isFilled = await this.ask(refill, (text) => this.alertError(text));
    // Released whether or not the refill succeeded, and before the reload, so the button doesn't
    // wait for the list.
    this.busy = false;
    // Without a filled copy the list isn't loaded again and keeps what it shows.
    if (isFilled) await this.screen.load();
  }
}
