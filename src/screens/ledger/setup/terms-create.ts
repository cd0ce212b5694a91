/*
 * Creates or edits one set of payment terms. The termsId parameter decides whether a record is
 * fetched or begun empty, and on saving the record's own termsId decides between update and
 * create.
 */
import { Component, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Terms } from '@app/fms/entity/terms';
import { TermsService } from '@app/fms/service/terms-service';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'terms-create',
  templateUrl: './terms-create.html',
  imports: [kit, formKit],
})
export class TermsCreate extends FormPage<Terms> {
  private readonly service = inject(TermsService);

  termsId?: number;

  protected read(): Reply<Terms> {
    return this.termsId ? this.service.getTermsById(this.termsId) : this.begin(new Terms());
  }

  protected write(record: Terms) {
    const { owner } = this.shareDataService.userSession;
    // Type and owner come after the spread, so they win over whatever the record holds.
    const terms = { ...record, type: TypeParam.TERMS_T_FIX_DAYS, owner };
    return terms.termsId ? this.service.updateTerms(terms) : this.service.createTerms(terms);
  }
}
