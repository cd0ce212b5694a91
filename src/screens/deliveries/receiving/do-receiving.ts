/*
 * Gathers a goods receipt and the receiving order that is being filled from it. Lines of the
 * receipt that still wait for goods are added to the receiving order, whose lines are then given
 * storage places; both steps happen on forms of their own. Deleting a line or a place asks first
 * and goes through the inherited change helper. Finishing sends the whole receiving order to the
 * server and closes the screen.
 */
import { Component, inject } from '@angular/core';
import { removeCircle } from 'ionicons/icons';
import { quantity, totalQty } from '@app/core/entity/quantity';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { ProdTransf } from '@app/wms/entity/prod-transf';
import { ProdTransfItm } from '@app/wms/entity/prod-transf-itm';
import { StorageSpaceItm } from '@app/wms/entity/storage-space-itm';
import { ProdTransfItmService } from '@app/wms/service/prod-transf-itm-service';
import { ProdTransfService } from '@app/wms/service/prod-transf-service';
import { ReceivingService } from '@app/wms/service/receiving-service';
import { StoringService } from '@app/wms/service/storing-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { DetailLine } from '@screens/shared/page/detail-line';
import { EmptyRow } from '@screens/shared/page/empty-row';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { partnerName } from '../delivery-sides';
import { pendingLines } from '../pending-lines';

interface Receiving {
  /** The goods receipt, and its lines that still wait for goods. */
  currProdTransf: ProdTransf;
  currProdTransfItmList: ProdTransfItm[];
  /** The receiving order, which has no id until its first line is added, and its lines. */
  currReceivingTransf: ProdTransf;
  /**
   * Each of these lines also carries its storage entries and their total in currQtyStorage, which
   * the storage step relies on.
   */
  currReceivingTransfItmList: ProdTransfItm[];
}

/** Notes what has arrived of a goods receipt and where it is stored, and then puts it in stock. */
@Component({
  selector: 'do-receiving',
  templateUrl: './do-receiving.html',
  imports: [DetailLine, EmptyRow, FooterBar, kit],
})
export class DOReceiving extends DetailPage<Receiving> {
  private readonly prodTransfService = inject(ProdTransfService);
  private readonly prodTransfItmService = inject(ProdTransfItmService);
  private readonly receivingService = inject(ReceivingService);
  private readonly storingService = inject(StoringService);

  prodTransfId: Needed<Id>;
  protected readonly icons = { removeCircle };
  protected readonly partnerName = partnerName;

  protected async read(): Reply<Receiving> {
    const { prodTransfId } = this;
    // Has to come first, because the receiving order is looked up by the whole goods receipt and
    // not just by its id.
    const currProdTransf = await dataOf(
      this.prodTransfService.getProdTransfByAttr({ prodTransfId }),
    );
    const [lines, receiving] = await Promise.all([
      dataOf(this.prodTransfItmService.getProdTransfItmListWithExpireDate({ prodTransfId })),
      dataOf(this.receivingService.getReceivingTransfByTransf(currProdTransf)),
    ]);
    // An empty order stands in where none exists yet, so the template and the methods below can
    // read it without a check for undefined. Its missing id is what tells the two cases apart.
    const currReceivingTransf = receiving ?? new ProdTransf();
    return success({
      currProdTransf,
      currProdTransfItmList: pendingLines(lines),
      currReceivingTransf,
      currReceivingTransfItmList: await this.loadingReceivingTransItmList(currReceivingTransf),
    });
  }

  private async loadingReceivingTransItmList({
    prodTransfId,
  }: ProdTransf): Promise<ProdTransfItm[]> {
    // An order without an id has no lines to ask for. Leaving this out would send a query with no
    // id in it.
    if (!prodTransfId) return [];
    const lines = await dataOf(this.prodTransfItmService.getProdTransfItmList({ prodTransfId }));
    // Sends one storage request per line, all at once; the result keeps the order of the lines.
    return Promise.all(lines.map((line) => this.withStorage(line)));
  }

