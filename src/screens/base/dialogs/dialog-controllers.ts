import { inject, Injectable } from '@angular/core';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { AlertController } from '@ionic/angular/alert-controller';
import { LoadingController } from '@ionic/angular/loading-controller';
import { ToastController } from '@ionic/angular/toast-controller';

/** The kinds of box that dialogs are shown in. */
@Injectable({ providedIn: 'root' })
export class DialogControllers {
  readonly alerts = inject(AlertController);
  readonly sheets = inject(ActionSheetController);
  readonly loadings = inject(LoadingController);
  readonly toasts = inject(ToastController);
}
