/*
 * Shows the provider a list of companies and carries out enabling, disabling and deleting on them.
 * A load asks for the companies first and then for the site of each, and the list is handed over
 * only when the site requests have all settled, so that a row arrives with its `webSiteInfo`. The
 * actions pass only the company's `entId` to the service.
 */
import { Component, inject } from '@angular/core';
import { AppService } from '@app/cms/service/app-service';
import { WebSiteService } from '@app/cms/service/web-site-service';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Ent } from '@app/crm/entity/ent';
import { ListPage } from '@screens/base/list/list-page';
import { statusOptions } from '@screens/base/list/status-options';
import { kit } from '@screens/shared/page/kit';

/** For the provider of the system: the companies that use it. */
@Component({ selector: 'app-mgt', templateUrl: './app-mgt.html', imports: [kit] })
export class AppMgt extends ListPage<Ent, void, Ent> {
  private readonly appService = inject(AppService);
  private readonly webSiteService = inject(WebSiteService);

  /**
   * Sorted by name from the first load on; `fetch` receives such an `Ent` as its filter.
   */
  readonly query = Object.assign(new Ent(), { ordering: 'ent.name ASC' });
  override readonly options = statusOptions<Ent>(this, {
    enable: (app) => this.enableApp(app),
    disable: (app) => this.disableApp(app),
    delete: (app) => this.deleteApp(app),
  });
  protected readonly letter = (app: Ent) => this.letterOf(app.name);

  override remove(reply: Reply): Promise<void> {
    return this.changeAndLoad(reply);
  }

  protected async fetch(query: Ent): Reply<Ent[]> {
    const result = await this.appService.getAppList(query);
    // A refused list has no rows to complete and is returned as it came. `allSettled` rather than
    // `all`, since one failed site request would otherwise reject the whole load.
    if (result.ok)
      await Promise.allSettled(result.data.map((app) => this.retriviedAppWebSiteDetail(app)));
    return result;
  }

  protected gotoAppMonitor(): void {
    void this.navigation.modal('AppDailyAllLog');
  }

  /** A company whose site can't be read is listed without it. */
  private async retriviedAppWebSiteDetail(app: Ent): Promise<void> {
    const query = { owner: app.entId, type: TypeParam.WS_TYPE_ENT };
    const { data: site } = await this.webSiteService.getWebSiteByAttr(query);
    // Written into the row itself, so `fetch` can return the same `result`. A reply without a site
    // gives an empty string.
    app.webSiteInfo = site?.kindName ?? '';
  }

  private enableApp({ entId }: Ent): Reply {
    return this.appService.enableAppList(entId);
  }

  private disableApp({ entId }: Ent): Reply {
    return this.appService.disableAppList(entId);
  }

  private deleteApp({ entId }: Ent): Reply {
    return this.appService.deleteAppList(entId);
  }
}
