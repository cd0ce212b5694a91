/*
 * Joins the queue and app switches in one list, hands it to the switch list for display, and reads
 * their positions again whenever the page is entered.
 */
import { Component } from '@angular/core';
import { SessionPage } from '@screens/base/page/session-page';
import { ScreenPage } from '@screens/shared/page/screen-page';
import { SwitchList } from './switch-list';
import { appSwitches, queueSwitches } from './switches';

@Component({
  selector: 'pos-setting',
  imports: [ScreenPage, SwitchList],
  template: `
    <screen-page closeButton heading="POS Setting">
      <switch-list [switches]="switches" />
    </screen-page>
  `,
})
export class POSSetting extends SessionPage {
  protected readonly switches = [...queueSwitches(), ...appSwitches()];

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    // The loads start together and none is awaited, so a slow one doesn't hold up the others.
    for (const { position } of this.switches) void position.load();
  }
}
