/*
 * Keeps the recurring pay items of staff members on the server. Each method passes `ask` an
 * action, a reader and the parameters: a whole entry as fields under `staffPayItm`, ids as they
 * are. An entry ties a `staffId` to a `payItmId` with an amount, a start and an end. Enabling,
 * disabling and deleting take the ids of such entries, not those of the pay items.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { StaffPayItm } from '../entity/staff-pay-itm';

/**
 * Shared by create and update, which differ in `staffPayItmId` alone, so a name added here reaches
 * both.
 */
const ITEM_FIELDS = [
  'staffId',
  'payItmId',
  'curr',
  'mny',
  'startDate',
  'endDate',
  'rmk',
] satisfies (keyof StaffPayItm)[];

/** What is regularly added to a staff member's salary, or taken off it. */
@Injectable({ providedIn: 'root' })
export class StaffPayItmService extends ActionService {
  createStaffPayItm = (item: StaffPayItm) =>
    this.ask(
      'payroll/createStaffPayItm.action',
      asOutcome,
      fields('staffPayItm', item, ITEM_FIELDS),
    );

  getStaffPayItmById = (staffPayItmId: Id) =>
    this.ask('payroll/getStaffPayItmById.action', asRecord(StaffPayItm), { staffPayItmId });

  updateStaffPayItm = (item: StaffPayItm) =>
    this.ask(
      'payroll/updateStaffPayItm.action',
      asOutcome,
      fields('staffPayItm', item, ['staffPayItmId', ...ITEM_FIELDS]),
    );

  enableStaffPayItmList = (staffPayItmIdList: Ids) =>
    this.ask('payroll/enableStaffPayItmList.action', asMessage, { staffPayItmIdList });
  disableStaffPayItmList = (staffPayItmIdList: Ids) =>
    this.ask('payroll/disableStaffPayItmList.action', asMessage, { staffPayItmIdList });
  deleteStaffPayItmList = (staffPayItmIdList: Ids) =>
    this.ask('payroll/deleteStaffPayItmListByStat.action', asMessage, { staffPayItmIdList });

  /**
   * Lists by staff member alone; a `payItmId` or a date in the query isn't sent.
   */
  getStaffPayItmList = (query: Partial<StaffPayItm>) =>
    this.ask(
      'payroll/getStaffPayItmList.action',
      asList(StaffPayItm),
      fields('staffPayItm', query, ['staffId']),
    );
}
