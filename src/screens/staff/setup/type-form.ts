import { Directive, inject } from '@angular/core';
import { answer, dataOf, Reply } from '@app/core/entity/result';
import { HRConfigService } from '@app/crm/service/hr-config-service';
import { SystemInfo } from '@app/erp/entity/system-info';
import { FormPage } from '@screens/base/page/form-page';

/** The form of a leave type or a claim type, each of which is based on a standard kind. */
@Directive()
export abstract class TypeForm extends FormPage<SystemInfo> {
  protected readonly service = inject(HRConfigService);

  systemInfoId?: number;
  protected kinds: SystemInfo[] = [];

  protected abstract fetchKinds(): Reply<SystemInfo[]>;
  protected abstract create(type: SystemInfo): Reply;
  protected abstract update(type: SystemInfo): Reply;

  /** Saving takes the key from the kinds, so the form waits for them too. */
  protected async read(): Reply<SystemInfo> {
    const { systemInfoId } = this;
    const [kinds, type] = await Promise.all([
      dataOf(this.fetchKinds()),
      systemInfoId ? this.service.getSystemInfoById(systemInfoId) : answer(new SystemInfo()),
    ]);
    this.kinds = kinds;
    return type;
  }

  protected write(type: SystemInfo): Reply {
    type.key = this.kinds.find(({ val1 }) => val1 === type.val1)?.key ?? '';
    return type.systemInfoId ? this.update(type) : this.create(type);
  }
}
