import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids } from '@app/core/util/fields';
import { SystemInfo } from '@app/erp/entity/system-info';

type Settings = Reply<{ SystemInfo: SystemInfo[] }>;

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

/**
 * A work schedule's name is `text4`, its start and end "09:00" are `text1` and `text2`, its days
 * `text3`: from 1 for Monday to 7 for Sunday, each followed by a comma. `val1` holds the hours of
 * work, `val2` those of the break, `float1` what overtime is multiplied by, `val3` and `ext3` the
 * minutes that one may come late and leave early.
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
export class HRConfigService {
  private readonly _requestService = inject(RequestService);

  getSystemInfoById(systemInfoId: Id): Reply<SystemInfo> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getSystemInfoById.action',
      params: { systemInfoId },
    });
  }

  deleteSystemInfoList(systemInfoIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/deleteSystemInfoList.action',
      params: { systemInfoIdList },
    });
  }

  /** The kinds of leave from which a company makes its types. */
  getLeveTypeList(): Settings {
    return this._requestService.requestByPostWithToken({
      url: 'system/getLeveTypeList.action',
    });
  }

  createCompanyLeveType(type: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/createCompanyLeveType.action',
      params: fields('systemInfo', type, LEAVE_FIELDS),
    });
  }

  updateCompanyLeveType(type: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/updateSystemInfo.action',
      params: fields('systemInfo', type, ['systemInfoId', ...LEAVE_FIELDS]),
    });
  }

  getCompanyLeveTypeList(query: SystemInfo): Settings {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyLeveTypeList.action',
      params: fields('systemInfo', query, ['ext1', 'val3']),
    });
  }

  /** The kinds of claim from which a company makes its types. */
  getClaimTypeList(): Settings {
    return this._requestService.requestByPostWithToken({
      url: 'system/getClaimTypeList.action',
    });
  }

  createCompanyClaimType(type: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/createCompanyClaimType.action',
      params: fields('systemInfo', type, CLAIM_FIELDS),
    });
  }

  updateCompanyClaimType(type: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/updateSystemInfo.action',
      params: fields('systemInfo', type, ['systemInfoId', ...CLAIM_FIELDS]),
    });
  }

  getCompanyClaimTypeList(query: SystemInfo): Settings {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyClaimTypeList.action',
      params: fields('systemInfo', query, ['ext1', 'val3']),
    });
  }

  createCompanyWorkSchedule(schedule: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/createCompanyWorkSchedule.action',
      params: fields('systemInfo', schedule, SCHEDULE_FIELDS),
    });
  }

  updateWorkScheduleSetting(schedule: SystemInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'system/updateSystemInfo.action',
      params: fields('systemInfo', schedule, ['systemInfoId', ...SCHEDULE_FIELDS]),
    });
  }

  getCompanyWorkScheduleList(query: SystemInfo): Settings {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyWorkScheduleList.action',
      params: fields('systemInfo', query, ['ext1']),
    });
  }
}
