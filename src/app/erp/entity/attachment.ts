import { BaseEntity } from '@app/core/entity/base-entity';

/** A file that belongs to a leave request or a claim. */
export class Attachment extends BaseEntity {
  attachmentId?: number;
  fileId?: number;
  /** The leave request, or the claim. */
  owner?: number;
  type?: number;
  /** Relative, and holds a "?" already. */
  fileUrl?: string;
}
