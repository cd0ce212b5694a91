import { Component, Input } from '@angular/core';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import type { SearchbarCustomEvent } from '@ionic/angular';
import { TranslatePipe } from '@ngx-translate/core';
import { BaseEntity } from '@app/core/entity/base-entity';

/**
 * The search bar of a list; it reloads the list as the user types. The content (a filter) is shown
 * beside it.
 */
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
export class ListSearch<Q extends BaseEntity> {
  @Input({ required: true }) screen!: { query: Q; load(): Promise<void> };
  /** The field of the query that the text goes into. */
  @Input({ required: true }) field!: keyof Q;
  @Input({ required: true }) placeholder!: string;
  /** Milliseconds without a keystroke after which a server is asked. */
  @Input() debounce = 250;

  protected search(event: Event): void {
    const text = (event as SearchbarCustomEvent).detail.value ?? '';
    Object.assign(this.screen.query, { [this.field]: text.trim() });
    void this.screen.load();
  }
}
