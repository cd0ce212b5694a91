import { Directive } from '@angular/core';

/** Whether the browser itself reads "2,5" as two and a half. Others drop the comma, which makes 25. */
const BROWSER_TAKES_COMMA = (0.5).toLocaleString().includes(',');

/** Takes a comma for the decimal point, as many phones offer no other, but "1,000" for a thousand. */
@Directive({
  selector: 'ion-input[type=number]',
  host: { '(beforeinput)': 'replace($event)', '(input)': 'joinThousands($event)' },
})
export class DecimalComma {
  private hasComma = false;

  protected replace(event: InputEvent): void {
    if (event.data !== ',' || BROWSER_TAKES_COMMA) return;
    event.preventDefault();
    this.hasComma = true;
    document.execCommand('insertText', false, '.');
  }

  protected joinThousands({ target }: Event): void {
    const field = target as HTMLInputElement;
    if (!this.hasComma || !/^-?[1-9]\d*\.\d{3}$/.test(field.value)) return;
    this.hasComma = false;
    field.value = field.value.replace('.', '');
    field.dispatchEvent(new Event('input', { bubbles: true }));
  }
}
