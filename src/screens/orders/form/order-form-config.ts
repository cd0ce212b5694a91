import { ProdTrans } from '@app/oms/entity/prod-trans';

/** The differences between the forms of purchases, sales and quotations. */
export interface OrderFormConfig {
  title: string;
  /** The role of the other company. */
  party: 'Customer' | 'Supplier';
  /** Marks its label as required. */
  isPartyRequired?: boolean;
  selectParty: (order: ProdTrans) => Promise<void>;
  /** The payment fields and the tax mode. Orders between related companies have none. */
  terms?: { dueDate: string; termDays?: boolean };
  /** Whether the form offers a receiving warehouse. */
  warehouse?: boolean;
  /** The field that names a line, in place of its full name. */
  lineName?: 'prodName';
  /** The word before a tax that a line's price includes, in place of "Inclusive". */
  inclusiveText?: string;
  /** The fields that Submit doesn't send. */
  lockedOnSubmit?: (keyof ProdTrans)[];
}
