/*
 * Shows a photo by its URL and lets the user replace it. takePhoto() picks a file, uploads it at
 * once and emits the new URL, but leaves its own url as it is: the parent has to take over the
 * value and pass it back in before the new photo appears.
 */
import { booleanAttribute, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { PhotoLibrary } from '@screens/shared/photo/photo-library';
import { AttendanceService } from '@app/crm/service/attendance-service';
import { Requester } from '@screens/base/page/requester';
import { albumKit } from '@screens/shared/photo/photo-album';
import type { Photo } from '@screens/shared/photo/photo-viewer';

/** In pixels. */
const LONGEST_SIDE = 1000;

/** The photo of an attendance's start or close. A new one is kept only if the form is saved. */
@Component({
  selector: 'attendance-photo',
  imports: albumKit,
  template: `
    <card-title [heading]="heading" [actionText]="readonly ? '' : 'Upload'" (act)="takePhoto()" />
    @if (url) {
      <photo-grid
        [photos]="[{ url, thumbnail: url }]"
        [readonly]="true"
        (tapped)="gotoPhotoDetail($event)"
      />
    } @else if (readonly) {
      <p class="card quiet">{{ 'No Data' | translate }}</p>
    }
  `,
  styleUrl: '../../shared/photo/photo-album.css',
})
export class AttendancePhoto extends Requester {
  private readonly photoLibrary = inject(PhotoLibrary);
  private readonly attendanceService = inject(AttendanceService);
  @Input({ required: true }) heading!: string;
  @Input({ required: true }) url?: string;
  /**
   * The transform lets a bare "readonly" attribute count as true.
   */
  @Input({ transform: booleanAttribute }) readonly = false;
  /**
   * Named after the url input, so that a parent can bind both at once with [(url)].
   */
  @Output() readonly urlChange = new EventEmitter<string>();

  protected async takePhoto(): Promise<void> {
    const photo = await this.photoLibrary.pick(LONGEST_SIDE);
    // If no photo was picked, nothing is uploaded. If the upload yields no URL, nothing is emitted
    // either, and the parent keeps the photo it had.
    const url = photo && (await this.run(this.attendanceService.uploadAttendancePhoto(photo)));
    if (url) this.urlChange.emit(url);
  }

  protected async gotoPhotoDetail(photo: Photo): Promise<void> {
    await this.navigation.modal('PhotoViewer', { photos: [photo] });
  }
}
