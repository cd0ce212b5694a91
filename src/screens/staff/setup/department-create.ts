import { Component, inject } from '@angular/core';
import { answer, mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { CatgyData } from '@app/erp/entity/catgy-data';
import { CatgyDataService } from '@app/erp/service/catgy-data-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'department-create',
  templateUrl: './department-create.html',
  imports: [kit, formKit],
})
export class DepartmentCreate extends FormPage<CatgyData> {
  private readonly service = inject(CatgyDataService);

  catgyId?: number;
  /** The departments that can become its parent. */
  readonly departmentList = preload(() => this.initDepartmentData());

  protected read(): Reply<CatgyData> {
    const department = Object.assign(new CatgyData(), { catgyId: this.catgyId });
    return department.catgyId ? this.service.getCatgyDataByAttr(department) : answer(department);
  }

  protected write(department: CatgyData) {
    return department.catgyId
      ? this.service.updateDepartment(department)
      : this.service.createDepartment(department);
  }

  private initDepartmentData(): Reply<CatgyData[]> {
    const query = Object.assign(new CatgyData(), {
      type: TypeParam.CATGYDATA_T_DEPARTMENT,
      stat: StatusParam.COMMON_ACTIVE,
      owner: this.shareDataService.userSession.owner,
    });
    return mapReply(this.service.getCatgyDataList(query), (departments) =>
      departments.filter(({ catgyId }) => catgyId !== this.catgyId),
    );
  }
}
