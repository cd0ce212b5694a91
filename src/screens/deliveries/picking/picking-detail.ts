/*
 * Shows a single pick order, its rows and a way to print it. The order is read by the id the
 * screen was opened with, and once it is there the rows are loaded separately by the same id.
 * Printing fetches a PDF for the order and names it after the order's reference.
 */
import { Component, inject } from '@angular/core';
import { oneOf } from '@app/core/entity/code';
import { StatusParam } from '@app/core/entity/status-param';
import { Id } from '@app/core/util/fields';
import { PrintService } from '@app/erp/service/print-service';
import { PickTrans } from '@app/wms/entity/pick-trans';
import { PickingService } from '@app/wms/service/picking-service';
import { RowOption } from '@screens/base/list/row-option';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DocumentHead } from '@screens/shared/document/document-head';
import { ActionMenu } from '@screens/shared/page/action-menu';
import { kit } from '@screens/shared/page/kit';

/**
 * Pick orders that are still pending or have been cancelled get no print option.
 */
const isUnprintable = oneOf(StatusParam.PICKTRANS_CREATE, StatusParam.PICKTRANS_CANCEL);

/** A pick order with its rows. */
@Component({
  selector: 'picking-detail',
  templateUrl: './picking-detail.html',
  imports: [ActionMenu, DocumentHead, kit],
})
export class PickingDetail extends DetailPage<PickTrans> {
  private readonly pickingService = inject(PickingService);
  private readonly printService = inject(PrintService);

  pickTransId: Needed<Id>;
  /**
   * The request sits in a function, so the id is read when the rows are loaded and not while the
   * class is being constructed, when no parameter may have been set.
   */
  protected readonly currPickTransItmList = new Loader(() =>
    this.pickingService.getPickTransItmList({ pickTransId: this.pickTransId }),
  );

  override readonly options: RowOption<PickTrans>[] = [
    {
      text: 'Print or Email',
      show: ({ stat }) => !isUnprintable(stat),
      run: (pickTrans) => this.gotoPrintOrder(pickTrans),
    },
  ];

  protected read() {
    return this.pickingService.getPickTransByAttr({ pickTransId: this.pickTransId });
  }

  protected override onLoaded(): Promise<void> {
    return this.currPickTransItmList.load();
  }

  private gotoPrintOrder(pickTrans: PickTrans): Promise<void> {
    // The reference comes from the server, and must not lead out of the app's folder.
    const name = pickTrans.ref.replace(/^\.+|[/\\]/g, '_');
    // Leading dots shrink to one underscore and each slash or backslash becomes one, so "../PK/7"
    // is passed on as "__PK_7.pdf".
    return this.openPdf(this.printService.getPickTransData(pickTrans), `${name}.pdf`);
  }
}
