import { isInputBlocked } from './busy';

/** In ms. A user who taps later has seen what stands there since a screen has closed or opened. */
const TIME_TO_SEE = 1000;

/** In px. Two taps that are meant for one spot can be so far apart. */
const SPOT = 44;

let lastTap: MouseEvent | undefined;
let change: { tap: MouseEvent; end: number; within: string } | undefined;

/**
 * Called when a tap has closed or opened a screen: a second one would press what stands there now.
 *
 * @param within A selector of the part that ignores it.
 */
export function ignoreSecondTap(within = '*'): void {
  change = lastTap && { tap: lastTap, end: performance.now(), within };
}

/** Called for a way back, which the user may tap as quickly as they like. */
export function allowSecondTap(): void {
  lastTap = undefined;
}

document.addEventListener('click', watchTap, { capture: true });
for (const closed of ['ionAlertDidDismiss', 'ionActionSheetDidDismiss'])
  document.addEventListener(closed, ({ target }) => {
    const wasTapped = (target as Element).contains(lastTap?.target as Element | null);
    if (wasTapped) ignoreSecondTap();
  });

function watchTap(click: MouseEvent): void {
  // A click without a detail comes from a key.
  if (isInputBlocked() || !click.detail) return;
  if (isSecondTap(click)) {
    click.preventDefault();
    click.stopImmediatePropagation();
  } else {
    lastTap = click;
    // Who taps elsewhere has seen the screen.
    change = undefined;
  }
}

function isSecondTap({ clientX, clientY, target }: MouseEvent): boolean {
  if (!change || performance.now() > change.end + TIME_TO_SEE) return false;
  const { tap, within } = change;
  const isSameSpot = Math.hypot(clientX - tap.clientX, clientY - tap.clientY) < SPOT;
  return isSameSpot && !!(target as Element).closest(within);
}
