/*
 * Loads one certificate by the id passed in as a navigation parameter and gives it to a detail
 * template that can draw on the journal lines, remarks and photo album components. Entering the
 * page checks the id first and only then lets the base class carry on, while read supplies the
 * request for the record.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Certificate } from '@app/fms/entity/certificate';
import { CertificateService } from '@app/fms/service/certificate-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DocumentRemarks } from '@screens/shared/document/document-remarks';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { JournalLines } from './journal-lines';

@Component({
  selector: 'journal-detail',
  templateUrl: './journal-detail.html',
  imports: [DetailLine, DocumentAlbum, DocumentRemarks, JournalLines, kit],
})
export class JournalDetail extends DetailPage<Certificate> {
  private readonly certificateService = inject(CertificateService);
  protected readonly Type = TypeParam;
  protected readonly RS_YES = SystemParam.RS_YES;

  certificateId: Needed<Id>;

  override ionViewWillEnter(): void {
    // With no id there is nothing to load, so the page closes itself and the base class's enter
    // step is skipped.
    if (this.certificateId) super.ionViewWillEnter();
    else void this.close();
  }

  protected read(): Reply<Certificate> {
    return this.certificateService.getCertificateById(this.certificateId);
  }
}
