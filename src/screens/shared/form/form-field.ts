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

/** A number field. When emptied its value is 0, but it stays empty. */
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

  /** Formats a value that the user didn't type. */
  protected format(value?: number): string | number | null | undefined {
    return value;
  }
}
