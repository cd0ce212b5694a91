import { Directive, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { getCurrYear, getMonthFromDB } from '@app/core/util/data-converter';
import { Fund } from '@app/crm/entity/fund';
import { Payroll } from '@app/crm/entity/payroll';
import { UserInfo } from '@app/crm/entity/user-info';
import { UserService } from '@app/crm/service/user-service';
import { FormPage } from '@screens/base/page/form-page';

/**
 * The form of a payroll or a fund. The server works out the amounts, so each change that bears on
 * them stores the whole form.
 */
@Directive()
export abstract class MonthlyForm<T extends Payroll | Fund> extends FormPage<T> {
  protected readonly userService = inject(UserService);
  protected readonly minYear = getCurrYear() - 1;
  protected readonly firstMonth = `${this.minYear}-01`;
  private calculations = 0;

  /** Whether staff member and month are known. A year that is being typed passes through others. */
  protected isComplete({ staffId, bizDate = '' }: T): boolean {
    return !!staffId && bizDate >= this.firstMonth;
  }

  /** False if the staff member stays the same, also because the server refuses the other one. */
  protected async changeStaff(record: T, staff: UserInfo | undefined, send: () => Reply) {
    if (!staff || staff.userId === record.staffId) return false;
    const changes = { staffId: staff.userId, staffName: staff.fullName };
    return this.saveAtOnce<Payroll | Fund>(record, changes, send);
  }

  /** Shows the amounts that a save has brought, unless a later one has been sent. */
  protected async showAmounts(record: T, saved: Reply<Partial<T>>): Promise<void> {
    const calculation = ++this.calculations;
    const amounts = await this.ask(saved, (text) => this.alertError(text));
    if (!amounts || calculation !== this.calculations) return;
    Object.assign(record, amounts);
    this.isEdited = false;
  }
}

/** The record as its screens hold it: with the month in place of the month's first day. */
export function withMonth<T extends Payroll | Fund>(record: T): T {
  return { ...record, bizDate: getMonthFromDB(record.bizDate) };
}
