import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { asList } from '@app/core/util/readers';
import { SystemInfo } from '../entity/system-info';

/** A company's leave types and claim types: `val1` is a type's code, `text1` its name. */
@Injectable({ providedIn: 'root' })
export class HRDataService {
  private readonly _requestService = inject(RequestService);

  getCompanyLeveTypeList(company: number): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyLeveTypeList.action',
      params: { 'systemInfo.ext1': company },
      read: asList(SystemInfo),
    });
  }

  getCompanyClaimTypeList(company: number): Reply<SystemInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'system/getCompanyClaimTypeList.action',
      params: { 'systemInfo.ext1': company },
      read: asList(SystemInfo),
    });
  }
}
