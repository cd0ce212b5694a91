/*
 * Fills in what is particular to claim types in the form that TypeForm provides: the request for
 * the kinds, the create and update requests, and the scopes to choose from. Nothing here chooses
 * between the two requests. The account choice exists only for a company that pays by chart of
 * account, since stmtList is undefined otherwise.
 */
import { Component } from '@angular/core';
import { mapReply } from '@app/core/entity/result';
import { ClaimScope, ClaimTypeSlot } from '@app/crm/entity/hr-slots';
import { SystemInfo } from '@app/erp/entity/system-info';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { accountChoices } from './account-choices';
import { TypeForm } from './type-form';

@Component({
  selector: 'claim-type-create',
  templateUrl: './claim-type-create.html',
  imports: [kit, formKit],
})
export class ClaimTypeCreate extends TypeForm {
  protected readonly slot = ClaimTypeSlot;
  protected readonly scopes: { code: string; text: string }[] = [
    { code: ClaimScope.HR, text: 'HR' },
    { code: ClaimScope.NON_HR, text: 'Non-HR' },
  ];
  /** The slot keeps the account's id as a text. */
  protected readonly stmtList = accountChoices((service) =>
    mapReply(service.getChartOfAccountForCustClaimList(), (accounts) =>
      accounts.map(({ stmtId, name }) => ({ code: String(stmtId), name })),
    ),
  );

  /**
   * The general kinds of claim, as opposed to the company's own claim types, which the two
   * requests below write.
   */
  protected fetchKinds() {
    return this.service.getClaimTypeList();
  }

  protected create(type: SystemInfo) {
    return this.service.createCompanyClaimType(type);
  }

  protected update(type: SystemInfo) {
    return this.service.updateCompanyClaimType(type);
  }
}
