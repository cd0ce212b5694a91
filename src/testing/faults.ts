import { onTestFinished } from 'vitest';
import { OpenedScreen, startServer } from './open';

type Fault = 'slow' | 'late' | 'refusing' | 'dead' | 'unheard';

/** The message of a refusing server. */
export const REFUSAL = 'Closed for stocktaking';

/**
 * Makes the server fail the actions whose address matches, until the returned function is called
 * or the test ends. A slow server answers then, and a late one lets later requests overtake the first.
 * What an unheard one replies gets lost.
 */
export async function breakServer(fault: Fault, actions: RegExp): Promise<() => void> {
  await startServer();
  const { fetch } = globalThis;
  const log = vi.spyOn(console, 'error');
  const held: (() => void)[] = [];
  globalThis.fetch = async (...request) => {
    if (!actions.test(String(request[0]))) return fetch(...request);
    if (fault === 'late' && held.length) return fetch(...request);
    if (fault === 'refusing') return Response.json({ code: '1', data: REFUSAL });
    if (fault === 'unheard') await fetch(...request);
    if (fault === 'dead' || fault === 'unheard') {
      log.mockReturnValueOnce();
      throw new TypeError('Failed to fetch');
    }
    await new Promise<void>((release) => held.push(release));
    return fetch(...request);
  };
  const repair = () => {
    globalThis.fetch = fetch;
    for (const release of held.splice(0)) release();
  };
  onTestFinished(repair);
  return repair;
}

/** Taps the screen's first "Try Again", and waits for the outcome. */
export async function tryAgain({ fixture, waitForReplies }: OpenedScreen<unknown>): Promise<void> {
  (fixture.nativeElement as HTMLElement)
    .querySelector<HTMLElement>('load-state ion-button')!
    .click();
  await waitForReplies();
}
