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

export function isInputBlocked(): boolean {
  return blockers > 0;
}

function ignorePress(event: KeyboardEvent): void {
  if (event.key !== 'Enter' && event.key !== ' ') return;
  event.preventDefault();
  event.stopPropagation();
}
