/*
 * Gives the forms of quotation and contract lines their shared list of sales taxes to choose from.
 */
import { Directive, inject } from '@angular/core';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { TaxService } from '@app/fms/service/tax-service';
import { MachineLine } from '@app/oas/entity/machine-line';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';

/** One machine line of a quotation or contract. Its template is `machine-line-form.html`. */
@Directive()
export abstract class MachineLineForm<T extends MachineLine> extends FormPage<T> {
  private readonly taxService = inject(TaxService);

  /**
   * Asks for active sales taxes of the owner in the user's session. `taxService` is declared above
   * it because field initializers run in order, and the loader's function needs that service.
   */
  protected readonly currTaxList = preload(() =>
    this.taxService.getCompanyTaxList({
      type: TypeParam.TAX_T_SALES,
      stat: StatusParam.COMMON_ACTIVE,
      owner: this.shareDataService.userSession.owner,
    }),
  );
}
