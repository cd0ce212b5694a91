import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Platform } from '@ionic/angular/platform';

/** What can lie over a screen, apart from toasts, which go by themselves. */
const OVERLAYS = 'ion-alert, ion-action-sheet, ion-loading, ion-popover, ion-modal';

/** Above Ionic's own answer, which closes a modal whatever stands on its stack. */
const PRIORITY = 101;

/** The browser's history entry from which Back is pressed. */
const APP_ENTRY = 'inside';

/** The phone's back button and the browser's Back do what the header's back arrow does. */
@Injectable({ providedIn: 'root' })
export class BackButton {
  private readonly platform = inject(Platform);

  start(): void {
    this.platform.backButton.subscribeWithPriority(PRIORITY, async () => {
      if (!(await goBack())) await minimizeApp();
    });
    if (!Capacitor.isNativePlatform()) handleBrowserBack();
  }
}

/** Leaves what is in front; false when that is the app itself. */
async function goBack(): Promise<boolean> {
  if (!(await waitUntilIdle())) return true;
  const front = [...document.querySelectorAll<HTMLIonModalElement>(OVERLAYS)].findLast(
    (overlay) => !overlay.classList.contains('overlay-hidden'),
  );
  if (front && front.tagName !== 'ION-MODAL') {
    if (front.backdropDismiss) void front.dismiss(undefined, 'backdrop');
    return true;
  }
  const stacks = [...(front ?? document).querySelectorAll('ion-nav')];
  const stack = stacks.findLast((nav) => nav.offsetParent);
  const cancels = [...(stack?.querySelectorAll<HTMLElement>('.cancel') ?? [])];
  const cancel = cancels.findLast((button) => button.offsetParent);
  if (cancel) cancel.click();
  else if (stack && (await stack.canGoBack())) void stack.pop({ skipIfBusy: true });
  else if (front) void front.dismiss();
  else return false;
  return true;
}

/** A screen that is still sliding in can be left once it stands; one that waits for long can't. */
async function waitUntilIdle(): Promise<boolean> {
  const isBusy = () => document.body.classList.contains('busy');
  for (let waits = 0; isBusy() && waits < 10; waits++) {
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  return !isBusy();
}

async function minimizeApp(): Promise<void> {
  const { App } = await import('@capacitor/app');
  await App.minimizeApp();
}

/**
 * Back needs an entry of the app's own to go back from, and returns to it unless the app is left.
 * A click makes it, since browsers pass over entries that a page makes by itself.
 */
function handleBrowserBack(): void {
  const enter = () => {
    if (history.state !== APP_ENTRY) history.pushState(APP_ENTRY, '');
  };
  document.addEventListener('click', enter, { capture: true });
  window.addEventListener('popstate', async () => {
    if (history.state === APP_ENTRY) return;
    if (await goBack()) history.forward();
    else history.back();
  });
}
