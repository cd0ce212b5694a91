import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { Module } from '../entity/module';

/** The system's modules, and which of them are open for the company's site. */
@Injectable({ providedIn: 'root' })
export class ModuleService {
  private readonly _requestService = inject(RequestService);

  getModuleList(module: Partial<Module>): Reply<Module[]> {
    return this._requestService.requestByPostWithToken({
      url: 'module/getModuleList.action',
      params: fields('module', module, ['ordering']),
      read: asList(Module),
    });
  }

  /** The modules that are open. */
  getCurrWebSiteModuleList(): Reply<Module[]> {
    return this._requestService.requestByPostWithToken({
      url: 'module/getCurrWebSiteModuleList.action',
      read: asList(Module),
    });
  }

  openWebSiteModuleList(moduleIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'module/openWebSiteModuleList.action',
      params: { moduleIdList },
      read: asMessage,
    });
  }

  closeWebSiteModuleList(moduleIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'module/closeWebSiteModuleList.action',
      params: { moduleIdList },
      read: asMessage,
    });
  }
}
