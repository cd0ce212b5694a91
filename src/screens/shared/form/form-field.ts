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

/** A number field. It stays empty when it is emptied. */
@Directive()
export abstract class NumberField extends FormField<number> implements OnChanges {
  /** Its value when it is emptied. Null is sent as an empty text, and 0 as that number. */
  @Input() emptied: number | null = 0;
  protected shown?: string | number | null;

  ngOnChanges(): void {
    if (Number(this.shown) !== this.value) this.shown = this.format(this.value);
  }

  protected type(typed: number | null): void {
    this.shown = typed;
    this.valueChange.emit((typed ?? this.emptied)!);
  }

  /** Formats a value that the user didn't type. */
  protected format(value?: number): string | number | null | undefined {
    return value;
  }
}
