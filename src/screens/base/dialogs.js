import { __decorate } from 'tslib';
import { inject, Injectable } from '@angular/core';
import {
  ActionSheetController,
  AlertController,
  LoadingController,
  ToastController,
} from '@ionic/angular';
import { LanguageService } from '@app/core/service/language-service';
/** How long an answer may take before a loading box says so. */
const PATIENCE = 250;
/** What the app says and asks in a box of its own. Every text is put into the user's language. */
let Dialogs = class Dialogs {
  alerts = inject(AlertController);
  sheets = inject(ActionSheetController);
  loadings = inject(LoadingController);
  toasts = inject(ToastController);
  language = inject(LanguageService);
  shown = new Set();
  /** Shows a text until the user has read it; one that is already open isn't opened again. */
  async alert(message, header = '') {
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
  alertError(message) {
    return this.alert(message, 'Error');
  }
  async confirm(message, header = 'Confirm?') {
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
  async prompt(header, value = '') {
    const alert = await this.alerts.create({
      header: this.language.text(header),
      inputs: [{ name: 'text', type: 'text', value }],
      buttons: [
        { text: this.language.text('Cancel'), role: 'cancel' },
        { text: this.language.text('OK'), role: 'confirm' },
      ],
    });
    await alert.present();
    const { role, data } = await alert.onDidDismiss();
    return role === 'confirm' ? data?.values.text : undefined;
  }
  /** Lets the user choose what to do next. */
  async choose(choices, header = '') {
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
  async showSuccess(message) {
    const toast = await this.toasts.create({
      message: this.language.text(message),
      duration: 1000,
      position: 'top',
    });
    await toast.present();
  }
  /** Keeps the screen still while the work goes on, and says so when it takes longer. */
  async wait(work) {
    document.body.classList.add('busy');
    const box = new Promise((resolve) => setTimeout(resolve, PATIENCE)).then(async () => {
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
};
Dialogs = __decorate([Injectable({ providedIn: 'root' })], Dialogs);
export { Dialogs };
