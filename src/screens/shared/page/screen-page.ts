import {
  AfterViewInit,
  booleanAttribute,
  Component,
  EventEmitter,
  inject,
  Input,
  OnChanges,
  Output,
  viewChild,
} from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslatePipe } from '@ngx-translate/core';
import { LanguageService } from '@app/core/service/language-service';
import { AnyLoader } from '@screens/base/loading/loader';
import { ScreenFrame } from '@screens/base/loading/screen-frame';
import { Navigation } from '@screens/base/navigation/navigation';
import { BackArrow } from './back-arrow';
import { LoadState } from './load-state';

/**
 * The frame of every screen: its title and the way back, the buttons marked `start` and `end`,
 * further toolbars marked `toolbar`, the content, and a footer marked `footer`.
 */
@Component({
  selector: 'screen-page',
  imports: [
    BackArrow,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonTitle,
    IonToolbar,
    LoadState,
    TranslatePipe,
  ],
  providers: [{ provide: ScreenFrame, useExisting: ScreenPage }],
  host: { class: 'ion-page' },
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start">
          @if (modal || closeButton) {
            <ion-button [class.close-modal]="!closeButton" (click)="navigation.back()">
              {{ 'Close' | translate }}
            </ion-button>
          }
          @if (!closeButton) {
            <ion-back-button text="" [attr.aria-label]="'Back' | translate" />
          }
          @if (cancelled.observed) {
            <ion-button class="cancel" (click)="cancelled.emit()">{{
              'Cancel' | translate
            }}</ion-button>
          }
          <ng-content select="[start]" />
        </ion-buttons>
        <ion-title>
          <h1 tabindex="-1">{{ recordName || (heading | translate) }}</h1>
        </ion-title>
        <ion-buttons slot="end"><ng-content select="[end]" /></ion-buttons>
      </ion-toolbar>
      <ng-content select="[toolbar]" />
    </ion-header>
    <ion-content>
      <load-state main [loader]="loader" />
      <ng-content />
    </ion-content>
    <ng-content select="[footer]" />
  `,
  // A long title takes two lines.
  styles: `
    h1 {
      margin: 0;
      font: inherit;
      line-height: 1.2;
      overflow-wrap: anywhere;
      text-wrap: balance;
      white-space: normal;
    }
  `,
})
export class ScreenPage implements OnChanges, AfterViewInit, ScreenFrame {
  private readonly language = inject(LanguageService);
  private readonly content = viewChild.required(IonContent);
  @Input({ required: true }) heading!: string;
  /** Replaces the heading. It is the user's own data, and so isn't translated. */
  @Input() recordName?: string;
  /** Shows "Close" in place of the back arrow. */
  @Input({ transform: booleanAttribute }) closeButton = false;
  /** Its state is shown above the content. Forms and details set it by themselves. */
  @Input() loader?: AnyLoader;
  /** Binding it adds a "Cancel" button, which hides the back arrow. */
  @Output() readonly cancelled = new EventEmitter<void>();
  protected readonly navigation = inject(Navigation);
  protected readonly modal = inject(IonModalToken, { optional: true });

  /** A modal is spoken by the title of its screen. Ionic takes a name only before it opens. */
  ngOnChanges(): void {
    const dialog = this.modal?.shadowRoot?.querySelector('[role="dialog"]');
    dialog?.setAttribute('aria-label', this.recordName || this.language.text(this.heading));
  }

  /** Lets the keyboard scroll a screen that has nothing else to focus. */
  async ngAfterViewInit(): Promise<void> {
    (await this.content().getScrollElement()).tabIndex = 0;
  }
}
