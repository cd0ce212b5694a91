/*
 * Reads and writes the lines of service orders. The plain and the `Prod` variants of create and
 * update send the same fields but go to different actions and read their replies differently. Both
 * list queries likewise share one filter, and the action decides which lines come back.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { RentalServiceItm } from '../entity/rental-service-itm';

/**
 * Annotating the lists with this type has the compiler check each name against the entity, and
 * keeps the arrays mutable, so they can be passed on without a copy.
 */
type Names = (keyof RentalServiceItm)[];

/**
 * Shared by both creates and both updates, so a change here affects four requests. The line's own
 * id is left to the updates.
 */
const LINE_FIELDS: Names = [
  'rentalServiceId',
  'prodId',
  'prodName',
  'prodRef',
  'prodModel',
  'prodCode',
  'prodSerialNum',
  'prodBrand',
  'qtyProd',
  'qtyBlack',
  'qtyColor',
  'qtyA3Black',
  'qtyA3Color',
  'price',
  'mny',
  'curr',
  'rmk',
];
const LOOKUP: Names = ['rentalServiceItmId', 'rentalServiceId', 'prodId'];
/**
 * Besides the lookup keys, a list can be narrowed by `type`, which the single lookup doesn't send.
 */
const LIST_QUERY: Names = [...LOOKUP, 'type', ...PAGING];

@Injectable({ providedIn: 'root' })
export class RentalServiceItmService extends ActionService {
  /**
   * The reply is read with `asMessage`, while `createRentalServiceItmProd` uses `asOutcome` for
   * the same fields, so callers can't treat the two results alike.
   */
  createRentalServiceItm = (line: Partial<RentalServiceItm>) =>
    this.ask(
      'rental/createRentalServiceItm.action',
      asMessage,
      fields('rentalServiceItm', line, LINE_FIELDS),
    );

  updateRentalServiceItm = (line: Partial<RentalServiceItm>) =>
    this.ask(
      'rental/updateRentalServiceItm.action',
      asMessage,
      fields('rentalServiceItm', line, ['rentalServiceItmId', ...LINE_FIELDS]),
    );

  createRentalServiceItmProd = (line: Partial<RentalServiceItm>) =>
    this.ask(
      'rental/createRentalServiceItmProd.action',
      asOutcome,
      fields('rentalServiceItm', line, LINE_FIELDS),
    );

  /**
   * Sends exactly what `updateRentalServiceItm` sends; the action and the reader are the
   * differences.
   */
  updateRentalServiceItmProd = (line: Partial<RentalServiceItm>) =>
    this.ask(
      'rental/updateRentalServiceItmProd.action',
      asOutcome,
      fields('rentalServiceItm', line, ['rentalServiceItmId', ...LINE_FIELDS]),
    );

  getRentalServiceItmByAttr = (line: Partial<RentalServiceItm>) =>
    this.ask(
      'rental/getRentalServiceItmByAttr.action',
      asRecord(RentalServiceItm),
      fields('rentalServiceItm', line, LOOKUP),
    );

  getRentalServiceItmList = (line: Partial<RentalServiceItm>) =>
    this.ask(
      'rental/getRentalServiceItmList.action',
      asList(RentalServiceItm),
      fields('rentalServiceItm', line, LIST_QUERY),
    );

  /** The parts and consumables, without the device. */
  getRentalServiceItmListForProdServ = (line: Partial<RentalServiceItm>) =>
    this.ask(
      'rental/getRentalServiceItmListForProdServ.action',
      asList(RentalServiceItm),
      fields('rentalServiceItm', line, LIST_QUERY),
    );

  deleteRentalServiceItmList = (rentalServiceItmIdList: Ids) =>
    this.ask('rental/deleteRentalServiceItmList.action', asMessage, { rentalServiceItmIdList });
}
