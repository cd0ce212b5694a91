import { schema } from '@app/core/entity/schema';

/** The extra fields of an order that is served at a table or booked in advance. */
export class ProdTransAttr {
  /** When the guests are expected. */
  date1 = '';
  /** When the guests got their table. */
  date2 = '';
  text1 = '';
  text2 = '';
  /** The table's id. */
  num1 = 0;
  /** The number of guests. */
  num2 = 0;
  /** The amount paid in cash. */
  float1 = 0;
  prodTransId = 0;
  prodTransAttrId?: number;

  static readonly schema = schema<ProdTransAttr>('ProdTransAttr', {
    num1: 'int',
    num2: 'int',
    float1: 'real',
    prodTransId: 'int',
    prodTransAttrId: 'int',
  });
}
