import { Directive, ElementRef, inject } from '@angular/core';

/** Lets what is typed into a field after a tap replace its number, or continue its short text. */
@Directive({
  selector: 'ion-input',
  host: { '(ionFocus)': 'start(true)', '(click)': 'start()', '(input)': 'hasTyped = true' },
})
export class TypingStart {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  protected hasTyped = false;

  /** Called for the focus and for each tap, since a mouse places the caret again when it is released. */
  protected async start(hasComeNow = false): Promise<void> {
    const field = this.element.querySelector('input')!;
    const { type } = field;
    this.hasTyped = false;
    // At once too, for a quick hand.
    if (type === 'number' && hasComeNow) field.select();
    // The browser places the caret after the event.
    await new Promise((resolve) => setTimeout(resolve));
    if (this.hasTyped) return;
    // An email field never tells where the caret is.
    const isBeforeText = type === 'email' ? hasComeNow : field.selectionEnd === 0;
    if (type === 'number') field.select();
    else if (isBeforeText) moveToEnd(field);
  }
}

/** The only way that works in all browsers for each type of field. */
function moveToEnd(field: HTMLInputElement): void {
  const { value } = field;
  field.value = '';
  field.value = value;
}
