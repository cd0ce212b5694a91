/*
 * Creates a project, or edits the one whose `prjId` the screen was opened with. The form's record
 * comes from `read` and goes back through `write`, while two further lists provide the categories
 * and the possible parents to choose from.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { CatgyData } from '@app/erp/entity/catgy-data';
import { CatgyDataService } from '@app/erp/service/catgy-data-service';
import { Prj } from '@app/pms/entity/prj';
import { PrjService } from '@app/pms/service/prj-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({ selector: 'prj-create', templateUrl: './prj-create.html', imports: [kit, formKit] })
export class PrjCreate extends FormPage<Prj> {
  private readonly prjService = inject(PrjService);
  private readonly catgyDataService = inject(CatgyDataService);

  prjId?: number;
  readonly prjCatgyList = preload(() => this.initPrjCatgyData());
  /** The projects that can become its parent. */
  readonly parPrjList = preload(() => this.initPrjParData());

  protected read(): Reply<Prj> {
    const { prjId } = this;
    // Without an id the form starts from an empty project, and no project is requested.
    return prjId ? this.prjService.getPrjByAttr({ prjId }) : this.begin(new Prj());
  }

  protected write(prj: Prj) {
    // Decided by the record's own id and not by the screen's parameter.
    return prj.prjId ? this.prjService.updatePrj(prj) : this.prjService.createPrj(prj);
  }

  private initPrjCatgyData(): Reply<CatgyData[]> {
    const { owner } = this.shareDataService.userSession;
    // Only active categories of the session's owner are asked for, so a disabled one can't be
    // newly chosen.
    const query = { ...new CatgyData(), owner, stat: StatusParam.COMMON_ACTIVE };
    return this.catgyDataService.getPrjCatgyDataList(query);
  }

  private initPrjParData(): Reply<Prj[]> {
    // Takes out the project itself, but not the projects below it. If Roof stands under Depot,
    // Depot's form still lists Roof, and the server refuses that choice on saving. For a new
    // project `prjId` is undefined, so saved projects all stay.
    return mapReply(this.prjService.getPrjList(new Prj()), (prjs) =>
      prjs.filter(({ prjId }) => prjId !== this.prjId),
    );
  }
}
