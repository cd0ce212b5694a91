/*
 * Loads the lines of an invoice and works out its totals from them. `read` asks for the lines and
 * keeps the billed ones, and `onLoaded` turns these into the rows of the total list. Until then
 * `totals` is empty.
 */
import { Component, inject, Input } from '@angular/core';
import { mapReply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { Inv } from '@app/fms/entity/inv';
import { TransItm } from '@app/fms/entity/trans-itm';
import { TransItmService } from '@app/fms/service/trans-itm-service';
import { invoiceTotals } from '@app/oms/entity/order-totals';
import { Piece } from '@screens/base/loading/piece';
import { DocumentRemarks } from '@screens/shared/document/document-remarks';
import { LineList } from '@screens/shared/document/line-list';
import { Total, TotalList } from '@screens/shared/document/total-list';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { totalRows } from './total-rows';

/** The lines, photos and remarks of an invoice or a tax invoice. Its content follows the lines. */
@Component({
  selector: 'inv-facts',
  templateUrl: './inv-facts.html',
  imports: [DocumentAlbum, DocumentRemarks, LineList, TotalList, kit],
})
export class InvFacts extends Piece<TransItm[]> {
  private readonly transItmService = inject(TransItmService);
  @Input({ required: true }) inv!: Inv;
  protected readonly Type = TypeParam;
  protected totals: Total[] = [];

  get owner(): Id {
    return this.inv.invId;
  }

  protected read(transId: number) {
    // Lines of 0 are only for the form, which offers what else the invoice could bill.
    const isBilled = ({ qty }: TransItm) => qty > 0;
    // The filter runs inside the reply, so what is loaded never contains an unbilled line: of the
    // quantities 3, 0 and 2, only 3 and 2 stay.
    return mapReply(this.transItmService.getTransItmList({ transId }), (lines) =>
      lines.filter(isBilled),
    );
  }

  protected override onLoaded(lines: TransItm[]): void {
    // The totals rest on the billed lines and on the invoice's own `amt`, which counts as 0 when
    // it is not set.
    this.totals = totalRows(invoiceTotals(lines, this.inv.amt ?? 0));
  }
}
