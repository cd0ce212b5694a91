import { booleanAttribute, Component, inject, Input } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { RmkService } from '@app/erp/service/rmk-service';
import { Piece } from '@screens/base/loading/piece';
import { DetailNote } from '../page/detail-note';
import { LoadState } from '../page/load-state';

/** The card with a document's message and its memo, to be read. The memo is stored apart. */
@Component({
  selector: 'document-remarks',
  imports: [DetailNote, LoadState],
  template: `
    <div class="card">
      <detail-note [label]="messageText" [rich]="rich" [text]="message" />
      <detail-note label="Memo" [rich]="rich" [text]="loader.value?.rmk1" />
    </div>
    <load-state [loader]="loader" />
  `,
})
export class DocumentRemarks extends Piece<Rmk> {
  private readonly rmkService = inject(RmkService);
  /** The memo's `RMK_T_` code. */
  @Input({ required: true }) type!: number;
  /** The document's id. */
  @Input({ required: true }) owner: Id;
  @Input({ required: true }) message?: string;
  @Input() messageText = 'Your message';
  /** Shows the markup of both texts as formatting. */
  @Input({ transform: booleanAttribute }) rich = false;

  protected read(owner: number): Reply<Rmk> {
    return this.rmkService.getRmkByAttr({ owner, type: this.type });
  }
}
