import { Directive } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { DraftPage } from '@screens/base/page/draft-page';

/** An order line of which something is still open, and how much of it the document takes. */
export interface QuantityItem<L> {
  prodTransItm: ProdTransItm;
  pendingQty: number;
  /** The document's line for it, as the server has stored it. */
  line?: L;
  /** What the field shows, and what it showed at first. */
  currQty?: number;
  loadedQty?: number;
}

/**
 * The form of a document that the server has drafted from an order. Its quantities are stored as
 * they are typed; everything else only when it is submitted.
 */
@Directive()
export abstract class QuantityDraftPage<
  L extends { prodTransItmId?: number; qty: number },
  T extends { items: QuantityItem<L>[] },
> extends DraftPage<T> {
  /** Settles once all that was queued has run. */
  protected updates = Promise.resolve();

  protected abstract updateQty(line: L): Reply;

  changeQty(item: QuantityItem<L>, qty: number): void {
    item.currQty = qty;
    this.enqueue(() => this.postQty(item));
  }

  /** Waits for the quantities, and stays open if one of them wasn't stored as typed. */
  override async submitAndClose(): Promise<void> {
    const items = this.record?.items ?? [];
    const typed = items.map(({ currQty }) => currQty);
    await this.dialogs.wait(this.updates);
    if (items.every(({ line }, at) => line?.qty === typed[at])) await super.submitAndClose();
  }

  /** A document that was there before gets back the quantities that it had. */
  protected override async discard(): Promise<void> {
    if (!this.isNew) await this.restore();
    await super.discard();
  }

  /** Tells whether the server has taken all the former quantities back. */
  protected async restore(): Promise<boolean> {
    const items = this.record?.items ?? [];
    for (const item of items) this.changeQty(item, item.loadedQty ?? 0);
    await this.dialogs.wait(this.updates);
    return items.every(({ line, loadedQty }) => line?.qty === loadedQty);
  }

  /** The order lines that are still open, each with the document's line for it. */
  protected itemsOf(
    orderLines: ProdTransItm[],
    lines: L[],
    pendingQtyOf: (orderLine: ProdTransItm) => number,
  ): QuantityItem<L>[] {
    return orderLines
      .map((prodTransItm) => {
        const line = lines.find((one) => one.prodTransItmId === prodTransItm.prodTransItmId);
        const pendingQty = pendingQtyOf(prodTransItm);
        return { prodTransItm, pendingQty, line, currQty: line?.qty, loadedQty: line?.qty };
      })
      .filter(({ pendingQty }) => pendingQty > 0);
  }

  /** Sends requests one after the other, so that the last thing typed is the one that counts. */
  protected enqueue(request: () => Promise<void>): void {
    this.updates = this.updates.then(request);
  }

  /** Posts what the field shows by now. It turns back if the server doesn't accept that. */
  private async postQty(item: QuantityItem<L>): Promise<void> {
    const { line, currQty: qty = 0 } = item;
    if (!line || line.qty === qty) return;
    const reply = this.updateQty({ ...line, qty });
    if (await this.ask(reply, (text) => this.alertError(text))) line.qty = qty;
    else if (item.currQty === qty) item.currQty = line.qty;
  }
}
