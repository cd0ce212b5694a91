import { Area, signedIn } from '@server/channel/action';
import { list } from '@server/channel/standard-actions';
import { EXPENSE, INCOME } from './other-sides';
import { payItms } from './tables';

export const payItemActions: Area = signedIn({
  getExpensePayItmList: list(payItms, { catgyType: EXPENSE.categories }),
  getIncomePayItmList: list(payItms, { catgyType: INCOME.categories }),
});
