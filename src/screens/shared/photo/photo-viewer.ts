import { Component, ElementRef, inject } from '@angular/core';
import { addIcons } from 'ionicons';
import { chevronBack, chevronForward, trashOutline } from 'ionicons/icons';
import { PhotoPipe } from '@app/core/util/pipes';
import { SessionPage } from '@screens/base/page/session-page';
import { kit } from '../page/kit';

addIcons({ chevronBack, chevronForward, trashOutline });

/** A picture, by its relative addresses. */
export interface Photo {
  id?: number;
  title?: string;
  url?: string;
  thumbnail?: string;
}

/**
 * Shows pictures large, one beside the other. A tap shows one at its full size, and a further one
 * all of it again. As a modal it answers the picture that is to be deleted.
 */
@Component({
  selector: 'photo-viewer',
  imports: [PhotoPipe, kit],
  templateUrl: './photo-viewer.html',
  styleUrl: './photo-viewer.css',
})
export class PhotoViewer extends SessionPage<Photo> {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  photos: Photo[] = [];
  index = 0;
  readonly = true;
  protected full = false;

  protected get heading(): string {
    const { index, photos } = this;
    return photos.length > 1 ? `${index + 1} / ${photos.length}` : photos[0]?.title || 'Photo';
  }

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    this.show(this.index, 'instant');
  }

  protected show(index: number, behavior: ScrollBehavior = 'smooth'): void {
    this.element.querySelectorAll('.photo')[index]?.scrollIntoView({ behavior });
  }

  /** Notes which picture has been swiped into view. */
  protected onScroll({ scrollLeft, clientWidth }: HTMLElement): void {
    const index = Math.round(scrollLeft / clientWidth);
    if (index !== this.index) this.full = false;
    this.index = index;
  }

  protected async remove(): Promise<void> {
    if (await this.dialogs.confirm('Do you want to delete?')) {
      await this.close(this.photos[this.index]);
    }
  }
}
