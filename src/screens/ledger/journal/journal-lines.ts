/*
 * Shows the lines stored under the certificate given as input and lets the user add, edit and
 * delete them. The certificate's id is the owner in the requests that read and create lines.
 * Editing happens on a page of its own, which gets the certificate and the line's id and loads the
 * line itself.
 */
import { Component, inject, Input } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { typeLabel } from '@app/erp/entity/type-labels';
import { Certificate, journalTotals } from '@app/fms/entity/certificate';
import { StmtLog } from '@app/fms/entity/stmt-log';
import { CertificateService } from '@app/fms/service/certificate-service';
import { ListSection } from '@screens/base/list/list-section';
import { SectionCard } from '@screens/shared/list/section-card';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';

/** The lines of a journal, and the totals of its two sides. */
@Component({
  selector: 'journal-lines',
  templateUrl: './journal-lines.html',
  imports: [DetailLine, SectionCard, kit],
})
export class JournalLines extends ListSection<StmtLog> {
  private readonly certificateService = inject(CertificateService);
  @Input({ required: true }) certificate!: Certificate;

  readonly heading = 'Journal Entity';
  readonly addText = 'Add';
  readonly options = [this.deleteOption];
  /**
   * Templates see only class members, so the imported function is exposed as one.
   */
  protected readonly journalTotals = journalTotals;

  /**
   * Worked out on each access, so it follows a changed input; it can't be read before Angular has
   * set the certificate.
   */
  get owner(): Id {
    return this.certificate.certificateId;
  }

  protected read(owner: number): Reply<StmtLog[]> {
    return this.certificateService.getCertificateJournalEntryList({ owner });
  }

  protected sideOf({ kind }: StmtLog): string {
    return typeLabel('statementSide', kind);
  }

  /** The server stores a new line, still empty, before its editor opens. */
  protected async openEditor(row?: StmtLog): Promise<void> {
    const { certificate, owner } = this;
    const line =
      row ?? (await this.run(this.certificateService.createCertificateJournalEntry({ owner })));
    if (!line) return;
    // isNew is true only for a line created just above, which lets Cancel in the editor remove it
    // again while a line that was there before is kept.
    await this.navigation.push('JournalEntityEdit', {
      certificate,
      stmtLogId: line.stmtLogId,
      isNew: !row,
    });
  }

  protected delete(row: StmtLog): Reply {
    return this.certificateService.deleteCertificateJournalEntry(row);
  }
}
