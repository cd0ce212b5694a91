import { today } from '@app/core/entity/today';
import { dayAfter, weekdayOf } from '@server/store/days';
import { OpenedScreen, textOf } from './open';

/** What the user types into, switches or chooses from. */
interface Control extends HTMLElement {
  type?: string;
  label?: string;
  value?: unknown;
  max?: string;
  checked?: boolean;
  disabled?: boolean;
  multiple?: boolean;
}

const CONTROLS =
  'ion-input, ion-textarea, ion-select, ion-toggle, ion-checkbox, form-pick, scan-pick';

let texts = 0;

/** Changes every field that the form shows, also those that appear meanwhile, or those with certain labels. */
export async function fillForm(
  form: OpenedScreen<unknown>,
  isChanged: (label: string) => boolean = () => true,
): Promise<void> {
  const filled = new Set<Control>();
  const next = () =>
    controlsOf(form).find((one) => !one.disabled && !filled.has(one) && isChanged(labelOf(one)));
  for (let control = next(); control; control = next()) {
    // An end comes after its start, also if only one of them is changed.
    const isTime = /date|time|month/.test(control.type ?? '');
    // Each field has two numbers of its own, since it may show the first one already.
    change(control, 2 * (isTime ? controlsOf(form).indexOf(control) : filled.size));
    filled.add(control);
    // Only a text changes no other field.
    if (control.type !== 'text') await form.waitForReplies();
  }
  await form.waitForReplies();
}

/** Ticks these options in the form's first field for several, and no others. */
export function tick({ fixture }: OpenedScreen<unknown>, value: (string | number)[]): void {
  const chosen = new CustomEvent('ionChange', { detail: { value }, bubbles: true });
  (fixture.nativeElement as HTMLElement)
    .querySelector('form-multi-choice ion-select')!
    .dispatchEvent(chosen);
}

/** What the form's fields show, after their labels. */
export function fieldsOf(form: OpenedScreen<unknown>): [label: string, value: string][] {
  return controlsOf(form).map((control) => [labelOf(control), valueOf(control)]);
}

function controlsOf({ fixture }: OpenedScreen<unknown>): Control[] {
  return [...(fixture.nativeElement as HTMLElement).querySelectorAll<Control>(CONTROLS)];
}

function labelOf(control: Control): string {
  const label = control.querySelector('[slot=label], .field-label, .note-label') ?? control;
  return (control.label ?? textOf(label)).trim();
}

function valueOf(control: Control): string {
  const picked = control.querySelector('.field-value, h2');
  const value = String(control.checked ?? control.value ?? (picked ? textOf(picked) : ''));
  return control.type === 'number' && value ? String(Number(value)) : value;
}

function change(control: Control, at: number): void {
  if (/PICK/.test(control.tagName)) return control.querySelector('ion-item')!.click();
  if (/TOGGLE|CHECKBOX/.test(control.tagName)) control.checked = !control.checked;
  else control.value = control.tagName === 'ION-SELECT' ? otherChoice(control) : text(control, at);
  const { checked, value } = control;
  for (const event of ['ionInput', 'ionChange']) {
    control.dispatchEvent(new CustomEvent(event, { detail: { checked, value }, bubbles: true }));
  }
}

/** The first option that isn't chosen yet, if there is any. */
function otherChoice(select: Control): unknown {
  const options = [...select.querySelectorAll<Control>('ion-select-option')];
  const other = options.find(({ value }) => value && String(value) !== String(select.value));
  if (!other) return select.value;
  return select.multiple ? [other.value] : other.value;
}

function text(control: Control, at: number): string {
  // A field may take only days that have come.
  if (control.type === 'date' && control.max) return dayAfter(control.max, -at - 1);
  const typed = textFor(control.type, at);
  return typed === valueOf(control) ? textFor(control.type, at + 1) : typed;
}

/** Later fields get later days and larger numbers, so that an end follows its start. */
function textFor(type: string | undefined, at: number): string {
  // Counted from a Monday, since nobody is scheduled at the weekend.
  const day = dayAfter(today(), 106 - weekdayOf(today()) + at);
  const time = `${String(8 + Math.floor(at / 4)).padStart(2, '0')}:${at % 4 ? 15 * (at % 4) : '00'}`;
  switch (type) {
    case 'number':
      return String(at + 1);
    case 'date':
      return day;
    case 'time':
      return time;
    case 'datetime-local':
      return `${day}T${time}`;
    case 'month':
      return dayAfter(today(), 31 * at).slice(0, 7);
    case 'email':
      return `name${++texts}@mail.example`;
    case 'tel':
      return `6555 ${++texts}`;
    case 'password':
      return 'Secret-123';
    default:
      return `Text ${++texts}`;
  }
}
