/** How many transitions and requests block the user's input. */
let blockers = 0;

/** Ignores taps, and the keys that press a button or send a form, until the work has finished. */
export async function blockInput<T>(work: Promise<T>): Promise<T> {
  if (!blockers++) {
    document.body.classList.add('busy');
    document.addEventListener('keydown', ignorePress, { capture: true });
  }
  try {
    return await work;
  } finally {
    if (!--blockers) {
      document.body.classList.remove('busy');
      document.removeEventListener('keydown', ignorePress, { capture: true });
    }
  }
}

/** Waits up to a second for a running transition or request. Returns whether it has ended. */
export async function waitUntilIdle(): Promise<boolean> {
  for (let waits = 0; blockers && waits < 10; waits++) {
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
  return !blockers;
}

function ignorePress(event: KeyboardEvent): void {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.preventDefault();
  event.stopPropagation();
}

/** In ms. A user who taps later has seen what stands where a screen has closed. */
const TIME_TO_SEE = 1000;

/** In px. Two taps that are meant for one spot can be so far apart. */
const SPOT = 44;

let lastTap: MouseEvent | undefined;
let closing: { tap: MouseEvent; end: number } | undefined;

/** Called when a tap has closed a screen: a second one would press what lay beneath its button. */
export function ignoreSecondTap(): void {
  closing = lastTap && { tap: lastTap, end: performance.now() };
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
  if (blockers || !click.detail) return;
  if (isSecondTap(click)) {
    click.preventDefault();
    click.stopImmediatePropagation();
  } else {
    lastTap = click;
    // Who taps elsewhere has seen the screen.
    closing = undefined;
  }
}

function isSecondTap({ clientX, clientY }: MouseEvent): boolean {
  if (!closing || performance.now() > closing.end + TIME_TO_SEE) return false;
  return Math.hypot(clientX - closing.tap.clientX, clientY - closing.tap.clientY) < SPOT;
}
