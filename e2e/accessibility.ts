import assert from 'node:assert/strict';
import axe from 'axe-core';
import type { Page } from 'playwright-core';

/** Asks only for the violations, which saves axe the time to describe every element that passes. */
const RUN_AXE = `axe
  .run({ exclude: 'ion-toast' }, { resultTypes: ['violations'] })
  .then(({ violations }) => violations)`;

/** Waits for several frames without an animation, a toast or blocked input. */
export async function waitUntilStill(page: Page): Promise<void> {
  await page.waitForFunction(
    (still) => {
      const overlays = [...document.querySelectorAll('ion-modal, ion-popover')];
      const animations = [document, ...overlays.map(({ shadowRoot }) => shadowRoot)].flatMap(
        (root) => root?.getAnimations() ?? [],
      );
      const isMoving =
        document.querySelector('.ion-page-invisible, body.busy, ion-toast') ||
        animations.some(({ playState }) => playState === 'running');
      still.frames = isMoving ? 0 : still.frames + 1;
      return still.frames > 8;
    },
    { frames: 0 },
  );
}

/** Fails if axe-core finds a serious or critical violation in what the page shows. */
export async function checkAccessibility(page: Page): Promise<void> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  // What is fading in would be measured with too little contrast. A toast can begin to at any time.
  await waitUntilStill(page);
  const violations = await page.evaluate<axe.Result[]>(RUN_AXE);
  const serious = violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ target }) => `${id}: ${target.join(' ')}`));
  assert.deepEqual(serious, []);
}
