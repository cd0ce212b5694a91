import { Component, inject, viewChild } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { Id } from '@app/core/util/fields';
import { Payroll } from '@app/crm/entity/payroll';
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

  /** The lines are read anew too: one that takes back pay of an earlier month depends on the others. */
  async calculateCurrPayroll(): Promise<void> {
    await this.calculate();
    if (!this.isClosed) await this.lines()?.load();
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
