import { schema } from '@app/core/entity/schema';
import { Addr } from '@app/erp/entity/addr';

/** The bill or shipping address of a document, with its contact person. */
export class TransfAddr extends Addr {
  tel = '';
  mobile = '';
  company = '';
  /** The contact person's name. */
  contact = '';
  email = '';
  /** The company's warehouse that receives a purchase; 0 for none. */
  warehouseId = 0;

  transfAddrId?: number;
  /** The document's id. */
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
