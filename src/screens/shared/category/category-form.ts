import { Directive, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { CatgyData } from '@app/erp/entity/catgy-data';
import { CatgyDataService } from '@app/erp/service/catgy-data-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';

/** The form of a department or a project category. Its template is `category-form.html`. */
@Directive()
export abstract class CategoryForm extends FormPage<CatgyData> {
  protected readonly service = inject(CatgyDataService);

  protected abstract readonly title: string;
  protected abstract readonly type: number;

  catgyId?: number;
  readonly parents = preload(() => this.readParents());

  protected read(): Reply<CatgyData> {
    const { catgyId } = this;
    return catgyId
      ? this.service.getCatgyDataByAttr(Object.assign(new CatgyData(), { catgyId }))
      : this.begin(new CatgyData());
  }

  private readParents(): Reply<CatgyData[]> {
    const query = Object.assign(new CatgyData(), {
      type: this.type,
      stat: StatusParam.COMMON_ACTIVE,
      owner: this.shareDataService.userSession.owner,
    });
    return mapReply(this.service.getCatgyDataList(query), (categories) =>
      categories.filter(({ catgyId }) => catgyId !== this.catgyId),
    );
  }
}
