/*
 * Lists the projects by name, ten to a page, with a search and with options to edit, enable,
 * disable or delete a row. Searching changes the query that the page keeps, so further pages stay
 * within the search. The status options call the private methods at the end, which pass an id to
 * the service and return its reply.
 */
import { Component, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { Reply } from '@app/core/entity/result';
import { LookupService } from '@app/erp/service/lookup-service';
import { Prj } from '@app/pms/entity/prj';
import { PrjService } from '@app/pms/service/prj-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { statusOptions } from '@screens/base/list/status-options';
import { ListSearch } from '@screens/shared/list/list-search';
import { kit } from '@screens/shared/page/kit';

@Component({ selector: 'prj-mgt', templateUrl: './prj-mgt.html', imports: [kit, ListSearch] })
export class PrjMgt extends ListPage<Prj, void, Prj> {
  private readonly service = inject(PrjService);
  private readonly lookupService = inject(LookupService);
  protected readonly icons = { add };

  readonly query = Object.assign(new Prj(), { ordering: 'prj.name ASC', size: 10 });
  /**
   * Edit has no `show` condition, so it is offered in every state, ahead of the options that
   * depend on the status.
   */
  override readonly options: RowOption<Prj>[] = [
    { text: 'Edit', run: (prj) => this.gotoEditPrj(prj) },
    ...statusOptions<Prj>(this, {
      enable: (prj) => this.enablePrj(prj),
      disable: (prj) => this.disablePrj(prj),
      delete: (prj) => this.deletePrj(prj),
    }),
  ];
  protected readonly letter = ({ name }: Prj) => this.letterOf(name);

  ionViewWillLeave(): void {
    // Lookups of projects are cached elsewhere and would miss changes made here. Ionic also calls
    // this when a form is pushed on top, not just when the list is closed.
    this.lookupService.refreshCaches(['S_K_DATA_PROJECT_LIST']);
  }

  override remove(reply: Reply): Promise<void> {
    return this.changeAndLoad(reply);
  }

  searchCurrPrj(name: string): Promise<void> {
    // The name must be in `query` before the load. It stays there until the next search.
    this.query.name = name;
    return this.load();
  }

  protected fetch(query: Prj) {
    return this.service.getPrjList(query);
  }

  protected gotoAddPrj(): void {
    void this.navigation.push('PrjCreate');
  }

  protected gotoEditPrj({ prjId }: Prj): void {
    // The id makes the form read this project. Without it, as in `gotoAddPrj`, the form creates
    // one.
    void this.navigation.push('PrjCreate', { prjId });
  }

  private enablePrj({ prjId }: Prj): Reply {
    return this.service.enablePrjList(prjId);
  }

  private disablePrj({ prjId }: Prj): Reply {
    return this.service.disablePrjList(prjId);
  }

  private deletePrj({ prjId }: Prj): Reply {
    return this.service.deletePrjList(prjId);
  }
}
