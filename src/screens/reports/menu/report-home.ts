/*
 * Shows the report menu as cards of rows, one card per group, and pushes the screen of the row
 * that is clicked. The groups come from the constant `reports`, cut down to the user's rights by
 * `MenuRights`.
 */
import { Component, inject } from '@angular/core';
import { SessionPage } from '@screens/base/page/session-page';
import { MenuRights } from '@screens/shared/menu/menu-rights';
import { MenuRow } from '@screens/shared/menu/menu-row';
import { Tile } from '@screens/shared/menu/tile';
import { kit } from '@screens/shared/page/kit';
import { reports } from './reports';

/** The reports that the user may read. */
@Component({
  selector: 'report-home',
  imports: [kit, MenuRow],
  template: `
    <screen-page heading="Report">
      <pull-refresh [screen]="this" />
      @for (group of groups; track group.title) {
        <h2 class="card-title">{{ group.title | translate }}</h2>
        <div class="card">
          @for (tile of group.tiles; track tile.screen) {
            <menu-row
              [label]="tile.text"
              [icon]="tile.icon"
              (click)="navigation.push(tile.screen)"
            />
          }
        </div>
      }
    </screen-page>
  `,
})
export class ReportHome extends SessionPage {
  private readonly rights = inject(MenuRights);
  protected groups: { title: string; tiles: Tile[] }[] = [];

  /**
   * The menu is built anew on each entering, so it follows rights that have changed in the
   * meantime.
   */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    void this.load();
  }

  async load(): Promise<void> {
    // A group appears if the user has any one of its rights, and its tiles are then chosen by
    // their own. The mapping makes new objects, so the shared `reports` stays whole for the next
    // load.
    this.groups = reports
      .filter(({ rights }) => this.rights.hasAnyRight(rights))
      .map((group) => ({ title: group.title, tiles: this.rights.tilesOf(group) }));
  }
}
