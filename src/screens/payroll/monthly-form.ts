import { Directive, inject } from '@angular/core';
import { RefusalError, Reply } from '@app/core/entity/result';
import { getCurrYear, getMonthFromDB } from '@app/core/util/data-converter';
import { Fund } from '@app/crm/entity/fund';
import { Payroll } from '@app/crm/entity/payroll';
import { UserInfo } from '@app/crm/entity/user-info';
import { UserService } from '@app/crm/service/user-service';
import { FormPage } from '@screens/base/page/form-page';

/** Said when a colleague has given the payroll or fund to another staff member. */
const OTHER_STAFF = 'This has been changed in the meantime';

/**
 * The form of a payroll or a fund. The server works out the amounts, so each change that bears on
 * them stores the whole form.
 */
@Directive()
export abstract class MonthlyForm<T extends Payroll | Fund> extends FormPage<T> {
  protected readonly userService = inject(UserService);
  protected readonly minYear = getCurrYear() - 1;
  protected readonly firstMonth = `${this.minYear}-01`;
  private saves = 0;

  /** Stores the record, and answers what the server has worked out. */
  protected abstract workOut(record: T): Reply<Partial<T>>;

  /** Whether staff member and month are known. A year that is being typed passes through others. */
  protected isComplete({ staffId, bizDate = '' }: T): boolean {
    return !!staffId && bizDate >= this.firstMonth;
  }

  /** False if the staff member stays the same, also because the server refuses the other one. */
  protected async changeStaff(record: T, staff: UserInfo | undefined, send: () => Reply) {
    if (!staff || staff.userId === record.staffId) return false;
    const changes = { staffId: staff.userId, staffName: staff.fullName };
    return this.saveAtOnce<Payroll | Fund>(record, changes, async () => {
      // A calculation that is under way would store the former one again.
      await this.finishWork();
      return send();
    });
  }

  /** What was typed is for the staff member on the screen, so the user looks first at another one. */
  protected override async readAgain(): Promise<void> {
    const shown = this.record?.staffId;
    await super.readAgain();
    if (this.record?.staffId !== shown) throw new RefusalError(OTHER_STAFF);
  }

  override saveAndClose(): Promise<void> {
    this.saves++;
    return super.saveAndClose();
  }

  /**
   * Stores what the user has entered so far, and shows the amounts that follow from it. What they type
   * meanwhile stays as it is, and is stored by the next calculation.
   */
  protected async calculate(): Promise<void> {
    const record = this.record!;
    const { staffId } = record;
    const entered = this.changes.of(record);
    const { saves } = this;
    this.isEdited = true;
    await this.needs(async () => {
      // "Save" works the amounts out by itself.
      if (!(await this.isStaying()) || saves !== this.saves) return;
      const stored = await this.ask(this.read(), (text) => this.alertError(text));
      if (!stored || this.isClosed) return;
      if (stored.staffId !== staffId) {
        this.changes.merge(record, stored);
        return this.alertError(OTHER_STAFF);
      }
      const sent = { ...stored, ...entered };
      const amounts = await this.sendChange(this.workOut(sent));
      if (!amounts) return;
      this.changes.keep(record, entered);
      this.changes.merge(record, { ...sent, ...amounts });
      this.isEdited = Object.keys(this.changes.of(record)).length > 0;
    });
  }
}

/** The record as its screens hold it: with the month in place of the month's first day. */
export function withMonth<T extends Payroll | Fund>(record: T): T {
  return { ...record, bizDate: getMonthFromDB(record.bizDate) };
}
