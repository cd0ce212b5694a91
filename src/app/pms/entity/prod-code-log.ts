import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** One event of a product ID, which goes from one side to another. */
export class ProdCodeLog extends BaseEntity {
  prodCodeLogId?: number;
  prodCodeId?: number;
  prodCode = '';
  prodName = '';
  frId?: number;
  frName?: string;
  toId?: number;
  toName?: string;
  crtDate?: string;
  /** An approval status. */
  stat?: number;
  /** Where the piece was registered: "1.3|103.8", latitude first. */
  text1?: string;
  text2?: string;

  static readonly schema = schema<ProdCodeLog>('ProdCodeLog', {
    prodCodeLogId: 'int',
    prodCodeId: 'int',
    frId: 'int',
    toId: 'int',
    stat: 'int',
  });
}
