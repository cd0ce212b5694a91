import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, Ids } from '@app/core/util/fields';
import { asList, asMessage } from '@app/core/util/readers';
import { Module } from '../entity/module';

/** The system's modules, and which of them are open for the company's site. */
@Injectable({ providedIn: 'root' })
export class ModuleService extends ActionService {
  getModuleList = (module: Partial<Module>) =>
    this.ask('module/getModuleList.action', asList(Module), fields('module', module, ['ordering']));

  /** The modules that are open. */
  getCurrWebSiteModuleList = () =>
    this.ask('module/getCurrWebSiteModuleList.action', asList(Module));
  openWebSiteModuleList = (moduleIdList: Ids) =>
    this.ask('module/openWebSiteModuleList.action', asMessage, { moduleIdList });
  closeWebSiteModuleList = (moduleIdList: Ids) =>
    this.ask('module/closeWebSiteModuleList.action', asMessage, { moduleIdList });
}
