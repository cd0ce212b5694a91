/*
 * Maintains leave types, claim types and work schedules, all of which are stored as SystemInfo
 * rows. Each kind has its own create and list actions, but their updates share
 * system/updateSystemInfo.action and differ only in the fields they send. What a generic column
 * such as val1 or text1 means therefore depends on the kind of row. A create method sends its
 * kind's list as it is, and the matching update puts systemInfoId in front.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { SystemInfo } from '@app/erp/entity/system-info';

/**
 * Shared by creating and updating a leave type. It omits systemInfoId, since a new row has none,
 * and the satisfies check turns a name unknown to SystemInfo into a compile error.
 */
const LEAVE_FIELDS = [
  'key',
  'text1',
  'val1',
  'val2',
  'val3',
  'descri',
  'ext1',
] satisfies (keyof SystemInfo)[];

/**
 * Differs from the leave list by having text2 and ext3 and lacking val3, so the two cannot be
 * swapped.
 */
const CLAIM_FIELDS = [
  'key',
  'text1',
  'text2',
  'val1',
  'val2',
  'ext3',
  'descri',
  'ext1',
] satisfies (keyof SystemInfo)[];

/**
 * The only list in this service that holds float1. A schedule must be saved through the schedule
 * methods for that value to be sent.
 */
const SCHEDULE_FIELDS = [
  'key',
  'text1',
  'text2',
  'text3',
  'text4',
  'val1',
  'val2',
  'val3',
  'float1',
  'ext3',
  'descri',
  'ext1',
] satisfies (keyof SystemInfo)[];

/** The leave types, claim types and work schedules that a company sets up for its staff. */
@Injectable({ providedIn: 'root' })
export class HRConfigService extends ActionService {
  getSystemInfoById = (systemInfoId: Id) =>
    this.ask('system/getSystemInfoById.action', asRecord(SystemInfo), { systemInfoId });

  /**
   * A general update that covers all kinds of row and alone sends ext2, but does not send float1.
   */
  updateSystemInfo = (row: SystemInfo) =>
    this.ask(
      'system/updateSystemInfo.action',
      asOutcome,
      fields('systemInfo', row, [
        'systemInfoId',
        'key',
        'val1',
        'val2',
        'val3',
        'text1',
        'text2',
        'text3',
        'text4',
        'descri',
        'ext1',
        'ext2',
        'ext3',
      ]),
    );

  deleteSystemInfoList = (systemInfoIdList: Ids) =>
    this.ask('system/deleteSystemInfoList.action', asMessage, { systemInfoIdList });

  /** The standard kinds of leave, on which a company bases its leave types. */
  getLeveTypeList = () => this.ask('system/getLeveTypeList.action', asList(SystemInfo));

  createCompanyLeveType = (type: SystemInfo) =>
    this.ask(
      'system/createCompanyLeveType.action',
      asOutcome,
      fields('systemInfo', type, LEAVE_FIELDS),
    );

  /**
   * Goes to the general update action and not to a leave-specific one; only the field list is
   * particular to leave types.
   */
  updateCompanyLeveType = (type: SystemInfo) =>
    this.ask(
      'system/updateSystemInfo.action',
      asOutcome,
      fields('systemInfo', type, ['systemInfoId', ...LEAVE_FIELDS]),
    );

  /**
   * Filters by ext1 and val3, so both should be set on the query as wanted; its other properties
   * are not sent.
   */
  getCompanyLeveTypeList = (query: SystemInfo) =>
    this.ask(
      'system/getCompanyLeveTypeList.action',
      asList(SystemInfo),
      fields('systemInfo', query, ['ext1', 'val3']),
    );

  /** The standard kinds of claim, on which a company bases its claim types. */
  getClaimTypeList = () => this.ask('system/getClaimTypeList.action', asList(SystemInfo));

  createCompanyClaimType = (type: SystemInfo) =>
    this.ask(
      'system/createCompanyClaimType.action',
      asOutcome,
      fields('systemInfo', type, CLAIM_FIELDS),
    );

  updateCompanyClaimType = (type: SystemInfo) =>
    this.ask(
      'system/updateSystemInfo.action',
      asOutcome,
      fields('systemInfo', type, ['systemInfoId', ...CLAIM_FIELDS]),
    );

  /**
   * val3 serves as a filter here although CLAIM_FIELDS does not hold it, so saving a claim type
   * through the claim methods does not send it.
   */
  getCompanyClaimTypeList = (query: SystemInfo) =>
    this.ask(
      'system/getCompanyClaimTypeList.action',
      asList(SystemInfo),
      fields('systemInfo', query, ['ext1', 'val3']),
    );

  createCompanyWorkSchedule = (schedule: SystemInfo) =>
    this.ask(
      'system/createCompanyWorkSchedule.action',
      asOutcome,
      fields('systemInfo', schedule, SCHEDULE_FIELDS),
    );

  updateWorkScheduleSetting = (schedule: SystemInfo) =>
    this.ask(
      'system/updateSystemInfo.action',
      asOutcome,
      fields('systemInfo', schedule, ['systemInfoId', ...SCHEDULE_FIELDS]),
    );

  /**
   * Unlike the leave and claim lists, this one filters by ext1 alone; a val3 on the query is
   * ignored.
   */
  getCompanyWorkScheduleList = (query: SystemInfo) =>
    this.ask(
      'system/getCompanyWorkScheduleList.action',
      asList(SystemInfo),
      fields('systemInfo', query, ['ext1']),
    );
}
