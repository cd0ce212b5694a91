/*
 * Maintains the classes that a company assigns to transactions. A create or update sends the
 * picked fields and reads an outcome, whereas the calls on lists of ids read a message.
 * `TransLocationService` follows the same pattern with its own actions and prefix.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { TransClass } from '../entity/trans-class';

/**
 * Neither `type` nor `stat` is among them, although the list filters by both, so a create or
 * update does not send them.
 */
const TRANS_CLASS_FIELDS = ['name', 'descri', 'owner'] satisfies (keyof TransClass)[];

@Injectable({ providedIn: 'root' })
export class TransClassService extends ActionService {
  createTransClass = (transClass: TransClass) =>
    this.ask(
      'mny/createTransClass.action',
      asOutcome,
      fields('transClass', transClass, TRANS_CLASS_FIELDS),
    );

  /**
   * The id goes along as "transClass.transClassId", beside the fields that a create sends.
   */
  updateTransClass = (transClass: TransClass) =>
    this.ask(
      'mny/updateTransClass.action',
      asOutcome,
      fields('transClass', transClass, ['transClassId', ...TRANS_CLASS_FIELDS]),
    );

  /**
   * Here the id has no prefix, unlike in the update.
   */
  getTransClassById = (transClassId: Id) =>
    this.ask('mny/getTransClassById.action', asRecord(TransClass), { transClassId });

  getCompanyTransClassList = (transClass: TransClass) =>
    this.ask(
      'mny/getTransClassList.action',
      asList(TransClass),
      fields('transClass', transClass, ['type', 'stat', 'owner']),
    );

  enableTransClassList = (transClassIdList: Ids) =>
    this.ask('mny/enableTransClassList.action', asMessage, { transClassIdList });
  disableTransClassList = (transClassIdList: Ids) =>
    this.ask('mny/disableTransClassList.action', asMessage, { transClassIdList });
  /**
   * Asks the "ByStat" action with ids alone; no status is sent from here.
   */
  deleteTransClassList = (transClassIdList: Ids) =>
    this.ask('mny/deleteTransClassListByStat.action', asMessage, { transClassIdList });
}
