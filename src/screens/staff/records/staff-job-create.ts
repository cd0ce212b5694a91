/*
 * Edits a staff member's attributes, bank account and project relation as one record, put together
 * from three reads. Once the record is there, the branches of its bank are loaded, and they are
 * loaded again whenever another bank is chosen. Saving the form sends the attributes and the bank
 * account together, while the project relation has its own save.
 */
import { Component, inject } from '@angular/core';
import { answer, dataOf, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getDayFromDB } from '@app/core/util/data-converter';
import { SalaryType, StaffAttr } from '@app/crm/entity/staff-attr';
import { StaffRel } from '@app/crm/entity/staff-rel';
import { StaffService } from '@app/crm/service/staff-service';
import { UserService } from '@app/crm/service/user-service';
import { LookupService } from '@app/erp/service/lookup-service';
import { BankAccount } from '@app/fms/entity/bank-account';
import { BankBranch } from '@app/fms/entity/bank-branch';
import { BankAccountService } from '@app/fms/service/bank-account-service';
import { BankService } from '@app/fms/service/bank-service';
import { Loader, preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { UserChanges } from '@screens/base/page/user-changes';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

const { RS_YES, RS_NO } = SystemParam;

interface Job {
  currStaffAttr: StaffAttr;
  currBankAccount: BankAccount;
  currPrjStaffRel: StaffRel;
}

/** A staff member's job, salary and bank account. The project is saved as soon as it is chosen. */
@Component({
  selector: 'staff-job-create',
  templateUrl: './staff-job-create.html',
  imports: [kit, formKit],
})
export class StaffJobCreate extends FormPage<Job> {
  private readonly bankAccountService = inject(BankAccountService);
  private readonly bankService = inject(BankService);
  private readonly lookupService = inject(LookupService);
  private readonly staffService = inject(StaffService);
  private readonly userService = inject(UserService);
  protected override readonly changes = new UserChanges([
    'bankId',
    'bankBranchId',
    'bankAccount',
    'text2',
  ]);

  userId!: Needed<number>;
  protected readonly transForChina = this.shareDataService.checkTransForChina();
  protected readonly curr = this.shareDataService.transProfile.curr;
  protected readonly departmentList = preload(() =>
    this.lookupService.get('S_K_HR_DEPARTMENT_LIST'),
  );
  protected readonly prjList = preload(() => this.lookupService.get('S_K_DATA_PROJECT_LIST'));
  protected readonly bankList = preload(() => this.lookupService.get('S_K_TRANS_BANK_LIST'));
  /**
   * Not preloaded like the other lists, since the branches depend on the bank in the record, which
   * is unknown until the read has finished.
   */
  protected readonly bankBranchList = new Loader(() => this.readBranches());
  protected readonly salaryTypes: { code: number; text: string }[] = [
    { code: SalaryType.MONTH, text: 'Month' },
    { code: SalaryType.SEMI_MONTH, text: 'Semi-Month' },
    { code: SalaryType.DAYS, text: 'Days' },
    { code: SalaryType.HOURS, text: 'Hours' },
  ];

  /**
   * False while no record is loaded. Comparing with RS_YES is enough, because forForm has already
   * turned an unset fund into RS_NO.
   */
  protected get isFund(): boolean {
    return this.record?.currStaffAttr.fund === RS_YES;
  }

  /**
   * The callback sends rel and not relId, so the new relId must be on rel by the time it runs. A
   * good result is copied with a message added, and a failed one is passed on as it came, so that
   * its own details are kept.
   */
  changeStaffProject(rel: StaffRel, relId?: number): Promise<boolean> {
    return this.saveAtOnce(rel, { relId }, async () => {
      const result = await this.staffService.savePrjStaffRel(rel);
      return result.ok ? { ...result, message: 'Save successfully' } : result;
    });
  }

  /**
   * A branch belongs to one bank, so a new bank resets the branch to 0 and empties the old list.
   * The assignment has to come before the load, because readBranches takes the bank id from the
   * record. For the same reason the account passed in must be the record's own currBankAccount.
   */
  changeStaffBankAccount(account: BankAccount, bankId?: number): Promise<void> {
    Object.assign(account, { bankId, bankBranchId: 0 });
    this.bankBranchList.clear();
    return this.bankBranchList.load();
  }

  /** The server may have nothing stored yet, so the keys are added to what it sends. */
  protected async read(): Reply<Job> {
    const { userId } = this;
    const account = { owner: userId, type: TypeParam.ACCOUNT_T_STAFF };
    const rel = { staffId: userId, type: TypeParam.STAFFREL_T_PRJ };
    // The reads don't depend on each other, so they run side by side. If one of these promises
    // rejects, the whole read rejects.
    const [storedAttr, storedAccount, storedRel] = await Promise.all([
      dataOf(this.userService.getStaffAttrById(userId)),
      dataOf(
        this.bankAccountService.getBankAccountByAttr(Object.assign(new BankAccount(), account)),
      ),
      dataOf(this.staffService.getStaffRelByAttr(rel)),
    ]);
    // The keys come after the stored values, so the page's user id and the fixed types win. With
    // nothing stored, userId 7 still gives attributes with userId 7, an account with owner 7 and a
    // relation with staffId 7.
    return answer({
      currStaffAttr: forForm({ ...storedAttr, userId }),
      currBankAccount: Object.assign(new BankAccount(), storedAccount, account),
      currPrjStaffRel: { ...storedRel, ...rel },
    });
  }

  /**
   * Relies on the record being set by now; with no record, readBranches would answer with an empty
   * list.
   */
  protected override onLoaded(): Promise<void> {
    return this.bankBranchList.load();
  }

  protected write({ currStaffAttr, currBankAccount }: Job): Reply {
    return this.userService.saveStaffAttr(currStaffAttr, currBankAccount);
  }

  private readBranches(): Reply<BankBranch[]> {
    const bankId = this.record?.currBankAccount.bankId;
    // No bank, whether undefined or 0, means an empty list without a request.
    if (!bankId) return answer([]);
    return this.bankService.getBankBranchList({ bankId, stat: StatusParam.COMMON_ACTIVE });
  }
}

/** The dates lose their time, and a switch that was never set is off. */
function forForm(job: StaffAttr): StaffAttr {
  // An undefined code also becomes RS_NO, so the three switches start out with one of the two
  // codes.
  const yesOrNo = (code?: number) => (code === RS_YES ? RS_YES : RS_NO);
  return {
    ...job,
    joinDate: getDayFromDB(job.joinDate),
    fundDate: getDayFromDB(job.fundDate),
    schedule: yesOrNo(job.schedule),
    attendance: yesOrNo(job.attendance),
    fund: yesOrNo(job.fund),
  };
}
