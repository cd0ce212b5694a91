/*
 * Holds the data behind the form lines of a postal address: the address object, which the parent
 * has to pass in, and the countries to choose from, each a two-letter ISO code with its English
 * text. The markup is in a template of its own.
 */
import { Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { TranslatePipe } from '@ngx-translate/core';
import { Addr } from '@app/erp/entity/addr';
import { ChinaPlace } from './china-place';
import { FormChoice } from './form-choice';

/** The lines of a form for a postal address, as its country writes one. */
@Component({
  selector: 'address-fields',
  imports: [ChinaPlace, FormChoice, FormsModule, IonInput, IonItem, TranslatePipe],
  templateUrl: './address-fields.html',
})
export class AddressFields {
  @Input({ required: true }) addr!: Addr;

  protected readonly countries = [
    { code: 'SG', text: 'Singapore' },
    { code: 'CN', text: 'China' },
    { code: 'HK', text: 'Hong Kong' },
    { code: 'IN', text: 'India' },
    { code: 'ID', text: 'Indonesia' },
  ];
}
