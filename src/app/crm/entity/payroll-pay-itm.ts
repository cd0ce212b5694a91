import { schema } from '@app/core/entity/schema';
import { PayItm } from './pay-itm';

/** A line of a payroll: one of the company's pay items, with an amount. */
export class PayrollPayItm extends PayItm {
  payrollPayItmId?: number;
  payrollId?: number;
  curr?: string;
  mny?: number;
  rmk?: string;

  static override readonly schema = schema<PayrollPayItm>('PayrollPayItm', {
    ...PayItm.schema.types,
    payrollPayItmId: 'int',
    payrollId: 'int',
    mny: 'real',
  });
}
