import { schema } from '@app/core/entity/schema';
import { StorageLog } from './storage-log';

/** One movement of the company's stock, which also has a price. */
export class InvtLog extends StorageLog {
  price = 0;
  curr = '';
  custRef = '';

  static override readonly schema = schema<InvtLog>('InvtLog', {
    ...StorageLog.schema.types,
    price: 'real',
  });
}
