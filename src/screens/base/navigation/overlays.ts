/** Toasts are left out: they disappear by themselves. */
const OVERLAYS = 'ion-alert, ion-action-sheet, ion-loading, ion-popover, ion-modal';

/** What lies over the stacks, the front one last. */
export function openOverlays(): HTMLIonModalElement[] {
  return [...document.querySelectorAll<HTMLIonModalElement>(OVERLAYS)].filter(
    (overlay) => !overlay.classList.contains('overlay-hidden'),
  );
}

/**
 * Corrects two roles that Ionic gets wrong for screen readers: a popover is a dialog, and the radio
 * group in which a select offers its options is no list.
 */
export function correctOverlayRoles(): void {
  for (const type of ['ionModalDidPresent', 'ionPopoverDidPresent']) {
    document.addEventListener(type, ({ target }) => {
      const overlay = target as HTMLElement;
      if (overlay.matches('ion-popover')) overlay.setAttribute('role', 'dialog');
      overlay.querySelector('ion-list:has(> ion-radio-group)')?.removeAttribute('role');
    });
  }
}
