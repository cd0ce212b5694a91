/*
 * Offers the staff records that the user may start, and opens the form of the one picked. The
 * tiles are worked out once, at construction, so a later change of rights isn't seen by an
 * existing instance. A pick pushes the form on the root navigation and then tells the host through
 * `done`.
 */
import { Component, EventEmitter, inject, Output } from '@angular/core';
import { Navigation } from '@screens/base/navigation/navigation';
import { MenuRights } from '@screens/shared/menu/menu-rights';
import { Tile } from '@screens/shared/menu/tile';
import { TileGrid } from '@screens/shared/menu/tile-grid';
import { hrActions } from './menu';

/** Starts a staff record. Its form covers the tabs. */
@Component({
  selector: 'hr-action-popover',
  imports: [TileGrid],
  template: `<tile-grid [tiles]="tiles" tint="rose" (pick)="create($event)" />`,
})
export class HRActionPopover {
  private readonly navigation = inject(Navigation);
  protected readonly tiles = inject(MenuRights).tilesOf({ tiles: hrActions });
  @Output() readonly done = new EventEmitter<void>();

  protected async create({ screen }: Tile): Promise<void> {
    // `done` waits for the push; if the push fails, it isn't emitted.
    await this.navigation.root.push(screen);
    this.done.emit();
  }
}
