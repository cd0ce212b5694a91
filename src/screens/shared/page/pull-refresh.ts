import { Component, Input } from '@angular/core';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import type { RefresherCustomEvent } from '@ionic/angular';

/** Reloads its screen when the content is pulled down. */
@Component({
  selector: 'pull-refresh',
  imports: [IonRefresher, IonRefresherContent],
  // Only a direct child of the content takes its place above the rows.
  host: { slot: 'fixed' },
  template: `
    <ion-refresher slot="fixed" (ionRefresh)="refresh($event)">
      <ion-refresher-content />
    </ion-refresher>
  `,
  styles: ':host { display: contents; }',
})
export class PullRefresh {
  /** The screen, or its `refresher` if a pull does more. */
  @Input({ required: true }) screen!: { load(): Promise<void>; refresh?(): Promise<void> };

  protected async refresh(event: Event): Promise<void> {
    // A list keeps its rows, in case that there is no connection.
    await (this.screen.refresh?.() ?? this.screen.load());
    await (event as RefresherCustomEvent).target.complete();
  }
}
