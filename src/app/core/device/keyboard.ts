/** In ms. An iPhone makes the page smaller while Ionic still scrolls, which takes so long at most. */
const LONGEST_SCROLL = 400;

/**
 * Shows the field that has the focus once the keyboard has made the page smaller. Ionic scrolls it above
 * the keyboard only, where the footer then covers it.
 */
export function keepFieldInView(): void {
  let height = innerHeight;
  addEventListener('resize', () => {
    if (innerHeight < height) setTimeout(showField, LONGEST_SCROLL);
    height = innerHeight;
  });
}

function showField(): void {
  // Ionic may have moved the field itself aside, but not its label.
  document.activeElement?.closest('label')?.scrollIntoView({ block: 'nearest' });
}
