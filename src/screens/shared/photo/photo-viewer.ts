/*
 * Shows pictures in a strip that scrolls sideways, with the scroll position deciding which one is
 * current. `show` only scrolls; `onScroll` then works out the index, and the title follows from
 * it. On entry the strip jumps to the `index` that the opener passed.
 */
import { Component, ElementRef, inject } from '@angular/core';
import { chevronBack, chevronForward } from 'ionicons/icons';
import { PhotoPipe } from '@app/core/util/pipes';
import { Needed } from '@screens/base/navigation/params';
import { SessionPage } from '@screens/base/page/session-page';
import { kit } from '../page/kit';

/** A picture. Its addresses are relative to the server. */
export interface Photo {
  id?: number;
  title?: string;
  url?: string;
  thumbnail?: string;
}

/** A gallery. A tap switches between fitting a picture and its full size. */
@Component({
  selector: 'photo-viewer',
  imports: [PhotoPipe, kit],
  templateUrl: './photo-viewer.html',
  styleUrl: './photo-viewer.css',
})
export class PhotoViewer extends SessionPage {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  protected readonly icons = { chevronBack, chevronForward };
  photos!: Needed<Photo[]>;
  /**
   * Counts from 0.
   */
  index = 0;
  protected full = false;

  protected get title(): string | undefined {
    const { index, photos } = this;
    // With two pictures, index 1 gives "2 / 2". A single picture shows its own title, if it has
    // one.
    return photos.length > 1 ? `${index + 1} / ${photos.length}` : photos[0]?.title;
  }

  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    // Jumps without animation, so the pictures before it don't slide past.
    this.show(this.index, 'instant');
  }

  /**
   * An index outside the list finds no element, and nothing happens.
   */
  protected show(index: number, behavior: ScrollBehavior = 'smooth'): void {
    this.element.querySelectorAll('.photo')[index]?.scrollIntoView({ behavior });
  }

  /** Notes which picture has been swiped into view. */
  protected onScroll({ scrollLeft, clientWidth }: HTMLElement): void {
    // Each picture is taken to be as wide as the view: at a width of 400, a scroll of 790 gives
    // 1.975, so index 2.
    const index = Math.round(scrollLeft / clientWidth);
    // Another picture starts out fitted to the screen.
    if (index !== this.index) this.full = false;
    this.index = index;
  }
}
