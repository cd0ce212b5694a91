import { Directive, EventEmitter, Output } from '@angular/core';

/** The Search key of the phone's keyboard, which then makes room for the rows. */
@Directive({
  selector: 'ion-searchbar',
  host: { enterkeyhint: 'search', '(keydown.enter)': 'press($event)' },
})
export class SearchKey {
  @Output() readonly searchKey = new EventEmitter<void>();

  protected press(event: Event): void {
    // The key may also end the writing of a Chinese word.
    if ((event as KeyboardEvent).isComposing) return;
    (event.target as HTMLElement).blur();
    this.searchKey.emit();
  }
}
