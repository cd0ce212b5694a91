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
  /** What the fields showed before the user typed into them, by order line. */
  private readonly former = new Map<number, number | undefined>();

  protected abstract updateQty(line: L): Reply;

  changeQty(item: OpenItem<L>, qty?: number): void {
    const { quantities } = this.record!;
    if (!this.former.has(item.id)) this.former.set(item.id, quantities[item.id]);
    quantities[item.id] = qty;
    void this.needs(async () => {
      // Only what was typed last counts.
      if (quantities[item.id] === qty) await this.store(item);
    });
  }

  /** Where somebody else has typed too, the quantity counts that this user sees. */
  protected override async readAgain(): Promise<void> {
    await super.readAgain();
    await this.storeTyped(this.record!);
  }

  /** Whether a document that stays can still get its former quantities back. */
  protected canPutBack(stored: T): boolean {
    return this.isDraft(stored);
  }

  protected override async discard(): Promise<void> {
    if (!this.isNew && this.former.size) {
      Object.assign(this.record!.quantities, Object.fromEntries(this.former));
      const putBack = async () => {
        const stored = await dataOf(this.read());
        if (this.canPutBack(stored)) await this.storeTyped(stored);
      };
      await this.dialogs.wait(this.needs(putBack));
    }
    await super.discard();
  }

  /** Stores what the fields show that the user has typed into, unless the lines have it already. */
  private async storeTyped({ items }: T): Promise<void> {
    for (const item of items) {
      const isStored = item.line?.qty === this.qtyOf(item);
      if (this.former.has(item.id) && !isStored) await this.store(item);
    }
  }

  private async store(item: OpenItem<L>): Promise<void> {
    const line = item.line && { ...item.line, qty: this.qtyOf(item) };
    if (line) await dataOf(this.count(this.updateQty(line)));
  }

  /** What the field shows by now. An empty one stands for none. */
  private qtyOf({ id }: OpenItem<L>): number {
    return this.record!.quantities[id] ?? 0;
  }
}
