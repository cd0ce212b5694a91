/*
 * Draws one product ID with its name, code, creation date and status badge, from values handed in
 * by the list.
 */
import { Component, Input } from '@angular/core';
import { StatusKind } from '@app/erp/entity/status-labels';
import { ProdCode } from '@app/pms/entity/prod-code';
import { kit } from '@screens/shared/page/kit';

/** A product ID in a list. */
@Component({
  selector: 'prod-code-row',
  imports: [kit],
  template: `
    <ion-item button [detail]="false">
      <ion-label>
        <h3>{{ piece.prodName }}</h3>
        <p>{{ code }}</p>
        <p class="ends">
          <span>{{ piece.crtDate }}</span> <status-badge [kind]="statusKind" [code]="piece.stat" />
        </p>
      </ion-label>
    </ion-item>
  `,
})
export class ProdCodeRow {
  @Input({ required: true }) piece!: Pick<ProdCode, 'prodName' | 'crtDate' | 'stat'>;
  /**
   * Passed apart from `piece`, because the records name it differently: `code` in `ProdCode`,
   * `prodCode` in `ProdCodePool`.
   */
  @Input({ required: true }) code?: string;
  /**
   * Picks the set of labels for `stat`: 'common' or 'productId' in the two management lists.
   */
  @Input({ required: true }) statusKind!: StatusKind;
}
