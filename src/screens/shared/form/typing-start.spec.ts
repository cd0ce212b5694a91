/*
 * Checks that `TypingStart` selects a number at once on focus but leaves out its delayed second
 * selection when input has come in between.
 */
import { Component } from '@angular/core';
import { open } from '@testing/open';
import { FormNumber } from './form-number';

@Component({
  imports: [FormNumber],
  template: `<form-number label="Qty." [value]="40" />`,
})
class Quantity {}

it('selects a number no more once somebody types, who may begin with the same digits', async () => {
  const { fixture } = await open(Quantity);
  const host = (fixture.nativeElement as HTMLElement).querySelector('ion-input')!;
  const field = document.createElement('input');
  field.type = 'number';
  field.value = '40';
  // The directive takes the first `input` inside the host, so one that is already there must go
  // before this field is appended.
  host.querySelector('input')?.remove();
  host.append(field);
  const select = vi.spyOn(field, 'select');
  host.dispatchEvent(new CustomEvent('ionFocus'));
  // It bubbles because the directive listens on the host. The value stays "40", so comparing
  // values would not reveal the typing.
  field.dispatchEvent(new Event('input', { bubbles: true }));
  // The directive waits for a timeout of 0 ms before it would select again, so 10 ms outlast it.
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(select).toHaveBeenCalledOnce();
});
