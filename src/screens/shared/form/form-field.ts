import { booleanAttribute, Directive, EventEmitter, Input, OnChanges, Output } from '@angular/core';

/** What every line of a form has. */
@Directive()
export abstract class FormField<T> {
  @Input({ required: true }) label!: string;
  @Input() value?: T;
  /** Marks the label. Whether the field is filled in is checked by whoever saves it. */
  @Input({ transform: booleanAttribute }) required = false;
  @Input({ transform: booleanAttribute }) disabled = false;
  @Output() readonly valueChange = new EventEmitter<T>();
}

/** A field for a number. One that is emptied is worth 0, but stays as empty as the user left it. */
@Directive()
export abstract class NumberField extends FormField<number> implements OnChanges {
  protected shown?: string | number | null;

  ngOnChanges(): void {
    if (Number(this.shown) !== this.value) this.shown = this.format(this.value);
  }

  protected type(typed: number | null): void {
    this.shown = typed;
    this.valueChange.emit(typed ?? 0);
  }

  /** How a number stands there that wasn't typed. */
  protected format(value?: number): string | number | null | undefined {
    return value;
  }
}
