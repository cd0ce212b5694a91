import { Directive, Input } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Piece } from '../loading/piece';

/** A `record-list` in a detail, of the documents that were created from the detail's own. */
@Directive()
export abstract class RelatedRows<T extends object> extends Piece<T[]> {
  /** The id of the detail's document. */
  @Input({ required: true }) owner: Id;

  /** A change of one of them can change the detail's document too, so the whole screen reloads. */
  protected async change(reply: Reply): Promise<void> {
    if (await this.run(reply)) await this.frame?.loader?.load();
  }
}
