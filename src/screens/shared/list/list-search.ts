import type { SearchbarCustomEvent } from '@ionic/angular';
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslatePipe } from '@ngx-translate/core';

/** The search bar of a list. The content (a filter) is shown beside it. */
@Component({
  selector: 'list-search',
  imports: [IonSearchbar, IonToolbar, TranslatePipe],
  template: `
    <ion-toolbar>
      <ion-searchbar
        [debounce]="debounce"
        [placeholder]="placeholder | translate"
        (ionInput)="search($event)"
      />
      <ng-content />
    </ion-toolbar>
  `,
})
export class ListSearch {
  @Input({ required: true }) placeholder!: string;
  /** Milliseconds without a keystroke after which a server is asked. */
  @Input() debounce = 250;
  @Output() readonly textChange = new EventEmitter<string>();

  protected search(event: Event): void {
    const text = (event as SearchbarCustomEvent).detail.value ?? '';
    this.textChange.emit(text.trim());
  }
}
