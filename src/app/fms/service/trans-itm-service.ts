/*
 * Reads invoice lines and changes their quantity through the "trans/" actions, with the same three
 * keys in every request.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asList, asOutcome, asRecord } from '@app/core/util/readers';
import { TransItm } from '../entity/trans-itm';

/**
 * Partial, so that a caller can pass just the keys it knows.
 */
type Line = Partial<TransItm>;

/**
 * `transId` goes together with `transType`, and `transItmId` names a single line.
 */
const KEYS = ['transItmId', 'transId', 'transType'] satisfies (keyof TransItm)[];

/** The lines of invoices. */
@Injectable({ providedIn: 'root' })
export class TransItmService extends ActionService {
  getTransItmList = (transItm: Line) =>
    this.ask('trans/getTransItmList.action', asList(TransItm), fields('transItm', transItm, KEYS));

  getTransItmByAttr = (transItm: Line) =>
    this.ask(
      'trans/getTransItmByAttr.action',
      asRecord(TransItm),
      fields('transItm', transItm, KEYS),
    );

  /**
   * Sends the quantity with the keys and product ids; a changed price, for example, would not be
   * sent.
   */
  updateTransItmQty = (transItm: Line) =>
    this.ask(
      'trans/updateTransItmQty.action',
      asOutcome,
      fields('transItm', transItm, [...KEYS, 'prodTransItmId', 'prodId', 'qty']),
    );
}
