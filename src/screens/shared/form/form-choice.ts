import type { SelectCustomEvent } from '@ionic/angular';
import { booleanAttribute, ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { Loader } from '@screens/base/loading/loader';
import { LoadState } from '../page/load-state';
import { FormField } from './form-field';

/**
 * A line of a form on which one of several records is chosen: `value` is the field `key` of the
 * chosen one, and `text` the field that the user reads. Codes and their texts need not say so.
 * Only those texts are translated: a record's field holds the user's own data.
 */
@Component({
  selector: 'form-choice',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [IonItem, IonSelect, IonSelectOption, LoadState, TranslatePipe],
  template: `
    <ion-item>
      <ion-select
        [attr.aria-label]="required ? (label | translate) + ' ' + ('Required' | translate) : null"
        [cancelText]="'Cancel' | translate"
        [okText]="'OK' | translate"
        [value]="value ?? none"
        [disabled]="disabled"
        (ionChange)="choose($event)"
      >
        <span slot="label" class="field-label" [class.required]="required">{{
          label | translate
        }}</span>
        @if (optional) {
          <ion-select-option [value]="none">{{ 'None' | translate }}</ion-select-option>
        }
        @if (isGone) {
          <ion-select-option [value]="value">
            {{ former || ('No longer available' | translate) }}
          </ion-select-option>
        }
        @for (option of choices; track $index) {
          <ion-select-option [value]="option[key]">
            {{ text === 'text' ? (shown(option) | translate) : shown(option) }}
          </ion-select-option>
        }
      </ion-select>
    </ion-item>
    @if (loader && !loader.value) {
      <load-state [loader]="loader" />
    }
  `,
})
export class FormChoice<T extends object, K extends keyof T = 'code' & keyof T> extends FormField<
  T[K]
> {
  /** A loader, made with `preload`, shows below the field that it is loading or has failed. */
  @Input({ required: true }) options!: readonly T[] | Loader<T[]>;
  @Input() key = 'code' as K;
  @Input() text = 'text' as keyof T;
  /** Adds an option that leaves the field empty. */
  @Input({ transform: booleanAttribute }) optional = false;

  /** The name of the stored value, for when it is no longer among the options. */
  @Input() former?: string;

  protected readonly none = 0;

  protected shown(option: T): string {
    return String(option[this.text] ?? '');
  }

  protected get loader(): Loader<T[]> | undefined {
    return this.options instanceof Loader ? this.options : undefined;
  }

  protected get choices(): readonly T[] | undefined {
    return this.options instanceof Loader ? this.options.value : this.options;
  }

  /** Whether the stored value has been deleted or disabled since it was chosen. */
  protected get isGone(): boolean {
    return !!this.value && !!this.choices?.every((option) => option[this.key] !== this.value);
  }

  protected choose(event: Event): void {
    const value = (event as SelectCustomEvent<T[K] | undefined>).detail.value;
    // "OK" was tapped with nothing chosen.
    if (value === undefined) return;
    this.value = value;
    this.valueChange.emit(value);
  }
}
