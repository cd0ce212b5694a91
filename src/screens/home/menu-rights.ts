/*
 * Decides which tiles of a section may be shown, by asking two services about the user, the site
 * and the region. `tilesOf` tests the section first and then each tile, and its result type
 * promises a registered screen name. Nothing is cached, so each call reflects what the services
 * answer at that moment.
 */
import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { isScreen, ScreenName } from '../registry';
import { Section, Tile } from './menu';

/** A tile whose screen there is. */
export type ReadyTile = Tile & { screen: ScreenName };

/** What the signed-in user gets to see of a menu. */
@Injectable({ providedIn: 'root' })
export class MenuRights {
  private readonly funcService = inject(FuncService);
  private readonly shareDataService = inject(ShareDataService);

  tilesOf({ rights, tiles }: Pick<Section, 'rights' | 'tiles'>): ReadyTile[] {
    // One right is enough for a section, whereas a tile needs all of its own. Leaving `rights` out
    // lets the section through, but an empty array hides it, because `some` is false for it.
    if (rights && !rights.some((right) => this.holds(right))) return [];
    return tiles.filter((tile): tile is ReadyTile => isScreen(tile.screen) && this.shows(tile));
  }

  holds(right: number): boolean {
    return this.funcService.checkCurrUserFuncByVal(right);
  }

  private shows({ rights, site, china }: Tile): boolean {
    // Three cases: undefined fits everywhere, true only where the check returns true, and false
    // only where it returns false.
    const fits = china === undefined || china === this.shareDataService.checkTransForChina();
    const isThere = !site || this.funcService.checkCurrWebSiteFuncByVal(site);
    // `every` is true for an empty array, so a tile without rights needs only to pass the two
    // other checks.
    return fits && isThere && rights.every((right) => this.holds(right));
  }
}
