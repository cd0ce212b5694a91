import type { SearchbarCustomEvent } from '@ionic/angular';
import {
  AfterViewInit,
  booleanAttribute,
  Component,
  EventEmitter,
  Input,
  Output,
  viewChild,
} from '@angular/core';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslatePipe } from '@ngx-translate/core';
import { SearchKey } from './search-key';
import { SearchLabel } from './search-label';

/**
 * The search bar of a list. A bar that is opened on request binds `cancelled`: it then has a Cancel
 * button and takes the focus.
 */
@Component({
  selector: 'list-search',
  imports: [IonSearchbar, IonToolbar, SearchKey, SearchLabel, TranslatePipe],
  template: `
    <ion-toolbar>
      <ion-searchbar
        [debounce]="debounce"
        [placeholder]="placeholder | translate"
        [showCancelButton]="cancelled.observed ? 'always' : cancelButton ? 'focus' : 'never'"
        [cancelButtonText]="'Cancel' | translate"
        (ionInput)="search($event)"
        (ionCancel)="cancelled.emit()"
      />
    </ion-toolbar>
  `,
})
export class ListSearch implements AfterViewInit {
  private readonly bar = viewChild.required(IonSearchbar);
  @Input({ required: true }) placeholder!: string;
  /** Milliseconds without a keystroke after which a server is asked. */
  @Input() debounce = 250;
  /** Gives a bar that is always there a Cancel button while it has the focus. It empties the bar. */
  @Input({ transform: booleanAttribute }) cancelButton = false;
  @Output() readonly textChange = new EventEmitter<string>();
  @Output() readonly cancelled = new EventEmitter<void>();

  ngAfterViewInit(): void {
    // The search bar's input can take the focus only after the next frame.
    if (this.cancelled.observed) requestAnimationFrame(() => void this.bar().setFocus());
  }

  protected search(event: Event): void {
    this.textChange.emit((event as SearchbarCustomEvent).detail.value?.trim() ?? '');
  }
}
