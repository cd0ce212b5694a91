import { Component, inject } from '@angular/core';
import { TranslatePipe } from '@ngx-translate/core';
import { endLaunch } from '@app/core/device/launch';
import { LanguageService } from '@app/core/service/language-service';

/** Stands in place of the app when its settings can't be loaded. */
@Component({
  selector: 'app-root',
  imports: [TranslatePipe],
  template: `
    <div class="empty" role="alert">
      <p>{{ 'The app can not start, because its settings could not be loaded' | translate }}</p>
      <button type="button" (click)="reload()">{{ 'Try Again' | translate }}</button>
    </div>
  `,
  // An ion-button would enlarge what every start loads.
  styles: `
    button {
      min-height: var(--target);
      padding-inline: 16px;
      border: 1px solid;
      border-radius: 12px;
      background: none;
      color: var(--ion-color-primary);
      font-size: var(--button-size);
    }
  `,
})
export class StartFailure {
  constructor() {
    void endLaunch();
    // If the dictionary can't be loaded either, the text stays in English.
    void inject(LanguageService).use(navigator.language);
  }

  protected reload(): void {
    location.reload();
  }
}
