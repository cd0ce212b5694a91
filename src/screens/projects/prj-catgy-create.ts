/*
 * Creates or edits a project category, with the form and template shared by the categories.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { CatgyData } from '@app/erp/entity/catgy-data';
import { CategoryForm } from '@screens/shared/category/category-form';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'prj-catgy-create',
  templateUrl: '../shared/category/category-form.html',
  imports: [kit, formKit],
})
export class PrjCatgyCreate extends CategoryForm {
  protected readonly title = 'Project Category';
  protected readonly type = TypeParam.CATGYDATA_T_PRJ;

  protected write(record: CatgyData) {
    // The type is set after the spread, so it wins over one in the record. The form's own record
    // isn't changed.
    const catgy = { ...record, type: this.type };
    // A record without an id is new and gets created.
    return catgy.catgyId
      ? this.service.updateCatgyData(catgy)
      : this.service.createCatgyData(catgy);
  }
}
