/** In px. At the usual size, iOS gives a text of 1 rem 17 px, and Android 16 px. */
const LARGEST_USUAL_SIZE = 18;

/**
 * Marks the page with the class `large-text` while the phone's text size is a large one. iOS enlarges
 * the rem and Android every text, so that only a text itself tells the size on both.
 */
export function watchTextSize(): void {
  const text = document.body.appendChild(document.createElement('span'));
  text.ariaHidden = 'true';
  text.textContent = '0';
  text.style.cssText = 'position: fixed; visibility: hidden; font-size: 1rem; line-height: 1';
  new ResizeObserver(() => {
    const isLarge = text.offsetHeight > LARGEST_USUAL_SIZE;
    document.documentElement.classList.toggle('large-text', isLarge);
  }).observe(text);
}
