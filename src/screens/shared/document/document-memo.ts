import { booleanAttribute, Component, inject, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { TranslatePipe } from '@ngx-translate/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { RmkService } from '@app/erp/service/rmk-service';
import { Piece } from '@screens/base/loading/piece';
import { LoadState } from '../page/load-state';

/** The memo of a document, as a row of a card. If editable, it is saved when it loses the focus. */
@Component({
  selector: 'document-memo',
  imports: [IonItem, IonLabel, IonTextarea, LoadState, TranslatePipe],
  template: `
    <ion-item>
      @if (editable) {
        <ion-textarea
          autoGrow
          labelPlacement="stacked"
          [disabled]="!memo"
          [label]="'Memo' | translate"
          [value]="memo?.rmk1"
          (ionChange)="save($event.detail.value ?? '')"
        />
      } @else {
        <ion-label>
          <p>{{ 'Memo' | translate }}</p>
          <h3 class="lines" [innerHTML]="memo?.rmk1 ?? ''"></h3>
        </ion-label>
      }
    </ion-item>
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
