/*
 * Looks up a single rental relation on the server by its id, its `rentalId` or its type.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asOptional } from '@app/core/util/readers';
import { RentalRel } from '../entity/rental-rel';

@Injectable({ providedIn: 'root' })
export class RentalRelService extends ActionService {
  /**
   * Reads the reply with `asOptional`, where the contract and quotation lookups use `asRecord`.
   */
  getRentalRelByAttr = (rentalRel: RentalRel) =>
    this.ask(
      'rental/getRentalRelByAttr.action',
      asOptional(RentalRel),
      fields('rentalRel', rentalRel, ['rentalRelId', 'rentalId', 'type']),
    );
}
