import { Directive, ElementRef, inject, OnDestroy, OnInit } from '@angular/core';

/** How far from the screen rows are still drawn: two heights of it. */
const MARGIN = '200%';

/**
 * A part of a long list: `<div listPortion #portion="portion">`. Far from the screen it has no rows
 * but takes their room, so that a list costs no more the longer it grows.
 */
@Directive({
  selector: '[listPortion]',
  exportAs: 'portion',
  host: { '[style.height.px]': 'placeholderHeight' },
})
export class ListPortion implements OnInit, OnDestroy {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  private observer?: IntersectionObserver;
  /** The height of its rows while they aren't drawn. */
  placeholderHeight?: number;

  async ngOnInit(): Promise<void> {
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

  /** A list behind another screen has no height, and stays as it is. */
  private onIntersection({ isIntersecting, boundingClientRect }: IntersectionObserverEntry): void {
    const { height } = boundingClientRect;
    if (height) this.placeholderHeight = isIntersecting ? undefined : height;
  }
}
