/*
 * Calls the server's payroll actions for a company's pay items. The methods hand the inherited
 * `ask` an action path, a reader for the reply and the parameters. A whole item passes through
 * `fields`, which picks the listed names under the alias `payItm`, while ids travel as plain
 * parameters. The class adds no state, so no method has to run before another.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { PayItm } from '../entity/pay-itm';

/**
 * Shared by create and update, so a name added here is sent by both; `satisfies` rejects names
 * that PayItm lacks.
 */
const PAY_ITEM_FIELDS = [
  'name',
  'catgyType',
  'fundType',
  'iraCodeId',
  'stmtId',
  'descri',
] satisfies (keyof PayItm)[];

/** The company's pay items. */
@Injectable({ providedIn: 'root' })
export class PayItmService extends ActionService {
  createComPayItm = (payItm: PayItm) =>
    this.ask(
      'payroll/createCustPayItm.action',
      asOutcome,
      fields('payItm', payItm, PAY_ITEM_FIELDS),
    );

  updateComPayItm = (payItm: PayItm) =>
    this.ask(
      'payroll/updateCustPayItm.action',
      asOutcome,
      fields('payItm', payItm, ['payItmId', ...PAY_ITEM_FIELDS]),
    );

  disableComPayItmList = (payItmIdList: Ids) =>
    this.ask('payroll/disableCustPayItmList.action', asMessage, { payItmIdList });
  enableComPayItmList = (payItmIdList: Ids) =>
    this.ask('payroll/enableCustPayItmList.action', asMessage, { payItmIdList });
  deleteComPayItmList = (payItmIdList: Ids) =>
    this.ask('payroll/deleteCustPayItmListByStat.action', asMessage, { payItmIdList });
  getComPayItmById = (payItmId: Id) =>
    this.ask('payroll/getCustPayItmById.action', asRecord(PayItm), { payItmId });
  /**
   * Picks `stat` alone from the query; other filters set by the caller aren't sent.
   */
  getComPayItmList = (query: Partial<PayItm>) =>
    this.ask('payroll/getCustPayItmList.action', asList(PayItm), fields('payItm', query, ['stat']));
}
