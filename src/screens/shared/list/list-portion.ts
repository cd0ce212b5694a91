import {
  ChangeDetectorRef,
  Directive,
  ElementRef,
  inject,
  Input,
  OnDestroy,
  OnInit,
} from '@angular/core';

/** Rows are rendered up to two screen heights outside the viewport. */
const MARGIN = '200%';

/**
 * A part of a long list: `<div listPortion #portion="portion">`. Far from the viewport its rows are
 * replaced by an empty box of the same height, which keeps long lists fast.
 */
@Directive({
  selector: '[listPortion]',
  exportAs: 'portion',
  host: { '[style.height.px]': 'placeholderHeight' },
})
export class ListPortion implements OnInit, OnDestroy {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  private readonly changeDetector = inject(ChangeDetectorRef);
  private observer?: IntersectionObserver;
  /** Rows with an estimate, in px, are drawn only once they come near. */
  @Input() estimatedHeight?: number;
  /** The height of its rows while they aren't drawn. */
  placeholderHeight?: number;

  async ngOnInit(): Promise<void> {
    this.placeholderHeight = this.estimatedHeight;
    const root = await this.element.closest('ion-content')?.getScrollElement();
    if (!root || !this.element.isConnected) return;
    const options = { root, rootMargin: `${MARGIN} 0px` };
    this.observer = new IntersectionObserver(
      (entries) => this.onIntersection(entries.at(-1)!),
      options,
    );
    this.observer.observe(this.element);
  }

  ngOnDestroy(): void {
    this.observer?.disconnect();
  }

  /** A list that another screen covers has no height; its portions keep their state. */
  private onIntersection({ isIntersecting, boundingClientRect }: IntersectionObserverEntry): void {
    const { height } = boundingClientRect;
    if (height) this.placeholderHeight = isIntersecting ? undefined : height;
    this.changeDetector.markForCheck();
  }
}