  /** The server may refuse where nothing is stored yet. */
  private async withStorage(line: ProdTransfItm): Promise<ProdTransfItm> {
    const { data: storageSpaceItmList = [] } =
      await this.storingService.getStorageSpaceItmListByReceivingTransfItmId(line.prodTransfItmId);
    // Without data the list is empty, so the total is taken over no entries and the whole line
    // counts as not stored.
    return { ...line, storageSpaceItmList, currQtyStorage: totalQty(storageSpaceItmList) };
  }

  /**
   * Opens the form with what is still to be noted. The line's currRcvdQty already leaves out
   * qtyRcvd; the lines gathered on the receiving order are taken off here as well. With 10
   * outstanding and lines of 4 and 3 gathered, the form proposes 3.
   */
  gotoAddReceivingProdTransItm(prodTransfItm: ProdTransfItm): Promise<void> {
    const { currProdTransf: prodTransf, currReceivingTransfItmList } = this.record!;
    const gathered = currReceivingTransfItmList.filter((one) => isReceivedOn(prodTransfItm, one));
    const left = quantity(prodTransfItm.currRcvdQty - totalQty(gathered));
    // More may have been gathered than was ordered: 12 against 10 gives -2, which is proposed as
    // 0.
    const pendingRcvdQty = Math.max(0, left);
    return this.navigation.push('DOReceivingItmAdd', { prodTransfItm, prodTransf, pendingRcvdQty });
  }

  /**
   * Needs a line of the receiving order that went through withStorage, since currQtyStorage is set
   * there. A line of 10 with 4 stored is opened with 6 pending.
   */
  gotoSelectReceivingProdTransItmStorage({
    prodTransfItmId,
    qty,
    currQtyStorage,
  }: ProdTransfItm): Promise<void> {
    return this.navigation.push('DOReceivingItmEdit', {
      prodTransfItmId,
      prodTransf: this.record!.currProdTransf,
      recevingTrans: this.record!.currReceivingTransf,
      pendingStorageQty: quantity(qty - currQtyStorage),
    });
  }

  async showDeleteReceivingOrderItmConfirm(line: ProdTransfItm): Promise<void> {
    if (await this.dialogs.confirm('Do you want to delete?'))
      await this.deleteReceivingOrderItm(line);
  }

  /**
   * Removes a line of the receiving order, not of the goods receipt. Call it through the
   * confirmation above, as it doesn't ask by itself.
   */
  private deleteReceivingOrderItm({ prodTransfItmId }: ProdTransfItm): Promise<void> {
    return this.changeAndLoad(this.receivingService.deleteROItmList(prodTransfItmId));
  }

  async showDeleteStorageSpaceItmConfirm(stored: StorageSpaceItm): Promise<void> {
    if (await this.dialogs.confirm('Do you want to delete?'))
      await this.deleteStorageSpaceItm(stored);
  }

  private deleteStorageSpaceItm({ storageSpaceItmId }: StorageSpaceItm): Promise<void> {
    return this.changeAndLoad(this.storingService.deleteStorageSpaceItmList(storageSpaceItmId));
  }

  /**
   * Puts the receiving order in stock and leaves. If nothing has been added there is no order id,
   * so the screen closes without a request or a success message.
   */
  async doneCurrProdTransf(): Promise<void> {
    const { prodTransfId } = this.record!.currReceivingTransf;
    if (prodTransfId) {
      // A failed request ends here with the screen still open, so what was gathered can be sent
      // again.
      if (!(await this.run(this.receivingService.receivingProdTransf(prodTransfId)))) return;
      // Not awaited, so the message doesn't hold up closing the screen.
      void this.dialogs.showSuccess('Save successfully');
    }
    await this.close();
  }
}

/** One product may stand on two lines, so it decides only where the order line isn't named. */
function isReceivedOn(line: ProdTransfItm, { prodTransItmId, prodId }: ProdTransfItm): boolean {
  return prodTransItmId ? prodTransItmId === line.prodTransItmId : prodId === line.prodId;
}
