/*
 * Looks up companies and carries distributor relations from request to access. A request is sent,
 * then listed, and approved or rejected by its message id; the resulting relations are listed as
 * DataAcs rows and switched on or off by company id. Many methods take ready-made Params and pass
 * them on untouched, while the others pick named fields from an entity. The class keeps no state,
 * so lists fetched before a decision stay as they were.
 */
import { Injectable } from '@angular/core';
import { DataAcs } from '@app/cms/entity/data-acs';
import { WebSite } from '@app/cms/entity/web-site';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids, PAGING, Params } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { MessageData } from '@app/erp/entity/message-data';
import { Ent } from '../entity/ent';

/**
 * Companies and their distributors. A "RelSupplier" is a company that ours trades with, and a
 * "RelParSupplier" one whose products ours distributes.
 */
@Injectable({ providedIn: 'root' })
export class ComService extends ActionService {
  /**
   * Uses the same action and reader as getEntById in CustomerService, so a change to the request
   * belongs in both.
   */
  getComById = (entId: Id) => this.ask('ent/getEntById.action', asRecord(Ent), { entId });
  /**
   * The params go out as given, with no list of names to filter them. The caller must therefore
   * supply complete keys, including any prefix the action expects.
   */
  getRelSupplierList = (params: Params) =>
    this.ask('ent/getRelSupplierList.action', asList(Ent), params);
  getRelSupplierListWithOwner = (params: Params) =>
    this.ask('ent/getRelSupplierListWithOwner.action', asList(Ent), params);
  getRelParSupplierList = (params: Params) =>
    this.ask('ent/getRelParSupplierList.action', asList(Ent), params);
  getRelParSupplierListWithOwner = (params: Params) =>
    this.ask('ent/getRelParSupplierListWithOwner.action', asList(Ent), params);

  // Requests to distribute

  /** The suppliers to which any company may apply as a distributor. */
  getPublicDistributorSupplierList = (params?: Params) =>
    this.ask('ent/getPublicDistributorSupplierList.action', asList(WebSite), params);

  /** The requests that a company has sent (`frId`) or received (`referId`). */
  getDistributorSupplierRequestList = (message: Partial<MessageData>) =>
    this.ask(
      'ent/getDistributorSupplierRequestList.action',
      asList(MessageData),
      fields('message', message, ['referId', 'frId', ...PAGING]),
    );

  /**
   * Takes raw Params, unlike getDistributorSupplierRequestList, which builds its keys from a
   * MessageData.
   */
  sendDistributorSupplierRequest = (params: Params) =>
    this.ask('ent/sendDistributorSupplierRequest.action', asMessage, params);
  /**
   * These ids are those of the request messages, not of the companies that sent them; the enable
   * and disable methods further down take company ids instead.
   */
  approveDistributorSupplierRequestList = (messageIdList: Ids) =>
    this.ask('ent/approveDistributorSupplierRequestList.action', asMessage, { messageIdList });
  rejectDistributorSupplierRequestList = (messageIdList: Ids) =>
    this.ask('ent/rejectDistributorSupplierRequestList.action', asMessage, { messageIdList });
  deleteDistributorSupplierRequestListByStat = (messageIdList: Ids) =>
    this.ask('ent/deleteDistributorSupplierRequestListByStat.action', asMessage, { messageIdList });
  deleteDistributorSupplierRequestList = (messageIdList: Ids) =>
    this.ask('ent/deleteDistributorSupplierRequestList.action', asMessage, { messageIdList });

  // Distributors, and their access to the company's data

  createRelComForDistributor = (ent: Partial<Ent>) =>
    this.ask(
      'ent/createRelComForDistributor.action',
      asMessage,
      fields('ent', ent, ['name', 'email']),
    );

  /**
   * Only the paging fields of dataAcs are sent, so setting its other properties does not filter
   * the result.
   */
  getRelComListForDistributor = (dataAcs: DataAcs) =>
    this.ask(
      'ent/getRelComListForDistributor.action',
      asList(DataAcs),
      fields('dataAcs', dataAcs, PAGING),
    );

  /**
   * Expects ids of companies (entIdList), although the matching list method answers DataAcs rows.
   * Passing the ids of those rows would name the wrong thing.
   */
  enableRelComListForDistributor = (entIdList: Ids) =>
    this.ask('ent/enableRelComListForDistributor.action', asMessage, { entIdList });
  disableRelComListForDistributor = (entIdList: Ids) =>
    this.ask('ent/disableRelComListForDistributor.action', asMessage, { entIdList });
}
