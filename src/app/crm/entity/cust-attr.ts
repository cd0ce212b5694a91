import { schema } from '@app/core/entity/schema';

/** The payment details of a customer or supplier, with which their new documents are prefilled. */
export class CustAttr {
  val1 = '';
  val2 = '';
  val3 = '';
  /** Payment currency */
  val4 = '';
  /** Taxpayer ID */
  val5 = '';
  /** Bank account */
  val6 = '';
  val7 = '';
  val8 = '';
  val9 = '';
  val10 = '';
  /** Registered address */
  val11 = '';
  /** The bank that holds the account. */
  val12 = '';
  date1 = '';
  /** For display only, as is `payTypeName`. */
  termsName = '';
  payTypeName = '';
  /** Credit amount */
  float1 = 0;
  float2 = 0;

  custAttrId?: number;
  /** The member's `userId`. */
  owner?: number;
  /** Pay mode */
  num1?: number;
  /** The id of the payment terms. */
  num2?: number;
  num3?: number;
  /** Credit days */
  num4?: number;

  static readonly schema = schema<CustAttr>('CustAttr', {
    float1: 'real',
    float2: 'real',
    custAttrId: 'int',
    owner: 'int',
    num1: 'int',
    num2: 'int',
    num3: 'int',
    num4: 'int',
  });
}
