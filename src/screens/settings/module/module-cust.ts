/*
 * Lists the modules with a switch each, and opens or closes a module on the server when its switch
 * is moved. The row's `selected` is the last state the server has confirmed, while the toggle's
 * `checked` is what the user wants; `changeCurrModule` brings the two together again after each
 * request. An accepted change also renews the cached data and the rights.
 */
import { Component, inject } from '@angular/core';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { Module } from '@app/cms/entity/module';
import { ModuleService } from '@app/cms/service/module-service';
import { dataOf, mapReply, Reply } from '@app/core/entity/result';
import { AppDataService } from '@app/erp/service/app-data-service';
import { CacheService } from '@app/erp/service/cache-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { kit } from '@screens/shared/page/kit';

/** Opens and closes the modules of the company's site. */
@Component({
  selector: 'module-cust',
  imports: [kit, IonToggle],
  template: `
    <screen-page heading="Module Setup">
      <record-list [loader]="loader">
        <ion-item *row="loader; let module">
          <ion-toggle
            #toggle
            [checked]="module.selected"
            (ionChange)="changeCurrModule(module, toggle)"
          >
            {{ module.name }}
          </ion-toggle>
        </ion-item>
      </record-list>
    </screen-page>
  `,
})
export class ModuleCust extends WholeListPage<Module> {
  private readonly appDataService = inject(AppDataService);
  private readonly cacheService = inject(CacheService);
  private readonly moduleService = inject(ModuleService);

  /**
   * The toggle has already moved when this is called. If the user switches on a closed module and
   * the server refuses, `checked` is true and `selected` still false, so the toggle goes back to
   * false.
   */
  async changeCurrModule(module: Module, toggle: Pick<IonToggle, 'checked'>): Promise<void> {
    const { checked } = toggle;
    if (await this.run(checked ? this.openModule(module) : this.closeModule(module))) {
      // Set only after the server has accepted, since a later refusal falls back on this value.
      module.selected = checked;
      await this.resetAppModuleData();
    } else toggle.checked = module.selected;
  }

  protected async fetch(): Reply<Module[]> {
    const ordering = ' module.name ASC ';
    const moduleList = await dataOf(this.moduleService.getModuleList({ ordering }));
    return mapReply(this.moduleService.getCurrWebSiteModuleList(), (currModuleList) => {
      // The full list has no mark of what is open, so it is compared by id with the site's own
      // modules. With modules 1, 2 and 3 and only 2 open, `selected` becomes false, true, false.
      const open = new Set(currModuleList.map(({ moduleId }) => moduleId));
      return moduleList.map((module) => ({ ...module, selected: open.has(module.moduleId) }));
    });
  }

  private openModule({ moduleId }: Module): Reply {
    return this.moduleService.openWebSiteModuleList(moduleId);
  }

  private closeModule({ moduleId }: Module): Reply {
    return this.moduleService.closeWebSiteModuleList(moduleId);
  }

  /** The user waits for the new rights, so that the menus are right on the way back. */
  private async resetAppModuleData(): Promise<void> {
    // Both start at once and are waited for together. A failure is reported, but the switch stays
    // as it is, because the server has already made the change.
    const work = [this.cacheService.clearStorageData(), this.appDataService.initAppFuncData()];
    await this.dialogs.wait(Promise.all(work)).catch((error) => this.handlerRequestError(error));
  }
}
