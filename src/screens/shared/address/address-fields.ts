import { Component, Input } from '@angular/core';
import { Addr } from '@app/erp/entity/addr';
import { FormChoice } from '../form/form-choice';
import { FormText } from '../form/form-text';
import { ChinaPlace } from './china-place';

/** The form fields of a postal address, which depend on its country. */
@Component({
  selector: 'address-fields',
  imports: [ChinaPlace, FormChoice, FormText],
  templateUrl: './address-fields.html',
})
export class AddressFields {
  @Input({ required: true }) addr!: Addr;
  /** The country whose fields are shown as long as none is chosen. */
  @Input() fallback = '';

  protected readonly countries = [
    { code: 'SG', text: 'Singapore' },
    { code: 'CN', text: 'China' },
    { code: 'HK', text: 'Hong Kong' },
    { code: 'IN', text: 'India' },
    { code: 'ID', text: 'Indonesia' },
  ];

  /** Elsewhere a postal code may have letters, which a phone's number pad lacks. */
  protected get hasPostalNumber(): boolean {
    return ['SG', 'CN'].includes(this.addr.country || this.fallback);
  }
}
