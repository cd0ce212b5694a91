import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** Where the piece with a serial number was registered, or where it went. */
export class ProdSerialNumLog extends BaseEntity {
  prodName = '';
  /** The serial number itself. */
  prodSerialNum = '';

  prodSerialNumLogId?: number;
  prodSerialNumId?: number;
  frId?: number;
  /** The batch or the line to which the piece went. */
  toId?: number;
  /** The stock record of that batch, or the delivery order of that line. */
  toIdOwner?: number;
  text1?: string;
  text2?: string;
  stat?: number;
  crtDate?: string;

  static readonly schema = schema<ProdSerialNumLog>('ProdSerialNumLog', {
    prodSerialNumLogId: 'int',
    prodSerialNumId: 'int',
    frId: 'int',
    toId: 'int',
    toIdOwner: 'int',
    stat: 'int',
  });
}
