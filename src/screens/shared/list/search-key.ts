import { Directive, EventEmitter, Output } from '@angular/core';
import { isWritingWord } from '@screens/base/dialogs/writing';

/** The Search key of the phone's keyboard, which then makes room for the rows. */
@Directive({
  selector: 'ion-searchbar',
  host: { enterkeyhint: 'search', '(keydown.enter)': 'press($event)' },
})
export class SearchKey {
  @Output() readonly searchKey = new EventEmitter<void>();

  protected press(event: Event): void {
    if (isWritingWord(event as KeyboardEvent)) return;
    (event.target as HTMLElement).blur();
    this.searchKey.emit();
  }
}
