import { Directive } from '@angular/core';

/** Lets what is typed into a field after a tap replace its number, or continue its short text. */
@Directive({ selector: 'ion-input', host: { '(ionFocus)': 'start($event)' } })
export class TypingStart {
  protected async start({ detail }: CustomEvent<FocusEvent>): Promise<void> {
    const field = detail.target as HTMLInputElement;
    const { value } = field;
    placeCaret(field);
    // The browser places the caret after the event. A quick hand may have typed before.
    await new Promise((resolve) => setTimeout(resolve));
    if (field.value === value) placeCaret(field);
  }
}

function placeCaret(field: HTMLInputElement): void {
  if (field.type === 'number') field.select();
  // A tap beside the text has put it before that. An email field never tells where it is.
  else if (!field.selectionEnd) getSelection()?.modify('move', 'forward', 'documentboundary');
}
