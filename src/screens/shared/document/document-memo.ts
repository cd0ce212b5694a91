import {
  booleanAttribute,
  Component,
  inject,
  Input,
  OnChanges,
  SimpleChanges,
} from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { TranslatePipe } from '@ngx-translate/core';
import { Id } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { RmkService } from '@app/erp/service/rmk-service';
import { Requester } from '@screens/base/page/requester';

/** The memo of a document, as a row of a card. If editable, it is saved when it loses the focus. */
@Component({
  selector: 'document-memo',
  imports: [IonItem, IonLabel, IonTextarea, TranslatePipe],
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
          <h3 class="lines">{{ memo?.rmk1 }}</h3>
        </ion-label>
      }
    </ion-item>
  `,
})
export class DocumentMemo extends Requester implements OnChanges {
  private readonly rmkService = inject(RmkService);
  /** An `RMK_T_` code. */
  @Input({ required: true }) type!: number;
  /** The document's id; undefined until the document is stored. */
  @Input({ required: true }) owner: Id;
  @Input({ transform: booleanAttribute }) editable = false;
  /** Absent until it has loaded; until then nothing can be written over it. */
  protected memo?: Rmk;

  ngOnChanges({ owner }: SimpleChanges): void {
    if (!owner) return;
    this.memo = undefined;
    void this.load();
  }

  async load(): Promise<void> {
    const { owner } = this;
    if (!owner) return;
    const query = Object.assign(new Rmk(), { owner, type: this.type });
    const memo = await this.ask(this.rmkService.getRmkByAttr(query));
    if (owner === this.owner) this.memo = memo;
  }

  protected async save(rmk1: string): Promise<void> {
    const { memo } = this;
    if (!memo) return;
    memo.rmk1 = rmk1;
    await this.ask(this.rmkService.createRmk(memo), (text) => this.alertError(text));
  }
}
