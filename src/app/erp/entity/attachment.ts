import { BaseEntity } from '@app/core/entity/base-entity';
import { schema } from '@app/core/entity/schema';

/** A file that belongs to a leave request or a claim. */
export class Attachment extends BaseEntity {
  attachmentId?: number;
  fileId?: number;
  /** The id of the leave request or the claim. */
  owner?: number;
  type?: number;
  /** Relative, and holds a "?" already. */
  fileUrl?: string;

  static readonly schema = schema<Attachment>('Attachment', {
    attachmentId: 'int',
    fileId: 'int',
    owner: 'int',
    type: 'int',
    fileUrl: 'raw',
  });
}
