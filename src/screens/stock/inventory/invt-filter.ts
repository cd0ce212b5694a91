/*
 * Both methods write to the shared service before they close the screen, so whoever waits for the
 * closing finds the new filter in place. Null stands for no filter.
 */
import { Component } from '@angular/core';
import { Invt } from '@app/wms/entity/invt';
import { SessionPage } from '@screens/base/page/session-page';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';

/** A stock filter without fields. It leaves its choice in `ShareDataService`, and answers nothing. */
@Component({
  selector: 'invt-filter',
  imports: [kit, FooterBar],
  template: `
    <screen-page heading="Filter">
      <footer-bar footer>
        <ion-button fill="outline" (click)="clearSearchInvt()">
          {{ 'Clear' | translate }}
        </ion-button>
      </footer-bar>
    </screen-page>
  `,
})
export class InvtFilter extends SessionPage {
  readonly currInvt = new Invt();

  clearSearchInvt(): Promise<void> {
    this.shareDataService.filterInvt = null;
    return this.close();
  }

  /**
   * Hands over `currInvt` itself, not a copy, so a later change to it would show in the shared
   * filter too.
   */
  searchInvt(): Promise<void> {
    this.shareDataService.filterInvt = this.currInvt;
    return this.close();
  }
}
