/*
 * Adapts the shared category form to departments by giving it a title, a category type and a way
 * to save. The template and the rest of the behaviour belong to CategoryForm.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { CatgyData } from '@app/erp/entity/catgy-data';
import { CategoryForm } from '@screens/shared/category/category-form';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'department-create',
  templateUrl: '../../shared/category/category-form.html',
  imports: [kit, formKit],
})
export class DepartmentCreate extends CategoryForm {
  protected readonly title = 'Department';
  protected readonly type = TypeParam.CATGYDATA_T_DEPARTMENT;

  /**
   * A department that has a catgyId is updated; one without is created.
   */
  protected write(department: CatgyData) {
    return department.catgyId
      ? this.service.updateDepartment(department)
      : this.service.createDepartment(department);
  }
}
