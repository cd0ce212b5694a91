import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** One company asks another whether it may sell its products. */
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
