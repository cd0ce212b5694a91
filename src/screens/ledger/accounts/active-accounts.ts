import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Stmt } from '@app/fms/entity/stmt';

/** The query for a company's active accounts, in the order of its chart. */
export function activeAccounts(owner: number): Partial<Stmt> {
  return {
    owner,
    type: TypeParam.STMT_CHART_OF_ACCOUNT_CUST,
    stat: StatusParam.COMMON_ACTIVE,
    ordering: 'stmt.ord ASC',
  };
}
