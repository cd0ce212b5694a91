import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getDayFromDB } from '@app/core/util/data-converter';
import { RmkService } from '@app/erp/service/rmk-service';
import { Certificate } from '@app/fms/entity/certificate';
import { CertificateService } from '@app/fms/service/certificate-service';
import { Loader } from '@screens/base/loading/loader';
import { DetailPage } from '@screens/base/page/detail-page';
import { DetailLine } from '@screens/shared/page/detail-line';
import { DetailNote } from '@screens/shared/page/detail-note';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { JournalLines } from './journal-lines';

@Component({
  selector: 'journal-detail',
  templateUrl: './journal-detail.html',
  imports: [DetailLine, DetailNote, DocumentAlbum, JournalLines, kit],
})
export class JournalDetail extends DetailPage<Certificate> {
  private readonly certificateService = inject(CertificateService);
  private readonly rmkService = inject(RmkService);
  protected readonly Type = TypeParam;
  protected readonly RS_YES = SystemParam.RS_YES;
  protected readonly getDayFromDB = getDayFromDB;

  certificateId?: number;
  /** Plain text, whereas `document-memo` would read it as markup. */
  protected readonly transRmk = new Loader(() =>
    this.rmkService.getRmkByAttr({
      owner: this.certificateId,
      type: TypeParam.RMK_T_CERT,
      rmk1: '',
    }),
  );

  override ionViewWillEnter(): void {
    if (this.certificateId) super.ionViewWillEnter();
    else void this.close();
  }

  protected read(): Reply<Certificate> {
    return this.certificateService.getCertificateById(this.certificateId);
  }

  protected override onLoaded(): Promise<void> {
    return this.transRmk.load();
  }
}
