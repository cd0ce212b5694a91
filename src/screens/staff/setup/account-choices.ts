import { inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { ChartOfAccountService } from '@app/fms/service/chart-of-account-service';
import { Loader, preload } from '@screens/base/loading/loader';

/** The accounts that a form offers, or undefined if the company doesn't choose accounts. */
export function accountChoices<T>(
  fetch: (service: ChartOfAccountService) => Reply<T[]>,
): Loader<T[]> | undefined {
  const service = inject(ChartOfAccountService);
  return inject(FuncService).checkCurrWebSiteFuncByVal(FuncParam.FINANCE_PAY_BY_CHART_OF_ACCOUNT)
    ? preload(() => fetch(service))
    : undefined;
}
