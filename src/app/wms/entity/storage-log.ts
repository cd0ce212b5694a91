import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** One movement of a warehouse's stock. */
export class StorageLog extends BaseEntity {
  /** The number of the order behind the movement, and the name of its other party. */
  prodTransCustRef = '';
  prodTransCustName = '';
  /** The number of the document that moved the goods. */
  prodTransfCustRef = '';
  operatorName = '';
  frName = '';
  toName = '';
  crtDate = '';

  /** The stock record's id. */
  cowner?: number;
  frId?: number;
  toId?: number;
  /** An `SL_T_` code; in the company's log an `IL_T_` code. */
  type?: number;
  /** The kind of the document: a `PRODTRANSF_T_` code. */
  prodTransfType?: number;
  qty?: number;
  /** The reference and the remark that were typed for a change by hand. */
  text1?: string;
  rmk?: string;
  stat?: number;

  static readonly schema = schema<StorageLog>('StorageLog', {
    cowner: 'int',
    frId: 'int',
    toId: 'int',
    type: 'int',
    prodTransfType: 'int',
    qty: 'real',
    stat: 'int',
  });
}
