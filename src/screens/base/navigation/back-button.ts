import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Platform } from '@ionic/angular/platform';
import { SystemParam } from '@app/core/entity/system-param';
import { waitUntilIdle } from '../dialogs/busy';
import { isWritingWord } from '../dialogs/writing';
import { findBackHandler } from './back-handler';
import { openOverlays } from './overlays';

/** Higher than Ionic's own handler, which closes a modal even if its stack could go back. */
const PRIORITY = 101;

/** The state of the history entry that the app adds in order to receive Back. */
const APP_ENTRY = 'inside';

/** The phone's back button and the browser's Back do what the header's back arrow does. */
@Injectable({ providedIn: 'root' })
export class BackButton {
  private readonly platform = inject(Platform);

  start(): void {
    this.platform.backButton.subscribeWithPriority(PRIORITY, async () => {
      if (!(await goBack())) await minimizeApp();
    });
    document.addEventListener('keydown', closeOnEscape, { capture: true });
    if (!Capacitor.isNativePlatform()) handleBrowserBack();
  }
}

/** In an overlay Escape is Back. Ionic's own handler would leave the app's modals open. */
function closeOnEscape(event: KeyboardEvent): void {
  if (event.key !== 'Escape' || !openOverlays().length) return;
  event.stopPropagation();
  if (!event.repeat && !isWritingWord(event)) void goBack();
}

/** Closes the front overlay or screen. Returns false if there is none to close. */
async function goBack(): Promise<boolean> {
  if (!(await waitUntilIdle())) return true;
  const front = openOverlays().at(-1);
  if (front && front.tagName !== 'ION-MODAL') {
    if (front.backdropDismiss) void front.dismiss(undefined, 'backdrop');
    return true;
  }
  const stacks = [...(front ?? document).querySelectorAll('ion-nav')];
  const stack = stacks.findLast((nav) => nav.offsetParent);
  const handler = stack && (await findBackHandler(stack));
  if (handler) void handler();
  else if (stack && (await stack.canGoBack())) void stack.pop({ skipIfBusy: true });
  else if (!front) return false;
  else if (SystemParam.APP_TOKEN) void front.dismiss();
  // Without a session the front modal is the sign-in screen, which covers the others. A phone keeps them
  // when the user leaves the app, but a browser doesn't.
  else return !Capacitor.isNativePlatform();
  return true;
}

async function minimizeApp(): Promise<void> {
  const { App } = await import('@capacitor/app');
  await App.minimizeApp();
}

/**
 * Keeps a history entry of the app's own on top, so that Back fires `popstate`. It is added on a
 * click, because browsers skip entries that a page adds without one.
 */
function handleBrowserBack(): void {
  const enter = () => {
    if (history.state !== APP_ENTRY) history.pushState(APP_ENTRY, '');
  };
  document.addEventListener('click', enter, { capture: true });
  window.addEventListener('popstate', async () => {
    if (history.state === APP_ENTRY) return;
    // At once, since a second Back below this entry would leave the app.
    history.forward();
    if (!(await goBack())) history.go(-2);
  });
}
