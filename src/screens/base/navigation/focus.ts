/** The control that was pressed last, by the element of its screen. */
const pressed = new WeakMap<Element, HTMLElement>();

/**
 * Tells keyboard and screen reader where they are: a screen that opens gets the focus on its title,
 * and one that is returned to on what was pressed there. For modals Ionic does the same.
 */
export function focusScreens(): void {
  let stack: Element | null = null;
  const listen = (type: string, listener: (event: Event) => void) =>
    // The events of the stacks don't bubble, so they are captured.
    document.addEventListener(type, listener, { capture: true });
  listen('click', rememberPress);
  listen('ionViewWillLeave', ({ target }) => (stack = (target as Element).parentElement));
  listen('ionViewWillEnter', ({ target }) => nameWindow(target as Element));
  listen('ionViewDidEnter', ({ target }) => {
    const screen = target as Element;
    nameWindow(screen);
    // The first screen of a stack follows none, and leaves the focus where it is.
    if (screen.parentElement === stack) focusIn(screen);
  });
}

function rememberPress(event: Event): void {
  const path = event.composedPath().filter((target) => target instanceof HTMLElement);
  const control = path.find((element) => element.matches('button, a'));
  if (!control) return;
  for (const element of path) if (element.matches('ion-nav > *')) pressed.set(element, control);
}

/** A field that the screen has focused itself keeps the focus. */
function focusIn(screen: Element): void {
  for (const target of [pressed.get(screen), titleOf(screen)]) {
    if (screen.contains(document.activeElement)) return;
    target?.focus({ preventScroll: true });
  }
}

/** A modal has a name of its own. */
function nameWindow(screen: Element): void {
  const title = titleOf(screen)?.innerText;
  if (title && !screen.closest('ion-modal')) document.title = title;
}

/** The tabs hold several screens, of which one is visible. */
function titleOf(screen: Element): HTMLElement | undefined {
  return [...screen.querySelectorAll('h1')].find(({ offsetParent }) => offsetParent);
}
