import { Directive } from '@angular/core';

/** Lets what is typed into a field after a tap replace its number, or continue its short text. */
@Directive({ selector: 'ion-input', host: { '(ionFocus)': 'start($event)' } })
export class TypingStart {
  protected async start({ detail }: CustomEvent<FocusEvent>): Promise<void> {
    const field = detail.target as HTMLInputElement;
    const { type, value } = field;
    if (type === 'number') field.select();
    // The browser places the caret after the event; until then the selection is the former field's.
    await new Promise((resolve) => setTimeout(resolve));
    // A quick hand has typed already.
    if (field.value !== value) return;
    if (type === 'number') field.select();
    // A tap beside the text has put it before that. An email field never tells where it is.
    else if (!field.selectionEnd) getSelection()?.modify('move', 'forward', 'documentboundary');
  }
}
