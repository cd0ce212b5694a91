/*
 * Edits a journal that already exists as a draft, together with its memo. Both are read into one
 * record, and both go back in one call, whether the draft is merely saved or finally submitted.
 * The lines live in a child component that loads separately, so they can be refreshed without
 * touching the head. Submitting ends the creating state, and after that the draft can't be deleted
 * here.
 */
import { Component, inject, viewChild } from '@angular/core';
import { dataOf, refusal, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { RmkService } from '@app/erp/service/rmk-service';
import { Certificate } from '@app/fms/entity/certificate';
import { CertificateService } from '@app/fms/service/certificate-service';
import { Needed } from '@screens/base/navigation/params';
import { DraftPage, SUBMITTED } from '@screens/base/page/draft-page';
import { CurrencyChoice } from '@screens/shared/document/currency-choice';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { JournalLines } from './journal-lines';

interface Draft {
  journal: Certificate;
  memo: Rmk;
}

/** The form of a journal. Its lines and photos are stored at once, its head by Done or with a currency. */
@Component({
  selector: 'journal-create',
  templateUrl: './journal-create.html',
  imports: [DocumentAlbum, DraftBar, JournalLines, formKit, kit],
})
export class JournalCreate extends DraftPage<Draft> {
  private readonly certificateService = inject(CertificateService);
  private readonly rmkService = inject(RmkService);
  protected readonly Type = TypeParam;
  protected readonly RS_YES = SystemParam.RS_YES;

  certificateId: Needed<Id>;
  readonly lines = viewChild(JournalLines);
  protected readonly currencies = new CurrencyChoice();

  /** On return from the editor of a line the head isn't read again, so what was typed stays. */
  override ionViewWillEnter(): void {
    // Without an id there is nothing to read, so the screen closes before the base page starts
    // loading.
    if (!this.certificateId) return void this.close();
    super.ionViewWillEnter();
    // The lines may have changed in their editor, so they are loaded again on each entry. On the
    // first one the child may not exist yet, hence the optional call.
    void this.lines()?.load();
  }

  protected async read(): Reply<Draft> {
    // The two reads don't depend on each other and run side by side; the draft is built once both
    // have arrived.
    const [journal, memo] = await Promise.all([
      dataOf(this.certificateService.getCertificateById(this.certificateId)),
      dataOf(this.loadingCertificateRmkData()),
    ]);
    // The stored date is converted to a day for the form.
    return success({ journal: { ...journal, crtDate: getDayFromDB(journal.crtDate) }, memo });
  }

  private loadingCertificateRmkData(): Reply<Rmk> {
    // The memo is found through its owner, which here is the journal's id and not a company.
    const query = { owner: this.certificateId, type: TypeParam.RMK_T_CERT, rmk1: '' };
    return this.rmkService.getRmkByAttr(query);
  }

  async changeCertificateCurr(journal: Certificate, curr = ''): Promise<void> {
    // The currency change and the way to store it are handed over together. The callback sends the
    // entire draft through write, so other unsaved input in the head and memo is stored as well.
    await this.saveAtOnce(journal, this.currencies.changesFor(journal, curr), () =>
      this.sendRecord((draft) => this.write(draft)),
    );
  }

  protected override write({ journal, memo }: Draft): Reply {
    return this.certificateService.saveCertificate(journal, memo);
  }

  protected submit({ journal, memo }: Draft): Reply {
    // Takes the same data as write, so the latest input needs no separate save beforehand.
    return this.certificateService.doneCertificate(journal, memo);
  }

  protected isSubmitted({ journal }: Draft): boolean {
    // Any status other than creating counts as submitted.
    return journal.stat !== StatusParam.COMMON_CREATING;
  }

  protected async delete(): Reply {
    // The status is read afresh, because the journal may have been submitted elsewhere since this
    // screen loaded it.
    const { stat } = await dataOf(this.certificateService.getCertificateById(this.certificateId));
    if (stat !== StatusParam.COMMON_CREATING) return refusal(SUBMITTED);
    return this.certificateService.deleteCertificateListByStat(this.certificateId);
  }
}
