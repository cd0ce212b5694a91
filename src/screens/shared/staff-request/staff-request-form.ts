import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StaffRequest } from '@app/crm/entity/staff-request';
import { LookupService } from '@app/erp/service/lookup-service';
import { FormPage } from '@screens/base/page/form-page';
import { ownStaff } from '../form/staff-pick';

/** The form of a leave request or a claim. */
@Directive()
export abstract class StaffRequestForm<T extends StaffRequest> extends FormPage<T> {
  private readonly lookupService = inject(LookupService);
  private readonly funcService = inject(FuncService);

  protected abstract readonly typeLookup: 'S_K_HR_LEAVATYPE_LIST' | 'S_K_HR_CLAIMTYPE_LIST';
  /** Holders of one of these rights may also make requests for others. */
  protected abstract readonly approverRights: number[];
  protected typeList: { code: number; name?: string }[] = [];

  protected abstract readRequest(): Reply<T>;
  protected abstract saveRequest(request: T): Reply<T | true>;
  /** Takes what the form edits of a stored request. */
  protected abstract editable(stored: T): T;

  protected get mayRequestForOthers(): boolean {
    return this.funcService.hasAnyRight(this.approverRights);
  }

  protected get signedInStaff(): Pick<T, 'staffId' | 'staffName'> {
    return ownStaff(this.shareDataService.userSession);
  }

  /** Without the types a save would lose the title, so they load with the request. */
  protected async read(): Reply<T> {
    const [types, request] = await Promise.all([
      dataOf(this.lookupService.get(this.typeLookup)),
      dataOf(this.readRequest()),
    ]);
    this.typeList = types.map(({ val1, text1 }) => ({ code: Number(val1), name: text1 }));
    return success(request);
  }

  protected write(request: T): Reply<T | true> {
    const title = this.typeList.findLast(({ code }) => code === request.type)?.name;
    return this.saveRequest({ ...request, title: title ?? request.title });
  }

  /** Stores the request and leaves the form open, since only a stored request takes pictures. */
  async save(): Promise<void> {
    const request = this.record;
    if (!request) return;
    const saved = await this.run(this.write(request), () => undefined);
    if (!saved) return;
    const { staffName } = request;
    if (saved !== true) Object.assign(request, this.editable(saved), { staffName });
    this.isEdited = false;
    await this.dialogs.showSuccess('Save successfully');
  }
}
