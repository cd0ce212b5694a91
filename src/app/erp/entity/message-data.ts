import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A company's request to become another company's distributor. */
export class MessageData extends BaseEntity {
  sender = '';
  senderName = '';
  senderFullName = '';
  receiver = '';
  receiverName = '';
  receiverFullName = '';
  subject = '';
  content = '';
  crtDate = '';
  editDate = '';
  attachList = '';
  userName = '';
  ownerName = '';

  messageId?: number;
  /** The company that asks. */
  frId?: number;
  /** The company that is asked. */
  referId?: number;
  stat?: number;

  static readonly schema = schema<MessageData>('Message', {
    messageId: 'int',
    frId: 'int',
    referId: 'int',
    stat: 'int',
  });
}
