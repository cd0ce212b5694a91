import { booleanAttribute, Component, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { Ticks } from '@screens/shared/form/ticks';

/** A line of a form on which several options are ticked. The texts are shown as they are given. */
@Component({
  selector: 'form-multi-choice',
  imports: [IonItem, IonSelect, IonSelectOption, TranslatePipe],
  template: `
    <ion-item>
      <ion-select
        [multiple]="true"
        [cancelText]="'Cancel' | translate"
        [okText]="'OK' | translate"
        [value]="ticked"
        [disabled]="disabled"
        (ionChange)="tick($event.detail.value)"
      >
        <span slot="label" class="field-label">{{ label | translate }}</span>
        @for (option of options; track option.code) {
          <ion-select-option [value]="option.code">{{ option.text }}</ion-select-option>
        }
      </ion-select>
    </ion-item>
  `,
})
export class FormMultiChoice<C extends string | number> {
  @Input({ required: true }) label!: string;
  @Input({ required: true }) options?: readonly { code: C; text?: string }[];
  @Input({ required: true }) ticks!: Ticks;
  @Input({ transform: booleanAttribute }) disabled = false;

  protected get ticked(): C[] {
    return (this.options ?? []).map(({ code }) => code).filter((code) => this.ticks[code]);
  }

  /** What isn't ticked has no entry, as in the stored record, so only what has changed differs from that. */
  protected tick(codes: C[]): void {
    for (const { code } of this.options!) {
      if (codes.includes(code)) this.ticks[code] = true;
      else delete this.ticks[code];
    }
  }
}
