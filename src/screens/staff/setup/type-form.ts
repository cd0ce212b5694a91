import { Directive, inject } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { HRConfigService } from '@app/crm/service/hr-config-service';
import { SystemInfo } from '@app/erp/entity/system-info';
import { FormPage } from '@screens/base/page/form-page';

interface CompanyType extends SystemInfo {
  /** The standard kinds, of which one gives it its key. */
  kinds: SystemInfo[];
}

/** The form of a leave type or a claim type, each of which is based on a standard kind. */
@Directive()
export abstract class TypeForm extends FormPage<CompanyType> {
  protected readonly service = inject(HRConfigService);

  systemInfoId?: number;

  protected abstract fetchKinds(): Reply<SystemInfo[]>;
  protected abstract create(type: SystemInfo): Reply;
  protected abstract update(type: SystemInfo): Reply;

  protected async read(): Reply<CompanyType> {
    const { systemInfoId } = this;
    const [kinds, type] = await Promise.all([
      dataOf(this.fetchKinds()),
      systemInfoId && dataOf(this.service.getSystemInfoById(systemInfoId)),
    ]);
    return type ? success({ ...type, kinds }) : this.begin({ ...new SystemInfo(), kinds });
  }

  protected write({ kinds, ...type }: CompanyType): Reply {
    const key = kinds.find(({ val1 }) => val1 === type.val1)?.key ?? '';
    return type.systemInfoId ? this.update({ ...type, key }) : this.create({ ...type, key });
  }
}
