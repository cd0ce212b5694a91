import { ElementRef, inject } from '@angular/core';

type BackHandler = () => Promise<void>;

/** By the element of their screen. */
const handlers = new WeakMap<Element, BackHandler>();

/** Called in a screen's constructor: every way back then runs the handler instead of closing it. */
export function onBack(handler: BackHandler): void {
  handlers.set(inject(ElementRef).nativeElement, handler);
}

/** The handler of a stack's front screen, if that has one. */
export async function findBackHandler(nav: HTMLIonNavElement): Promise<BackHandler | undefined> {
  const front = await nav.getActive();
  return front?.element && handlers.get(front.element);
}
