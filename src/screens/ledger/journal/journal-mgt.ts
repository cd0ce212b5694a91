/*
 * Lists certificates and offers on each row the actions that its status allows. Approving and
 * rejecting pass the row and its new status to the base class's change, while deleting goes
 * through changeAndRefresh. A new journal is first created on the server, and the form then opens
 * on the id that came back, just as it does for editing.
 */
import { Component, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import {
  isAuditApproveable,
  isAuditDeleteable,
  isAuditEditable,
  isAuditRejectable,
} from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Certificate } from '@app/fms/entity/certificate';
import { CertificateService } from '@app/fms/service/certificate-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The company's journals, the highest number first. */
@Component({
  selector: 'journal-mgt',
  templateUrl: './journal-mgt.html',
  imports: [AddButton, FilterButton, kit],
})
export class JournalMgt extends ListPage<Certificate, void, Certificate> {
  private readonly certificateService = inject(CertificateService);

  /**
   * Ordering and page size sit in the same object as the filter, and fetch receives it as its
   * query. The spec narrows the list by setting frDate and toDate here and loading again.
   */
  readonly query = Object.assign(new Certificate(), {
    ordering: ' certificate.seq DESC ',
    size: 10,
  });
  /**
   * The tests look at stat alone, so the offer shifts as the row's status changes: in the spec an
   * approved journal offers just Reject, and a rejected one can then be deleted.
   */
  override readonly options: RowOption<Certificate>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: ({ stat }) => isAuditEditable(stat),
      run: (row) => this.gotoEditCertificate(row),
    },
    {
      text: 'Approve',
      show: ({ stat }) => isAuditApproveable(stat),
      run: (row) => this.approveCertificate(row),
    },
    {
      text: 'Reject',
      color: 'medium',
      show: ({ stat }) => isAuditRejectable(stat),
      run: (row) => this.rejectCertificate(row),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: ({ stat }) => isAuditDeleteable(stat),
      run: (row) => this.deleteCertificate(row),
    },
  ];
  /**
   * Puts the stored date into display form: 2020-03-31 appears as 31-03-2020.
   */
  protected readonly day = ({ crtDate }: Certificate) => getDisplayDayFromDB(crtDate);

  protected fetch(query: Certificate) {
    return this.certificateService.getCertificateList(query);
  }

  async gotoCreateCertificate(): Promise<void> {
    // When no reply data comes back, the empty object keeps the destructuring from throwing;
    // certificateId is then undefined and no form opens.
    const { certificateId } =
      (await this.run(this.certificateService.gotoCreateCertificate())) ?? {};
    // isNew marks the journal as made for this visit, so that Cancel in the form deletes it.
    // Editing an existing journal leaves the flag out.
    if (certificateId) await this.navigation.push('JournalCreate', { certificateId, isNew: true });
  }

  protected gotoCertificateDetail({ certificateId }: Certificate): Promise<void> {
    return this.navigation.push('JournalDetail', { certificateId });
  }

  private gotoEditCertificate({ certificateId }: Certificate): Promise<void> {
    return this.navigation.push('JournalCreate', { certificateId });
  }

  private approveCertificate(row: Certificate): Promise<void> {
    const reply = this.certificateService.approveCertificateList(row.certificateId);
    // The list shows this status as Approved.
    return this.change(row, reply, { stat: StatusParam.COMMON_ACTIVE });
  }

  private rejectCertificate(row: Certificate): Promise<void> {
    const reply = this.certificateService.rejectCertificateList(row.certificateId);
    // The list shows this status as Rejected.
    return this.change(row, reply, { stat: StatusParam.COMMON_UNACTIVE });
  }

  private deleteCertificate({ certificateId }: Certificate): Promise<void> {
    return this.changeAndRefresh(
      this.certificateService.deleteCertificateListByStat(certificateId),
    );
  }
}
