/*
 * Lays out thumbnails and passes taps on to its parent, changing nothing itself. A tap on a
 * picture emits `tapped` and one on its remove button emits `removed`, each with the photo
 * concerned.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { removeCircle } from 'ionicons/icons';
import { PhotoPipe } from '@app/core/util/pipes';
import { IconButton } from '../page/icon-button';
import type { Photo } from './photo-viewer';

/** A card of thumbnails, each with a remove button. `--photo` sets their least width. */
@Component({
  selector: 'photo-grid',
  imports: [IconButton, PhotoPipe, TranslatePipe],
  template: `
    <div class="card">
      @for (photo of photos; track photo.id) {
        <div class="tile">
          <button (click)="tapped.emit(photo)">
            <img
              loading="lazy"
              [alt]="photo.title || ('Photo' | translate)"
              [src]="photo.thumbnail | photo"
            />
          </button>
          @if (!readonly) {
            <icon-button
              label="Delete"
              color="danger"
              [icon]="icons.removeCircle"
              (click)="removed.emit(photo)"
            />
          }
        </div>
      }
    </div>
  `,
  styleUrl: './photo-grid.css',
})
export class PhotoGrid {
  protected readonly icons = { removeCircle };
  /**
   * While this is undefined the card is empty. Tiles are tracked by `id`, so ids should differ
   * within a list.
   */
  @Input({ required: true }) photos?: Photo[];
  /**
   * Hides the remove buttons; pictures can still be tapped.
   */
  @Input() readonly = false;
  /**
   * Emits the very object from `photos`, which lets `PhotoAlbum.show` find its position.
   */
  @Output() readonly tapped = new EventEmitter<Photo>();
  /**
   * Only a request: the tile stays until the parent passes a list without it.
   */
  @Output() readonly removed = new EventEmitter<Photo>();
}
