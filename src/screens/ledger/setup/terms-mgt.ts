/*
 * Lists the payment terms of the session's owner and ties each row to its form and its status
 * actions. The shared SetupList and its template provide the list itself; this class supplies the
 * requests, the title and the lookup key.
 */
import { Component, inject } from '@angular/core';
import { Terms } from '@app/fms/entity/terms';
import { TermsService } from '@app/fms/service/terms-service';
import { statusOptions } from '@screens/base/list/status-options';
import { SetupList } from '@screens/shared/list/setup-list';
import { kit } from '@screens/shared/page/kit';

/** The company's payment terms, in every status. */
@Component({
  selector: 'terms-mgt',
  templateUrl: '../../shared/list/setup-list.html',
  imports: [kit],
})
export class TermsMgt extends SetupList<Terms> {
  private readonly service = inject(TermsService);

  protected readonly title = 'Terms List';
  /**
   * The cached lookup that changes made here put out of date.
   */
  protected override readonly lookups = ['S_K_TRANS_TERMS_LIST'] as const;
  override readonly options = [
    this.editOption,
    ...statusOptions<Terms>(this, {
      enable: (row) => this.service.enableTermsList(row.termsId),
      disable: (row) => this.service.disableTermsList(row.termsId),
      delete: (row) => this.service.deleteTermsList(row.termsId),
    }),
  ];

  protected fetch() {
    return this.service.getCompanyTermsList({ owner: this.shareDataService.userSession.owner });
  }

  /**
   * Without a row termsId is undefined, which makes the form begin a new record.
   */
  protected openForm(row?: Terms) {
    return this.navigation.push('TermsCreate', { termsId: row?.termsId });
  }
}
