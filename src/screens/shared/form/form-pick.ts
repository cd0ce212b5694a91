import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  inject,
  Input,
  OnChanges,
} from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { TranslatePipe } from '@ngx-translate/core';

/** A line of a form whose value is chosen on another screen, which a tap opens. */
@Component({
  selector: 'form-pick',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [IonItem, IonLabel, TranslatePipe],
  host: { '(click)': 'isTapped = true' },
  template: `
    <ion-item button detail>
      <ion-label
        class="field-label"
        [class.required]="required"
        [attr.data-spoken]="'Required' | translate"
        >{{ label | translate }}</ion-label
      >
      <ion-label class="field-value">{{ value }}</ion-label>
    </ion-item>
  `,
})
export class FormPick implements OnChanges {
  private readonly element: HTMLElement = inject(ElementRef).nativeElement;
  @Input({ required: true }) label!: string;
  @Input() value?: string;
  @Input({ transform: booleanAttribute }) required = false;
  protected isTapped = false;

  /** A value that follows a tap is the user's choice, and is announced as any other field's is. */
  ngOnChanges(): void {
    if (this.isTapped) this.element.dispatchEvent(new Event('ionChange', { bubbles: true }));
    this.isTapped = false;
  }
}
