import { inject, Injectable, Injector } from '@angular/core';
import { LanguageService } from '@app/core/service/language-service';
import { blockInput, waitUntilIdle } from './busy';
import { isWritingWord } from './writing';

/** One line of a sheet of choices. */
export interface Choice {
  text: string;
  /** The text is the name of a record, so it isn't translated. */
  isName?: boolean;
  /** `danger` for what cancels or deletes. */
  color?: string;
  run: () => unknown;
}

/** Delay in ms before the loading box appears. */
const LOADING_BOX_DELAY = 250;

/** Delay in ms before the overlays are preloaded. */
const PRELOAD_DELAY = 1000;

/** Alerts, questions, action sheets, toasts and the loading box. Their texts are translated. */
@Injectable({ providedIn: 'root' })
export class Dialogs {
  private readonly injector = inject(Injector);
  private readonly language = inject(LanguageService);
  private readonly openAlerts = new Set<string>();

  /** Fetches the overlays early, so that a lost connection can still be reported. */
  constructor() {
    setTimeout(() => this.controllers().catch(() => undefined), PRELOAD_DELAY);
  }

  /** Shows a text until the user has read it; one that is already open isn't opened again. */
  async alert(message: string, header = ''): Promise<void> {
    const controllers = await this.controllers().catch(() => undefined);
    // Without a connection their code may be missing too.
    if (!controllers) return window.alert(this.language.text(message));
    const { alerts } = controllers;
    if (this.openAlerts.has(message)) return;
    this.openAlerts.add(message);
    const alert = await alerts.create({
      header: this.language.text(header),
      message: this.language.text(message),
      buttons: [this.language.text('OK')],
      htmlAttributes: { 'aria-label': this.language.text(header || message) },
    });
    await alert.present();
    await alert.onDidDismiss();
    this.openAlerts.delete(message);
  }

  alertError(message: string): Promise<void> {
    return this.alert(message, 'Error');
  }

  async confirm(message: string, header = 'Confirm?'): Promise<boolean> {
    const { alerts } = await this.controllers();
    const alert = await alerts.create({
      header: this.language.text(header),
      message: this.language.text(message),
      buttons: [
        { text: this.language.text('No'), role: 'cancel' },
        { text: this.language.text('Yes'), role: 'confirm' },
      ],
    });
    await alert.present();
    return (await alert.onDidDismiss()).role === 'confirm';
  }

  /** Asks for one line of text. Returns undefined if the user cancels. */
  async prompt(header: string, value = ''): Promise<string | undefined> {
    // A modal that is still sliding in would take the focus away again.
    await waitUntilIdle();
    const { alerts } = await this.controllers();
    const alert = await alerts.create({
      header: this.language.text(header),
      inputs: [{ name: 'text', value, attributes: { 'aria-label': this.language.text(header) } }],
      buttons: this.cancelAndOk(),
    });
    await alert.present();
    const input = alert.querySelector('input')!;
    input.focus();
    // A hand scanner types its code and then Enter. The next code follows soon, so the box goes at once.
    input.addEventListener('keydown', (event) => {
      if (event.key !== 'Enter' || isWritingWord(event)) return;
      alert.animated = false;
      void alert.dismiss({ values: { text: input.value } }, 'confirm');
    });
    const { role, data } = await alert.onDidDismiss<{ values: { text: string } }>();
    return role === 'confirm' ? data?.values.text : undefined;
  }

  /** Asks for one of the values; their texts aren't translated. Returns undefined if the user cancels. */
  async select<V>(
    header: string,
    options: { text: string; value: V }[],
    current?: V,
  ): Promise<V | undefined> {
    const { alerts } = await this.controllers();
    const alert = await alerts.create({
      header: this.language.text(header),
      inputs: options.map(({ text, value }) => ({
        type: 'radio',
        value,
        label: text,
        checked: value === current,
      })),
      buttons: this.cancelAndOk(),
    });
    await alert.present();
    const { role, data } = await alert.onDidDismiss<{ values: V }>();
    return role === 'confirm' ? data?.values : undefined;
  }

  /** Lets the user choose what to do next. */
  async choose(choices: Choice[], header = '', cancelText = 'Close'): Promise<void> {
    const { sheets } = await this.controllers();
    const sheet = await sheets.create({
      header: header ? this.language.text(header) : undefined,
      htmlAttributes: { 'aria-label': this.language.text(header || 'Actions') },
      buttons: [
        ...choices.map(({ text, isName, color, run }) => ({
          text: isName ? text : this.language.text(text),
          role: color === 'danger' ? 'destructive' : undefined,
          handler: () => void run(),
        })),
        { text: this.language.text(cancelText), role: 'cancel' },
      ],
    });
    await sheet.present();
  }

  async showSuccess(message: string): Promise<void> {
    const { toasts } = await this.controllers();
    const toast = await toasts.create({
      message: this.language.text(message),
      duration: 1000,
      position: 'top',
    });
    await toast.present();
  }

  /** Ignores taps until the work has finished, and shows a loading box if it takes long. */
  async wait<T>(work: Promise<T>, text = 'Please wait...'): Promise<T> {
    const box = new Promise<void>((resolve) => setTimeout(resolve, LOADING_BOX_DELAY)).then(
      async () => {
        if (!waiting) return undefined;
        const { loadings } = await this.controllers();
        const loading = await loadings.create({ message: this.language.text(text) });
        await loading.present();
        return loading;
      },
    );
    let waiting = true;
    try {
      return await blockInput(work);
    } finally {
      waiting = false;
      void box.then((loading) => loading?.dismiss());
    }
  }

  /** If their code can't be fetched, the next dialog tries again. */
  private async controllers() {
    const { DialogControllers } = await import('./dialog-controllers');
    return this.injector.get(DialogControllers);
  }

  private cancelAndOk() {
    return [
      { text: this.language.text('Cancel'), role: 'cancel' },
      { text: this.language.text('OK'), role: 'confirm' },
    ];
  }
}
