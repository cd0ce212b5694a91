/*
 * Puts a product's pictures on a page of their own, with pull to refresh. The picture component
 * does the loading itself; the page passes it the product's id and the read-only setting, and
 * calls its `load` through the template reference.
 */
import { Component } from '@angular/core';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import type { RefresherCustomEvent } from '@ionic/angular';
import { Prod } from '@app/pms/entity/prod';
import { SessionPage } from '../base/session-page';
import { kit } from '../shared/kit';
import { ProdPictures } from './prod-pictures';

/** The pictures of a product, large enough to tell them apart. */
@Component({
  selector: 'prod-album',
  imports: [IonRefresher, IonRefresherContent, ProdPictures, kit],
  template: `
    <screen-page heading="Product Album">
      <ion-refresher slot="fixed" (ionRefresh)="refresh($event, pictures)">
        <ion-refresher-content />
      </ion-refresher>
      <prod-pictures
        #pictures
        style="--photo: 160px"
        [owner]="currProd.prodId"
        [readonly]="readonly"
      />
    </screen-page>
  `,
})
export class ProdAlbum extends SessionPage {
  /**
   * Must be set before the first render, because the template reads its `prodId` without a check.
   */
  currProd!: Prod;
  readonly = false;

  protected async refresh(event: Event, pictures: ProdPictures): Promise<void> {
    await pictures.load();
    // Ionic keeps the refresher open until this call.
    await (event as RefresherCustomEvent).target.complete();
  }
}
