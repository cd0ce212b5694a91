import { Component, inject, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { TranslatePipe } from '@ngx-translate/core';
import { LocalDataService } from '@app/erp/service/local-data-service';
import { LocalName } from '@app/erp/service/local-tables';

/** Brings the device's copy of what a list shows up to date. */
@Component({
  selector: 'refresh-copy',
  imports: [IonButton, TranslatePipe],
  template: `
    <ion-button [disabled]="busy" (click)="refresh()">{{ 'Refresh' | translate }}</ion-button>
  `,
})
export class RefreshCopy {
  @Input({ required: true }) table!: LocalName;
  @Input({ required: true }) screen!: { load(): Promise<void> };
  private readonly localData = inject(LocalDataService);
  protected busy = false;

  protected async refresh(): Promise<void> {
    this.busy = true;
    await this.localData.refill(this.table);
    this.busy = false;
    await this.screen.load();
  }
}
