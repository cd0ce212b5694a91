/*
 * Reads and writes quotation lines, each call naming the fields it sends and the reader for its
 * reply. Create and update share one field list, and the lookup and the list share one set of
 * keys, to which the list adds paging.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { RATE_FIELDS } from '../entity/machine-line';
import { RentalQuotaItm } from '../entity/rental-quota-itm';

const KEYS = ['rentalQuotaItmId', 'rentalQuotaId', 'prodId'] as const;
/**
 * Names `prodId` and `prodName` but no brand or model, so those aren't sent for a quotation line,
 * in contrast to a contract line.
 */
const LINE_FIELDS = ['rentalQuotaId', 'prodId', 'prodName', ...RATE_FIELDS] as const;

/** The machine lines of rental quotations. */
@Injectable({ providedIn: 'root' })
export class RentalQuotaItmService extends ActionService {
  createRentalQuotaItm = (line: Partial<RentalQuotaItm>) =>
    this.ask(
      'rental/createRentalQuotaItm.action',
      asOutcome,
      fields('rentalQuotaItm', line, [...LINE_FIELDS]),
    );

  /**
   * The id is added to the create's fields to say which line to change.
   */
  updateRentalQuotaItm = (line: Partial<RentalQuotaItm>) =>
    this.ask(
      'rental/updateRentalQuotaItm.action',
      asOutcome,
      fields('rentalQuotaItm', line, ['rentalQuotaItmId', ...LINE_FIELDS]),
    );

  getRentalQuotaItmByAttr = (line: Partial<RentalQuotaItm>) =>
    this.ask(
      'rental/getRentalQuotaItmByAttr.action',
      asRecord(RentalQuotaItm),
      fields('rentalQuotaItm', line, [...KEYS]),
    );

  getRentalQuotaItmList = (line: Partial<RentalQuotaItm>) =>
    this.ask(
      'rental/getRentalQuotaItmList.action',
      asList(RentalQuotaItm),
      fields('rentalQuotaItm', line, [...KEYS, ...PAGING]),
    );

  /**
   * The parameter's name doubles as the request key through the shorthand property.
   */
  deleteRentalQuotaItmList = (rentalQuotaItmIdList: Ids) =>
    this.ask('rental/deleteRentalQuotaItmList.action', asMessage, { rentalQuotaItmIdList });
}
