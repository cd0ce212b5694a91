/*
 * Shows the departments in the generic setup list, grouped by letter, and lets the user enable,
 * disable, delete or open them. The reply of fetch feeds the rows, groupBy sorts them under
 * letters, and a chosen option sends the row's catgyId to the service.
 */
import { Component, inject } from '@angular/core';
import { CatgyData } from '@app/erp/entity/catgy-data';
import { CatgyDataService } from '@app/erp/service/catgy-data-service';
import { statusOptions } from '@screens/base/list/status-options';
import { SetupList } from '@screens/shared/list/setup-list';
import { kit } from '@screens/shared/page/kit';

/** The company's departments. The request names no page, so the one reply holds them all. */
@Component({
  selector: 'department-mgt',
  templateUrl: '../../shared/list/setup-list.html',
  imports: [kit],
})
export class DepartmentMgt extends SetupList<CatgyData> {
  private readonly service = inject(CatgyDataService);

  protected readonly title = 'Department List';
  protected override readonly lookups = ['S_K_HR_DEPARTMENT_LIST'] as const;
  /**
   * Relies on the order by name that fetch asks for, which keeps names with the same letter
   * together.
   */
  protected override readonly groupBy = (row: CatgyData) => this.letterOf(row.name);
  override readonly options = statusOptions<CatgyData>(this, {
    enable: (row) => this.service.enableCatgyDataList(row.catgyId),
    disable: (row) => this.service.disableCatgyDataList(row.catgyId),
    delete: (row) => this.service.deleteCatgyDataList(row.catgyId),
  });

  protected fetch() {
    return this.service.getDepartmentList({ ...new CatgyData(), ordering: 'catgyData.name ASC' });
  }

  /**
   * With no row the catgyId is undefined, and the form starts a new department.
   */
  protected openForm(row?: CatgyData) {
    return this.navigation.push('DepartmentCreate', { catgyId: row?.catgyId });
  }
}
