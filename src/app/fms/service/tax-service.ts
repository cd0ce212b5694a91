/*
 * Lists the taxes that match a type, a status and an owner; other fields of the given `Tax` are
 * not sent.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asList } from '@app/core/util/readers';
import { Tax } from '../entity/tax';

@Injectable({ providedIn: 'root' })
export class TaxService extends ActionService {
  getCompanyTaxList = (tax: Tax) =>
    this.ask('mny/getTaxList.action', asList(Tax), fields('tax', tax, ['type', 'stat', 'owner']));
}
