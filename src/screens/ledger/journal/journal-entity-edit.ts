/*
 * Loads one stored journal line by its id, lets the user set its side and account, and sends it
 * back through the certificate service. The side is held in the line's kind alone, and kindOf and
 * isCredit translate between that code and a boolean. The certificate comes in as a parameter, and
 * its id names the owner when the line is deleted.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Certificate } from '@app/fms/entity/certificate';
import { StmtLog } from '@app/fms/entity/stmt-log';
import { CertificateService } from '@app/fms/service/certificate-service';
import { TransClassService } from '@app/fms/service/trans-class-service';
import { TransLocationService } from '@app/fms/service/trans-location-service';
import { JournalService } from '@app/rms/service/journal-service';
import { preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DraftPage } from '@screens/base/page/draft-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

const { STMT_AK_CREDIT, STMT_AK_DEBIT } = TypeParam;

/** The form of one line of a journal. */
@Component({
  selector: 'journal-entity-edit',
  templateUrl: './journal-entity-edit.html',
  imports: [formKit, kit],
})
export class JournalEntityEdit extends DraftPage<StmtLog> {
  private readonly certificateService = inject(CertificateService);
  private readonly journalService = inject(JournalService);
  private readonly transLocationService = inject(TransLocationService);
  private readonly transClassService = inject(TransClassService);

  certificate!: Needed<Certificate>;
  stmtLogId: Needed<Id>;

  /**
   * One filter serves both lookups. It has to stand above the two preload fields: initialisers run
   * from top to bottom, and a loader that ran at once would otherwise find it undefined.
   */
  private readonly active = {
    owner: this.shareDataService.userSession.owner,
    stat: StatusParam.COMMON_ACTIVE,
  };
  protected readonly currTransLocationList = preload(() => this.loadingCurrTransLocationData());
  protected readonly currTransClassList = preload(() => this.loadingCurrTransClassData());

  override ionViewWillEnter(): void {
    if (this.stmtLogId) super.ionViewWillEnter();
    else void this.close();
  }

  protected read(): Reply<StmtLog> {
    // The line is copied with its kind settled: anything but the credit code, a missing kind
    // included, becomes debit, so the form starts with exactly one side chosen.
    return mapReply(this.journalService.getJournalEntryById(this.stmtLogId), (line) => ({
      ...line,
      kind: kindOf(this.isCredit(line)),
    }));
  }

  private loadingCurrTransLocationData() {
    return this.transLocationService.getCompanyTransLocationList(this.active);
  }

  private loadingCurrTransClassData() {
    return this.transClassService.getCompanyTransClassList(this.active);
  }

  protected isCredit({ kind }: StmtLog): boolean {
    return kind === STMT_AK_CREDIT;
  }

  /** The two switches are one choice: a line that isn't a credit is a debit. */
  changeCredit(line: StmtLog, isOn: boolean): void {
    line.kind = kindOf(isOn);
  }

  /**
   * Mirror of changeCredit: switching debit on gives kindOf(false), the debit code, and switching
   * it off gives kindOf(true), the credit code.
   */
  protected changeDebit(line: StmtLog, isOn: boolean): void {
    line.kind = kindOf(!isOn);
  }

  async gotoSelectChartOfAccount(line: StmtLog): Promise<void> {
    // The selector is told the side as it is now. Changing the side afterwards leaves an account
    // already chosen in place.
    const dataType = kindOf(this.isCredit(line));
    const account = await this.navigation.modal('ChartOfAccountSelector', { dataType });
    // Closing the selector without a choice keeps the account the line had. Id and name are set
    // together so that they can't drift apart.
    if (account) Object.assign(line, { stmtId: account.stmtId, stmtName: account.name });
  }

  protected submit(line: StmtLog): Reply {
    return this.certificateService.updateCertificateJournalEntry(line);
  }

  /** Only the journal is submitted. */
  protected isSubmitted(): boolean {
    return false;
  }

  protected delete(): Reply {
    const { stmtLogId, certificate } = this;
    return this.certificateService.deleteCertificateJournalEntry({
      stmtLogId,
      owner: certificate.certificateId,
    });
  }
}

function kindOf(isCredit: boolean): number {
  return isCredit ? STMT_AK_CREDIT : STMT_AK_DEBIT;
}
