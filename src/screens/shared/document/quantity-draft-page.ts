import { Directive } from '@angular/core';
import { dataOf, Reply } from '@app/core/entity/result';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { DraftPage } from '@screens/base/page/draft-page';

/** An order line of which something is still open, and the document's line for it. */
interface OpenItem<L> {
  /** The order line's. */
  id: number;
  prodTransItm: ProdTransItm;
  pendingQty: number;
  line?: L;
}

export interface OpenItems<L> {
  items: OpenItem<L>[];
  /** How much the document takes of each order line, by that line's id. */
  quantities: Record<number, number | undefined>;
}

export function openItems<L extends { prodTransItmId?: number; qty: number }>(
  orderLines: ProdTransItm[],
  lines: L[],
  pendingQtyOf: (orderLine: ProdTransItm) => number,
): OpenItems<L> {
  const items = orderLines
    .map((prodTransItm) => ({
      id: prodTransItm.prodTransItmId!,
      prodTransItm,
      pendingQty: pendingQtyOf(prodTransItm),
      line: lines.find(({ prodTransItmId }) => prodTransItmId === prodTransItm.prodTransItmId),
    }))
    .filter(({ pendingQty }) => pendingQty > 0);
  return { items, quantities: Object.fromEntries(items.map(({ id, line }) => [id, line?.qty])) };
}

/**
 * The form of a document that the server has drafted from an order. Its quantities are stored as they
 * are typed; everything else only when the document is submitted.
 */
@Directive()
export abstract class QuantityDraftPage<
  L extends { qty: number },
  T extends OpenItems<L>,
> extends DraftPage<T> {
  /** What the user has typed over, and what was sent since, by order line. */
  private readonly typed = new Map<number, { former: number; sent: number[] }>();

  protected abstract updateQty(line: L): Reply;

  changeQty(item: OpenItem<L>, qty?: number): void {
    const { quantities } = this.record!;
    if (!this.typed.has(item.id)) this.typed.set(item.id, { former: this.qtyOf(item), sent: [] });
    quantities[item.id] = qty;
    void this.needs(async () => {
      // Only what was typed last counts.
      if (quantities[item.id] === qty) await this.store(item, this.qtyOf(item));
    });
  }

  protected override termsOf({ quantities }: T): string {
    return JSON.stringify(quantities);
  }

  /** Where somebody else has typed too, the quantity counts that this user sees. */
  protected override async readAgain(): Promise<void> {
    await super.readAgain();
    for (const item of this.record!.items) {
      const isStored = item.line?.qty === this.qtyOf(item);
      if (this.typed.has(item.id) && !isStored) await this.store(item, this.qtyOf(item));
    }
  }

  protected override mustRestore(): boolean {
    return this.typed.size > 0 || super.mustRestore();
  }

  /** Gives the lines their former quantities back, unless a colleague has changed them since. */
  protected override async restore(stored: T): Promise<void> {
    let isChanged = false;
    for (const item of stored.items) {
      const { former = 0, sent = [] } = this.typed.get(item.id) ?? {};
      if (!item.line || item.line.qty === former || !sent.includes(item.line.qty)) continue;
      await this.store(item, former);
      isChanged = true;
    }
    // This may have made a draft of it.
    const isOutdated = isChanged && this.isSubmitted(stored);
    await super.restore(isOutdated ? await dataOf(this.read()) : stored);
  }

  private async store({ id, line }: OpenItem<L>, qty: number): Promise<void> {
    if (!line) return;
    this.typed.get(id)?.sent.push(qty);
    await dataOf(this.updateQty({ ...line, qty }));
  }

  /** What the field shows by now. An empty one stands for none. */
  private qtyOf({ id }: OpenItem<L>): number {
    return this.record!.quantities[id] ?? 0;
  }
}
