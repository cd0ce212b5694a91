/** Toasts are left out: they disappear by themselves. */
const OVERLAYS = 'ion-alert, ion-action-sheet, ion-loading, ion-popover, ion-modal';

/** What lies over the stacks, the front one last. */
export function openOverlays(): HTMLIonModalElement[] {
  return [...document.querySelectorAll<HTMLIonModalElement>(OVERLAYS)].filter(
    (overlay) => !overlay.classList.contains('overlay-hidden'),
  );
}
