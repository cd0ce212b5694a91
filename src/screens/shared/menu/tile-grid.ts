/*
 * Draws a button for each tile and hands the tapped tile itself back through `pick`, leaving it to
 * the parent to act on it. It reads only `text` and `icon`, so other objects with these two fit as
 * well.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { MenuSection, Tile } from '@screens/shared/menu/tile';

/** Tiles in rows: an icon in the tint of their section, and the text below it. */
@Component({
  selector: 'tile-grid',
  imports: [IonIcon, TranslatePipe],
  template: `
    @for (tile of tiles; track tile) {
      <button type="button" (click)="pick.emit(tile)">
        <ion-icon [icon]="tile.icon" aria-hidden="true" />
        {{ tile.text | translate }}
      </button>
    } @empty {
      <p>{{ 'No Data' | translate }}</p>
    }
  `,
  styleUrl: './tile-grid.css',
  host: { '[class]': 'tint' },
})
export class TileGrid<T extends Pick<Tile, 'text' | 'icon'>> {
  /**
   * Tracked by identity: new objects with equal texts get new buttons.
   */
  @Input({ required: true }) tiles!: T[];
  @Input({ required: true }) tint!: MenuSection['tint'];
  @Output() readonly pick = new EventEmitter<T>();
}
