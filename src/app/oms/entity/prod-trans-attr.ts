import { schema } from '@app/core/entity/schema';

/** What only some orders have: those of a table, and those that are booked. */
export class ProdTransAttr {
  /** When the guests are expected. */
  date1 = '';
  date2 = '';
  text1 = '';
  text2 = '';
  /** The table. */
  num1 = 0;
  /** Persons */
  num2 = 0;
  /** Paid in cash. */
  float1 = 0;
  prodTransId = 0;

  static readonly schema = schema<ProdTransAttr>('ProdTransAttr', {
    num1: 'int',
    num2: 'int',
    float1: 'real',
    prodTransId: 'int',
  });
}
