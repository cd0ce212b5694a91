import { Component, inject, viewChild } from '@angular/core';
import { dataOf, mapReply, Reply, success } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { Id } from '@app/core/util/fields';
import { Payroll } from '@app/crm/entity/payroll';
import { PayrollPayItm } from '@app/crm/entity/payroll-pay-itm';
import { PayrollService } from '@app/crm/service/payroll-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { TotalList } from '@screens/shared/document/total-list';
import { formKit } from '@screens/shared/form/form-kit';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { MonthlyForm, withMonth } from '../monthly-form';
import { PayrollLines } from './payroll-lines';

const { RS_YES } = SystemParam;

@Component({
  selector: 'payroll-create',
  templateUrl: './payroll-create.html',
  imports: [DetailLine, formKit, kit, PayrollLines, TotalList],
})
export class PayrollCreate extends MonthlyForm<Payroll> {
  private readonly payrollService = inject(PayrollService);
  private readonly lines = viewChild(PayrollLines);

  payrollId: Needed<Id>;
  protected readonly currStaffAttr = new Loader(() =>
    this.userService.getStaffAttrById(this.record?.staffId),
  );

  /** The server then supplies the basic salary. */
  get readMnyBase(): boolean {
    const job = this.currStaffAttr.value;
    return job?.attendance === RS_YES && job.schedule === RS_YES;
  }

  override ionViewWillEnter(): void {
    if (this.payrollId) super.ionViewWillEnter();
    else void this.close();
  }

  protected read(): Reply<Payroll> {
    return mapReply(this.payrollService.getPayrollById(this.payrollId), withMonth);
  }

  protected override async onLoaded({ staffId }: Payroll): Promise<void> {
    if (staffId) await this.currStaffAttr.load();
  }

  protected write(shown: Payroll): Reply {
    const { payrollId, staffId, type, mnyBase, bizDate, rmk } = shown;
    const payroll = { payrollId, staffId, type, baseSalary: mnyBase, mnyBase, bizDate, rmk };
    return this.payrollService.saveDefaultPayroll(payroll);
  }

  protected async workOut(payroll: Payroll): Reply<Payroll> {
    const saved = await this.write(payroll);
    return saved.ok ? this.read() : saved;
  }

  /**
   * Each save works the pay out anew, from all that is approved by then. The form closes only if the user
   * has seen that pay. Lines that they have just entered may still be on their way to the screen.
   */
  protected override async sendRecord<R>(post: (payroll: Payroll) => Reply<R>): Reply<R> {
    const { mnyBase, mnyClaim } = this.record!;
    await this.work.finish();
    const shown = payOf({ mnyBase, mnyClaim }, this.lines()?.loader.value);
    const saved = await super.sendRecord(post);
    if (!saved.ok) return saved;
    const { payrollId } = this;
    const [payroll, lines] = await Promise.all([
      dataOf(this.read()),
      dataOf(this.payrollService.getPayrollPayItmList({ payrollId })),
    ]);
    if (payOf(payroll, lines) === shown) return saved;
    this.markStored();
    this.changes.merge(this.record!, payroll);
    await this.lines()?.load();
    void this.dialogs.alert('The pay has changed. The payroll must be saved again');
    // It is saved, but the form closes only with an answer.
    return success(undefined as R);
  }

  async gotoSelectStaff(payroll: Payroll): Promise<void> {
    const staff = await this.navigation.modal('StaffSelectorForPayroll');
    if (await this.changeStaff(payroll, staff, () => this.updatePayrollStaff(payroll))) {
      await Promise.all([this.calculateCurrPayroll(), this.currStaffAttr.load()]);
    }
  }

  async changePayrollDate(payroll: Payroll): Promise<void> {
    if (this.isComplete(payroll)) await this.calculateCurrPayroll();
  }

  changePayrollBasicSalary(): Promise<void> {
    return this.calculateCurrPayroll();
  }

  /**
   * The lines are read anew too: one that takes back pay of an earlier month depends on the others. A save
   * waits for them, since it compares them.
   */
  async calculateCurrPayroll(): Promise<void> {
    await Promise.all([this.calculate(), this.needs(async () => this.lines()?.load())]);
  }

  /** Takes over the new staff member's salary, or the next save would post the former one's. */
  private async updatePayrollStaff(payroll: Payroll): Reply {
    const updated = await this.payrollService.updateDefaultPayrollStaff(payroll);
    if (!updated.ok) return updated;
    return mapReply(this.read(), ({ mnyBase, mnyClaim, mnyPayroll }) => {
      const amounts = { mnyBase, mnyClaim, mnyPayroll };
      Object.assign(payroll, amounts);
      this.changes.keep(payroll, amounts);
      return true;
    });
  }
}

/** What a payroll pays, to compare. The total isn't in it: it is late after a typed salary. */
function payOf({ mnyBase, mnyClaim }: Partial<Payroll>, lines: PayrollPayItm[] = []): string {
  return JSON.stringify([
    mnyBase,
    mnyClaim,
    lines.map(({ name, mny }) => `${name}: ${mny}`).sort(),
  ]);
}
