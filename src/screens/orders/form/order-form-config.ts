import { ProdTrans } from '@app/oms/entity/prod-trans';

/** In what the orders of one kind differ from the others. */
export interface OrderFormConfig {
  title: string;
  /** What the other company is to the user's own. */
  party: 'Customer' | 'Supplier';
  picker:
    'CustomerSelector' | 'DistributorSupplierSelector' | 'PartnerSelector' | 'SupplierSelector';
  /** How and when the order is paid. Related companies settle that among themselves. */
  terms?: { dueDate: string; termDays?: boolean };
  /** The goods come into one of the company's warehouses. */
  warehouse?: boolean;
  /** What an order can't change any more by being submitted. */
  lockedOnSubmit?: (keyof ProdTrans)[];
}
