/*
 * Sends requests about categories and departments to the server, each as one call of the inherited
 * `ask` with an action's path, a reader for the reply and the parameters. Both kinds of record
 * travel as a `CatgyData` under the name `catgyData`, and the list of names in each call decides
 * which of its fields take part. The methods are arrow functions held in fields and keep no state
 * between calls.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { CatgyData } from '../entity/catgy-data';

/** Project categories and departments. */
@Injectable({ providedIn: 'root' })
export class CatgyDataService extends ActionService {
  getCatgyDataList = (catgyData: CatgyData) =>
    this.ask(
      'prod/getCatgyDataList.action',
      asList(CatgyData),
      fields('catgyData', catgyData, ['catgyId', 'owner', 'type', 'name', 'stat', ...PAGING]),
    );

  /**
   * `catgyId` isn't among the criteria here, unlike in the list above, so an id set on the
   * argument doesn't narrow the result.
   */
  getPrjCatgyDataList = (catgyData: CatgyData) =>
    this.ask(
      'prj/getPrjCatgyDataList.action',
      asList(CatgyData),
      fields('catgyData', catgyData, ['owner', 'type', 'name', 'stat', ...PAGING]),
    );

  /** All departments at once. */
  getDepartmentList = (catgyData: CatgyData) =>
    this.ask(
      'confighr/getDepartmentList.action',
      asList(CatgyData),
      fields('catgyData', catgyData, ['owner', 'type', 'name', 'stat', 'ordering']),
    );

  /**
   * Reads a single record, so neither a name nor paging is passed.
   */
  getCatgyDataByAttr = (catgyData: CatgyData) =>
    this.ask(
      'prod/getCatgyDataByAttr.action',
      asRecord(CatgyData),
      fields('catgyData', catgyData, ['catgyId', 'owner', 'type', 'stat']),
    );

  createCatgyData = (catgyData: CatgyData) =>
    this.ask(
      'prod/createCatgyData.action',
      asMessage,
      fields('catgyData', catgyData, ['type', 'name', 'num1', 'descri']),
    );

  /**
   * Names the fields of a creation plus `catgyId`, which tells the record to change. `stat` isn't
   * among them; the calls that take a `catgyIdList` are separate.
   */
  updateCatgyData = (catgyData: CatgyData) =>
    this.ask(
      'prod/updateCatgyData.action',
      asMessage,
      fields('catgyData', catgyData, ['catgyId', 'type', 'name', 'num1', 'descri']),
    );

  /**
   * The parameter still goes out as `catgyData`. A department's kind is in `catgyType`, where the
   * category calls above use `type`.
   */
  createDepartment = (department: CatgyData) =>
    this.ask(
      'confighr/createDepartment.action',
      asMessage,
      fields('catgyData', department, ['name', 'catgyType', 'ord', 'num1', 'descri']),
    );

  updateDepartment = (department: CatgyData) =>
    this.ask(
      'confighr/updateDepartment.action',
      asMessage,
      fields('catgyData', department, ['catgyId', 'name', 'catgyType', 'ord', 'num1', 'descri']),
    );

  /**
   * The ids are a parameter of their own, without the `catgyData` name that the other calls use.
   */
  enableCatgyDataList = (catgyIdList: Ids) =>
    this.ask('prod/enableCatgyDataList.action', asMessage, { catgyIdList });
  disableCatgyDataList = (catgyIdList: Ids) =>
    this.ask('prod/disableCatgyDataList.action', asMessage, { catgyIdList });
  deleteCatgyDataList = (catgyIdList: Ids) =>
    this.ask('prod/deleteCatgyDataListByStat.action', asMessage, { catgyIdList });
}
