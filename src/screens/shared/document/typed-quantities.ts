import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';

/** An order line of which something is still open, and how much of it the document takes. */
interface Item<L> {
  prodTransItm: ProdTransItm;
  pendingQty: number;
  /** The document's line for it, as the server has stored it. */
  line?: L;
  /** What the field shows, and what it showed at first. */
  currQty?: number;
  loadedQty?: number;
}

/**
 * The quantities of a document that the server has drafted from an order. Each is stored as it is
 * typed; everything else only when the document is submitted.
 */
export class TypedQuantities<L extends { prodTransItmId?: number; qty: number }> {
  items: Item<L>[] = [];
  /** Settles once all that was queued has run. */
  private updates = Promise.resolve();

  /** `update` posts a line with its new quantity. Without a result the server hasn't accepted it. */
  constructor(private readonly update: (line: L) => Promise<unknown>) {}

  /** Takes the order lines that are still open, each with the document's line for it. */
  load(
    orderLines: ProdTransItm[],
    lines: L[],
    pendingQtyOf: (orderLine: ProdTransItm) => number,
  ): void {
    this.items = orderLines
      .map((prodTransItm) => {
        const line = lines.find((one) => one.prodTransItmId === prodTransItm.prodTransItmId);
        const pendingQty = pendingQtyOf(prodTransItm);
        return { prodTransItm, pendingQty, line, currQty: line?.qty, loadedQty: line?.qty };
      })
      .filter(({ pendingQty }) => pendingQty > 0);
  }

  change(item: Item<L>, qty?: number): void {
    item.currQty = qty;
    this.enqueue(() => this.store(item));
  }

  /** Waits for the updates, and tells whether each quantity was stored as typed. */
  async settle(): Promise<boolean> {
    const typed = this.items.map(({ currQty }) => currQty);
    await this.updates;
    return this.items.every(({ line }, at) => line?.qty === typed[at]);
  }

  /** Puts the former quantities back, and tells whether the server has taken them all. */
  restore(): Promise<boolean> {
    for (const item of this.items) this.change(item, item.loadedQty);
    return this.settle();
  }

  /** Sends requests one after the other, so that the last thing typed is the one that counts. */
  enqueue(request: () => Promise<void>): void {
    this.updates = this.updates.then(request);
  }

  /** Stores what the field shows by now. It turns back if the server doesn't accept that. */
  private async store(item: Item<L>): Promise<void> {
    const { line, currQty: qty = 0 } = item;
    if (!line || line.qty === qty) return;
    if (await this.update({ ...line, qty })) line.qty = qty;
    else if (item.currQty === qty) item.currQty = line.qty;
  }
}
