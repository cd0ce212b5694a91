import { ProdTrans } from '@app/oms/entity/prod-trans';

/** The differences between the order forms. */
export interface OrderFormConfig {
  title: string;
  /** The role of the other company. */
  party: 'Customer' | 'Supplier';
  picker:
    'CustomerSelector' | 'DistributorSupplierSelector' | 'PartnerSelector' | 'SupplierSelector';
  /** The payment fields. Orders between related companies have none. */
  terms?: { dueDate: string; termDays?: boolean };
  /** Whether the form offers a receiving warehouse. */
  warehouse?: boolean;
  /** The fields that Submit doesn't send. */
  lockedOnSubmit?: (keyof ProdTrans)[];
}
