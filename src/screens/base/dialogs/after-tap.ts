/** In ms. So long a tap on Back may take to open its question. */
const TIME_TO_ASK = 200;

let release: Promise<unknown> = Promise.resolve();

document.addEventListener('pointerdown', watchPointer, { capture: true });

function watchPointer(): void {
  release = new Promise((resolve) => {
    for (const end of ['pointerup', 'pointercancel'])
      document.addEventListener(end, resolve, { capture: true, once: true });
  });
}

/** Waits until the tap that is under way, if any, has done its work. */
export async function afterTap(): Promise<void> {
  await release;
  await new Promise((resolve) => setTimeout(resolve, TIME_TO_ASK));
}
