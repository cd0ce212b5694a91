import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { asList } from '@app/core/util/readers';
import { SystemInfo } from '../entity/system-info';

/** A company's leave types and claim types: `val1` is a type's code, `text1` its name. */
@Injectable({ providedIn: 'root' })
export class HRDataService extends ActionService {
  getCompanyLeveTypeList = (company: number) =>
    this.ask('system/getCompanyLeveTypeList.action', asList(SystemInfo), {
      'systemInfo.ext1': company,
    });

  getCompanyClaimTypeList = (company: number) =>
    this.ask('system/getCompanyClaimTypeList.action', asList(SystemInfo), {
      'systemInfo.ext1': company,
    });
}
