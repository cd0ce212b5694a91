import { inject, Injectable } from '@angular/core';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { AlertController } from '@ionic/angular/alert-controller';
import { LoadingController } from '@ionic/angular/loading-controller';
import { ToastController } from '@ionic/angular/toast-controller';
import { LanguageService } from '@app/core/service/language-service';

/** One line of a sheet of choices. */
export interface Choice {
  text: string;
  danger?: boolean;
  run: () => unknown;
}

/** How long an answer may take before a loading box says so. */
const PATIENCE = 250;

/** What the app says and asks in a box of its own. Every text is put into the user's language. */
@Injectable({ providedIn: 'root' })
export class Dialogs {
  private readonly alerts = inject(AlertController);
  private readonly sheets = inject(ActionSheetController);
  private readonly loadings = inject(LoadingController);
  private readonly toasts = inject(ToastController);
  private readonly language = inject(LanguageService);
  private readonly shown = new Set<string>();

  /** Shows a text until the user has read it; one that is already open isn't opened again. */
  async alert(message: string, header = ''): Promise<void> {
    if (this.shown.has(message)) return;
    this.shown.add(message);
    const alert = await this.alerts.create({
      header: this.language.text(header),
      message: this.language.text(message),
      buttons: [this.language.text('OK')],
    });
    await alert.present();
    await alert.onDidDismiss();
    this.shown.delete(message);
  }

  alertError(message: string): Promise<void> {
    return this.alert(message, 'Error');
  }

  async confirm(message: string, header = 'Confirm?'): Promise<boolean> {
    const alert = await this.alerts.create({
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

  /** Asks for one line of text; nothing when the user thinks better of it. */
  async prompt(header: string, value = ''): Promise<string | undefined> {
    const alert = await this.alerts.create({
      header: this.language.text(header),
      inputs: [{ name: 'text', type: 'text', value }],
      buttons: [
        { text: this.language.text('Cancel'), role: 'cancel' },
        { text: this.language.text('OK'), role: 'confirm' },
      ],
    });
    await alert.present();
    const { role, data } = await alert.onDidDismiss<{ values: { text: string } }>();
    return role === 'confirm' ? data?.values.text : undefined;
  }

  /** Lets the user choose what to do next. */
  async choose(choices: Choice[], header = ''): Promise<void> {
    const sheet = await this.sheets.create({
      header: header && this.language.text(header),
      buttons: [
        ...choices.map(({ text, danger, run }) => ({
          text: this.language.text(text),
          role: danger ? 'destructive' : undefined,
          handler: () => void run(),
        })),
        { text: this.language.text('Close'), role: 'cancel' },
      ],
    });
    await sheet.present();
  }

  async showSuccess(message: string): Promise<void> {
    const toast = await this.toasts.create({
      message: this.language.text(message),
      duration: 1000,
      position: 'top',
    });
    await toast.present();
  }

  /** Keeps the screen still while the work goes on, and says so when it takes longer. */
  async wait<T>(work: Promise<T>): Promise<T> {
    document.body.classList.add('busy');
    const box = new Promise<void>((resolve) => setTimeout(resolve, PATIENCE)).then(async () => {
      if (!waiting) return undefined;
      const loading = await this.loadings.create({ message: this.language.text('Please wait...') });
      await loading.present();
      return loading;
    });
    let waiting = true;
    try {
      return await work;
    } finally {
      waiting = false;
      document.body.classList.remove('busy');
      void box.then((loading) => loading?.dismiss());
    }
  }
}
