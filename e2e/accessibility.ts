import assert from 'node:assert/strict';
import axe from 'axe-core';
import type { Page } from 'playwright-core';

/** Fails if axe-core finds a serious or critical violation in what the page shows. */
export async function checkAccessibility(page: Page): Promise<void> {
  // What is still fading in would be measured with too little contrast.
  await page.waitForFunction(
    () =>
      !document.querySelector('.ion-page-invisible, body.busy') &&
      document.getAnimations().every(({ playState }) => playState !== 'running'),
  );
  await page.evaluate(axe.source);
  const { violations } = await page.evaluate<axe.AxeResults>('axe.run()');
  const serious = violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ target }) => `${id}: ${target.join(' ')}`));
  assert.deepEqual(serious, []);
}
