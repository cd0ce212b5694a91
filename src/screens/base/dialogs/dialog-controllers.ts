import { inject, Injectable } from '@angular/core';
import { ActionSheetController } from '@ionic/angular/action-sheet-controller';
import { AlertController } from '@ionic/angular/alert-controller';
import { LoadingController } from '@ionic/angular/loading-controller';
import { ToastController } from '@ionic/angular/toast-controller';

/** Ionic's overlay controllers, in a file of their own so that they can be loaded lazily. */
@Injectable({ providedIn: 'root' })
export class DialogControllers {
  readonly alerts = inject(AlertController);
  readonly sheets = inject(ActionSheetController);
  readonly loadings = inject(LoadingController);
  readonly toasts = inject(ToastController);
}
