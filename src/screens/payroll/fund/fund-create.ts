/*
 * Edits a fund whose amounts the server works out. Reading turns the stored day into a month, and
 * writing turns it back. A calculation stores the form too, but hands on only the amounts.
 */
import { Component, inject } from '@angular/core';
import { cents } from '@app/core/entity/money';
import { mapReply, Reply } from '@app/core/entity/result';
import { getFirstDayOfMonth } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { EMPLOYMENT_STATUSES, Fund } from '@app/crm/entity/fund';
import { FundService } from '@app/crm/service/fund-service';
import { Needed } from '@screens/base/navigation/params';
import { TotalList } from '@screens/shared/document/total-list';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { MonthlyForm, withMonth } from '../monthly-form';
import { StaffOrigin } from './staff-origin';

@Component({
  selector: 'fund-create',
  templateUrl: './fund-create.html',
  imports: [formKit, kit, StaffOrigin, TotalList],
})
export class FundCreate extends MonthlyForm<Fund> {
  private readonly fundService = inject(FundService);

  fundId: Needed<Id>;
  /**
   * The latest month is December of the current year, as minYear is the year before: in 2025,
   * minYear is 2024 and this is 2025-12.
   */
  protected readonly lastMonth = `${this.minYear + 1}-12`;
  protected readonly employmentStatuses = EMPLOYMENT_STATUSES;

  protected read(): Reply<Fund> {
    return mapReply(this.fundService.getFundById(this.fundId), (fund) => ({
      ...withMonth(fund),
      ...sharesOf(fund),
    }));
  }

  protected write(fund: Fund): Reply<Fund> {
    // Sends a copy, so that the form's own record keeps its month.
    return this.fundService.saveDefaultFund({ ...fund, bizDate: getFirstDayOfMonth(fund.bizDate) });
  }

  protected workOut(fund: Fund): Reply<Partial<Fund>> {
    return mapReply(this.write(fund), sharesOf);
  }

  async gotoSelectStaff(fund: Fund): Promise<void> {
    const staff = await this.navigation.modal('StaffSelector');
    // The request is passed as a function, so that changeStaff can let a running calculation
    // finish before it is sent.
    if (await this.changeStaff(fund, staff, () => this.fundService.updateDefaultFundStaff(fund))) {
      await this.calculateCurrFund();
    }
  }

  calculateCurrFund(): Promise<void> {
    return this.calculate();
  }
}

/**
 * The employer's share is what the employee's leaves of the total: 370 less 200 gives 170. Absent
 * amounts count as 0.
 */
function sharesOf({ mnyEmployee = 0, mnyTot = 0 }: Fund): Partial<Fund> {
  return { mnyEmployee, mnyEmployer: cents(mnyTot - mnyEmployee), mnyTot };
}
