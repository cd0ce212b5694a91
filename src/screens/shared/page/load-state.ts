import { booleanAttribute, ChangeDetectionStrategy, Component, Input, OnInit } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { TranslatePipe } from '@ngx-translate/core';
import { AnyLoader, retryLoads } from '@screens/base/loading/loader';

/**
 * Shows that something is loading, or why it failed and a button to try again. It takes no room
 * unless it has failed. One button retries all that failed, and so does a returning connection.
 * It also retries when it is created, so don't show it only after a failure: that would never end.
 */
@Component({
  selector: 'load-state',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [IonButton, IonSpinner, TranslatePipe],
  template: `
    @if (loader?.error; as error) {
      <div class="failure" role="alert" [class.alone]="isAlone">
        <p>{{ error | translate }}</p>
        <ion-button [fill]="isAlone ? 'outline' : 'clear'" (click)="retryLoads()">
          {{ 'Try Again' | translate }}
        </ion-button>
      </div>
    } @else if (loader?.loading) {
      <div
        class="progress"
        role="progressbar"
        [class.alone]="isAlone"
        [attr.aria-label]="'Please wait...' | translate"
      >
        @if (isAlone) {
          <ion-spinner color="primary" aria-hidden="true" />
        }
      </div>
    }
  `,
  styleUrl: './load-state.css',
  host: { '(window:online)': 'retry()', '(window:retryLoads)': 'retry()' },
})
export class LoadState implements OnInit {
  protected readonly retryLoads = retryLoads;
  @Input({ required: true }) loader?: AnyLoader;
  /** The loader supplies the screen's main content, so its state is shown large in place of that. */
  @Input({ transform: booleanAttribute }) main = false;

  /** Retries a load that failed while it was hidden, since "Try Again" didn't reach it. */
  ngOnInit(): void {
    this.retry();
  }

  protected get isAlone(): boolean {
    return this.main && this.loader?.value === undefined;
  }

  protected retry(): void {
    if (this.loader?.error) void this.loader.load();
  }
}
