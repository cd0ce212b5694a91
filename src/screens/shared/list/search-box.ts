/*
 * Keeps the typed text in `keywords` and hands it to the parent through `searched`; it filters no
 * rows itself. The button and the `searchKey` output of SearchKey both lead to `search()`, while a
 * change of the model emits only when the field has become empty. SearchLabel matches the same
 * `ion-searchbar` and takes the same `placeholder` binding, so the translated text is both shown
 * and spoken.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonButton } from '@ionic/angular/ion-button';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { TranslatePipe } from '@ngx-translate/core';
import { SearchKey } from './search-key';
import { SearchLabel } from './search-label';

/**
 * A list's search field with a "Search" button. Unlike in `list-search`, only the button and the
 * keyboard's Search key search. Emptying the field shows all rows again.
 */
@Component({
  selector: 'search-box',
  imports: [
    FormsModule,
    IonButton,
    IonSearchbar,
    IonToolbar,
    SearchKey,
    SearchLabel,
    TranslatePipe,
  ],
  template: `
    <ion-toolbar>
      <div>
        <ion-searchbar
          [placeholder]="placeholder | translate"
          [(ngModel)]="keywords"
          (ngModelChange)="$event || searched.emit('')"
          (searchKey)="search()"
        />
        <ion-button fill="clear" (click)="search()">
          {{ 'Search' | translate }}
        </ion-button>
      </div>
    </ion-toolbar>
  `,
  styles: `
    div {
      display: flex;
      align-items: flex-start;
    }
    ion-searchbar {
      padding-block: 0 8px;
      padding-inline-end: 0;
    }
    ion-button {
      flex: none;
      margin-block: 0;
    }
    /* The button moves below a field that would be too narrow for its text. */
    :host-context(.large-text) div {
      flex-wrap: wrap;
      justify-content: end;
    }
    :host-context(.large-text) ion-searchbar {
      flex: 1 0 min(100%, 12rem);
      padding-inline-end: 8px;
    }
  `,
})
export class SearchBox {
  @Input({ required: true }) placeholder!: string;
  /**
   * An empty string asks for all rows. It can come twice in a row, once when the field is emptied
   * and again if the user then searches.
   */
  @Output() readonly searched = new EventEmitter<string>();
  keywords = '';

  protected search(): void {
    // Trims only what is sent, so the field keeps its spaces: " ab " emits "ab". Spaces alone emit
    // an empty string here, though typing them emits nothing.
    this.searched.emit(this.keywords.trim());
  }
}
