/*
 * Decides which tiles the user sees, first by the rights of their section, of which one is enough,
 * and then tile by tile, where all rights are needed and China mode must fit.
 */
import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { ScreenName } from '@screens/registry';
import { Tile } from './tile';

/** Filters menus by the rights of the signed-in user. */
@Injectable({ providedIn: 'root' })
export class MenuRights {
  private readonly funcService = inject(FuncService);
  private readonly shareDataService = inject(ShareDataService);

  /**
   * Without `rights` only the tiles are checked. The result is a new array, so the caller's menu
   * stays whole.
   */
  tilesOf<T extends Tile<ScreenName>>({ rights, tiles }: { rights?: number[]; tiles: T[] }): T[] {
    if (rights && !this.hasAnyRight(rights)) return [];
    return tiles.filter((tile) => this.isVisible(tile));
  }

  hasRight(right: number): boolean {
    return this.funcService.checkCurrUserFuncByVal(right);
  }

  hasAnyRight(rights: readonly number[]): boolean {
    return this.funcService.hasAnyRight(rights);
  }

  /**
   * A tile with an empty `rights` list passes, as `every` is true for no elements.
   */
  private isVisible({ rights, china }: Tile<ScreenName>): boolean {
    const fits = china === undefined || china === this.shareDataService.checkTransForChina();
    return fits && rights.every((right) => this.hasRight(right));
  }
}
