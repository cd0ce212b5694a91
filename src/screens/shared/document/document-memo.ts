import { booleanAttribute, Component, inject, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { TranslatePipe } from '@ngx-translate/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { RmkService } from '@app/erp/service/rmk-service';
import { Piece } from '@screens/base/loading/piece';
import { DetailNote } from '../page/detail-note';
import { LoadState } from '../page/load-state';

/** The memo of a document, as a row of a card. If editable, it is saved when it loses the focus. */
@Component({
  selector: 'document-memo',
  imports: [DetailNote, IonItem, IonTextarea, LoadState, TranslatePipe],
  template: `
    @if (editable) {
      <ion-item>
        <ion-textarea
          autoGrow
          labelPlacement="stacked"
          [disabled]="!memo"
          [label]="'Memo' | translate"
          [value]="memo?.rmk1"
          (ionChange)="save($event.detail.value ?? '')"
        />
      </ion-item>
    } @else {
      <detail-note label="Memo" [rich]="rich" [text]="memo?.rmk1" />
    }
    @if (!memo || loader.error) {
      <load-state [loader]="loader" />
    }
  `,
})
export class DocumentMemo extends Piece<Rmk> {
  private readonly rmkService = inject(RmkService);
  /** An `RMK_T_` code. */
  @Input({ required: true }) type!: number;
  /** The document's id; undefined until the document is stored. */
  @Input({ required: true }) owner: Id;
  @Input({ transform: booleanAttribute }) editable = false;
  @Input({ transform: booleanAttribute }) rich = false;

  /** Undefined until it has loaded; until then nothing can be written over it. */
  protected get memo(): Rmk | undefined {
    return this.loader.value;
  }

  protected read(owner: number): Reply<Rmk> {
    return this.rmkService.getRmkByAttr(Object.assign(new Rmk(), { owner, type: this.type }));
  }

  protected async save(rmk1: string): Promise<void> {
    const { memo } = this;
    if (!memo) return;
    memo.rmk1 = rmk1;
    await this.ask(this.rmkService.createRmk(memo), (text) => this.alertError(text));
  }
}
