/*
 * Holds what the photo albums have in common, while subclasses supply the requests that read,
 * upload and delete. Adding picks a picture, uploads it for `owner` and loads the list again;
 * deleting asks first, then removes and reloads. The pictures live in the loader inherited from
 * `Piece`, so a change shows up through a reload and not by editing the list.
 */
import { booleanAttribute, Directive, inject, Input } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { PhotoLibrary } from '@screens/shared/photo/photo-library';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Piece } from '@screens/base/loading/piece';
import { CardTitle } from '@screens/shared/page/card-title';
import { LoadState } from '@screens/shared/page/load-state';
import { PhotoGrid } from '@screens/shared/photo/photo-grid';
import type { Photo } from './photo-viewer';

/** The imports of the album components. */
export const albumKit = [CardTitle, LoadState, PhotoGrid, TranslatePipe];

/** The base of the albums: it loads, uploads and deletes the pictures of a record. */
@Directive()
export abstract class PhotoAlbum extends Piece<Photo[]> {
  private readonly photoLibrary = inject(PhotoLibrary);
  protected readonly heading: string = 'Attachments';
  /** The record's id; undefined until the record is stored. */
  @Input({ required: true }) owner: Id;
  /**
   * The transform lets a bare `readonly` attribute count as true.
   */
  @Input({ transform: booleanAttribute }) readonly = false;

  protected abstract upload(owner: number, photo: File): Reply;
  protected abstract delete(id: Id): Reply;

  protected get photos(): Photo[] | undefined {
    return this.loader.value;
  }

  protected async add(): Promise<void> {
    // Read before the gallery opens, so the picture goes to the record that was shown at the tap.
    const { owner } = this;
    if (!owner) return this.alertError('Please Save First.');
    const photo = await this.photoLibrary.pick();
    if (!photo) return;
    await this.run(this.upload(owner, photo));
    // Runs whatever the upload's outcome, unlike `remove`, which reloads only after a success.
    await this.load();
  }

  protected async show(photo: Photo): Promise<void> {
    const { photos = [] } = this;
    // `indexOf` compares objects, so `photo` must come from the current list; a copy would give
    // -1.
    await this.navigation.modal('PhotoViewer', { photos, index: photos.indexOf(photo) });
  }

  protected async deleteAttachmentFile(photo: Photo): Promise<void> {
    if (await this.dialogs.confirm('Do you want to delete?')) await this.remove(photo);
  }

  /**
   * Deletes without asking; the question is put in `deleteAttachmentFile`.
   */
  protected async remove({ id }: Photo): Promise<void> {
    if (await this.run(this.delete(id))) await this.load();
  }
}
