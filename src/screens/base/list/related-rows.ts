import { Directive, Input } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Requester } from '../page/requester';
import { RowOption } from './list-page';

/** What belongs to a document and came with it, as the rows of a list. */
@Directive()
export abstract class RelatedRows<T extends object> extends Requester {
  /** The document's. */
  @Input({ required: true }) screen!: { load(): Promise<void> };
  @Input({ required: true }) rows!: T[];
  readonly complete = true;
  readonly options: RowOption<T>[] = [];

  load(): Promise<void> {
    return this.screen.load();
  }

  async more(): Promise<void> {
    // They have come whole.
  }

  protected async change(reply: Reply): Promise<void> {
    if (await this.run(reply)) await this.load();
  }
}
