import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { dataOf, FIRST_TRY_STORED, Reply, success } from '@app/core/entity/result';
import { StaffRequest } from '@app/crm/entity/staff-request';
import { LookupService } from '@app/erp/service/lookup-service';
import { FormPage } from '@screens/base/page/form-page';
import { ownStaff } from '../form/staff-pick';

/** A request with the types to choose from, since it is stored with the name of its type. */
type WithTypes<T> = T & { types: { code: number; name?: string }[] };

/** The form of a leave request or a claim. */
@Directive()
export abstract class StaffRequestForm<T extends StaffRequest> extends FormPage<WithTypes<T>> {
  private readonly lookupService = inject(LookupService);
  private readonly funcService = inject(FuncService);

  protected abstract readonly typeLookup: 'S_K_HR_LEAVATYPE_LIST' | 'S_K_HR_CLAIMTYPE_LIST';
  /** Holders of one of these rights may also make requests for others. */
  protected abstract readonly approverRights: number[];

  /** The stored request, or undefined for a new one. */
  protected abstract readRequest(): Promise<T | undefined>;
  protected abstract newRequest(): T;
  protected abstract saveRequest(request: T): Reply<T | true>;
  /** The id that a request has since it was stored. */
  protected abstract idOf(stored: T): Partial<T>;

  protected get mayRequestForOthers(): boolean {
    return this.funcService.hasAnyRight(this.approverRights);
  }

  protected get signedInStaff(): Pick<T, 'staffId' | 'staffName'> {
    return ownStaff(this.shareDataService.userSession);
  }

  protected async read(): Reply<WithTypes<T>> {
    const [rows, stored] = await Promise.all([
      dataOf(this.lookupService.get(this.typeLookup)),
      this.readRequest(),
    ]);
    const types = rows.map(({ val1, text1 }) => ({ code: Number(val1), name: text1 }));
    return stored ? success({ ...stored, types }) : this.begin({ ...this.newRequest(), types });
  }

  protected async write(request: WithTypes<T>): Reply<T | true> {
    const title = request.types.findLast(({ code }) => code === request.type)?.name;
    const saved = await this.saveRequest({ ...request, title: title ?? request.title });
    if (!saved.ok || saved.data === true) return saved;
    Object.assign(request, this.idOf(saved.data));
    this.isStored = true;
    // The first try was stored without what has been changed since.
    return saved.message === FIRST_TRY_STORED ? this.write(request) : saved;
  }

  /** Stores the request and leaves the form open, since only a stored request takes pictures. */
  async save(): Promise<void> {
    const post = (request: WithTypes<T>) =>
      this.isStored ? this.write(request) : this.sendOnce(() => this.write(request));
    if (!this.record || !(await this.run(this.sendRecord(post)))) return;
    this.markStored();
    await this.dialogs.showSuccess('Save successfully');
  }
}
