import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { SystemInfo } from '@app/erp/entity/system-info';

const LEAVE_FIELDS = [
  'key',
  'text1',
  'val1',
  'val2',
  'val3',
  'descri',
  'ext1',
] satisfies (keyof SystemInfo)[];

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
export class HRConfigService {
  private readonly _requestService = inject(RequestService);

  getSystemInfoById(systemInfoId: Id): Reply<SystemInfo> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getSystemInfoById.action',
      params: { systemInfoId },
      read: asRecord(SystemInfo),
    });
  }

  updateSystemInfo(row: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/updateSystemInfo.action',
      params: fields('systemInfo', row, [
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
      read: asOutcome,
    });
  }

  deleteSystemInfoList(systemInfoIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/deleteSystemInfoList.action',
      params: { systemInfoIdList },
      read: asMessage,
    });
  }

  /** The standard kinds of leave, on which a company bases its leave types. */
  getLeveTypeList(): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getLeveTypeList.action',
      read: asList(SystemInfo),
    });
  }

  createCompanyLeveType(type: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/createCompanyLeveType.action',
      params: fields('systemInfo', type, LEAVE_FIELDS),
      read: asOutcome,
    });
  }

  updateCompanyLeveType(type: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/updateSystemInfo.action',
      params: fields('systemInfo', type, ['systemInfoId', ...LEAVE_FIELDS]),
      read: asOutcome,
    });
  }

  getCompanyLeveTypeList(query: SystemInfo): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyLeveTypeList.action',
      params: fields('systemInfo', query, ['ext1', 'val3']),
      read: asList(SystemInfo),
    });
  }

  /** The standard kinds of claim, on which a company bases its claim types. */
  getClaimTypeList(): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getClaimTypeList.action',
      read: asList(SystemInfo),
    });
  }

  createCompanyClaimType(type: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/createCompanyClaimType.action',
      params: fields('systemInfo', type, CLAIM_FIELDS),
      read: asOutcome,
    });
  }

  updateCompanyClaimType(type: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/updateSystemInfo.action',
      params: fields('systemInfo', type, ['systemInfoId', ...CLAIM_FIELDS]),
      read: asOutcome,
    });
  }

  getCompanyClaimTypeList(query: SystemInfo): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyClaimTypeList.action',
      params: fields('systemInfo', query, ['ext1', 'val3']),
      read: asList(SystemInfo),
    });
  }

  createCompanyWorkSchedule(schedule: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/createCompanyWorkSchedule.action',
      params: fields('systemInfo', schedule, SCHEDULE_FIELDS),
      read: asOutcome,
    });
  }

  updateWorkScheduleSetting(schedule: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/updateSystemInfo.action',
      params: fields('systemInfo', schedule, ['systemInfoId', ...SCHEDULE_FIELDS]),
      read: asOutcome,
    });
  }

  getCompanyWorkScheduleList(query: SystemInfo): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyWorkScheduleList.action',
      params: fields('systemInfo', query, ['ext1']),
      read: asList(SystemInfo),
    });
  }
}
