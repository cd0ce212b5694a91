/*
 * Reads the kitchen jobs and changes their state, with one action for each step. Apart from
 * startCheckTransJob, the methods post the caller's params as they are, so callers must write each
 * key in the form that the server reads, and no field list here filters or completes them.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { Id, Params } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { Job } from '../entity/job';

/** The kitchen jobs of orders. */
@Injectable({ providedIn: 'root' })
export class ProdTransJobService extends ActionService {
  /**
   * Answers one job, where the methods below answer lists.
   */
  getProdTransItmKitchenJobByAttr = (params: Params) =>
    this.ask('trans/getProdTransItmKitchenJobByAttr.action', asRecord(Job), params);
  getProdTransItmKitchenJobListForCurrent = (params: Params) =>
    this.ask('trans/getProdTransItmKitchenJobListForCurrent.action', asList(Job), params);
  getProdTransItmKitchenJobListForDone = (params: Params) =>
    this.ask('trans/getProdTransItmKitchenJobListForDone.action', asList(Job), params);
  getProdTransItmKitchenJobList = (params: Params) =>
    this.ask('trans/getProdTransItmKitchenJobList.action', asList(Job), params);
  /**
   * This and the three methods below change jobs but are answered with a message, so the lists of
   * current and done jobs have to be read again afterwards.
   */
  doneProdTransItmKitchenJobList = (params: Params) =>
    this.ask('trans/doneProdTransItmKitchenJobList.action', asMessage, params);
  resetProdTransItmKitchenJobList = (params: Params) =>
    this.ask('trans/resetProdTransItmKitchenJobList.action', asMessage, params);
  cancelProdTransItmKitchenJobList = (params: Params) =>
    this.ask('trans/cancelProdTransItmKitchenJobList.action', asMessage, params);
  deleteProdTransItmKitchenJobList = (params: Params) =>
    this.ask('trans/deleteProdTransItmKitchenJobList.action', asMessage, params);

  /** Creates the jobs that are missing from an order. */
  startCheckTransJob = (prodTransId: Id) =>
    this.ask('trans/startCheckTransJob.action', asMessage, { prodTransId });
}
