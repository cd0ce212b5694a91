import { schema } from '@app/core/entity/schema';
import { Addr } from '@app/erp/entity/addr';

/** Whom a document is billed to, or where its goods or services go. */
export class TransfAddr extends Addr {
  tel = '';
  mobile = '';
  company = '';
  /** The person. */
  contact = '';
  email = '';
  /** Where a purchase is received, if that is one of the company's warehouses. */
  warehouseId = 0;

  transfAddrId?: number;
  /** The document. */
  transfId?: number;
  transfType?: number;

  static override readonly schema = schema<TransfAddr>('TransfAddr', {
    ...Addr.schema.types,
    warehouseId: 'int',
    transfAddrId: 'int',
    transfId: 'int',
    transfType: 'int',
  });
}
