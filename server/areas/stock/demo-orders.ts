/*
 * Enters stock orders through the same actions that users call, for the demo data. An order is
 * created empty, gets a line for each product and is then submitted; processing it is a separate
 * step that moves the goods. Products are found by name and have to exist beforehand.
 */
import { prods } from '@server/areas/products/tables';
import { DemoUser } from '@server/demo/demo-user';

type Kind = 'Transfer' | 'Build' | 'Decompose';

/** Submits an order for these quantities, by product name. Gives its id. */
export function submitStockOrder(
  user: DemoUser,
  kind: Kind,
  goods: Record<string, number>,
  head: { toId?: number; rmk?: string } = {},
): number {
  const { prodTransId } = user.do(`trans/create${kind}ProdTrans`, {}) as { prodTransId: number };
  // 'Build' and 'Decompose' share the action that adds a line, but each is confirmed by its own.
  const [addLine, submit] =
    kind === 'Transfer'
      ? ['createProdTransItmForTransfer', 'doneProdTransAllData']
      : ['createProdTransItmForBuild', `confirm${kind}ProdTrans`];
  for (const [name, qty] of Object.entries(goods)) {
    const { prodId } = user.store.first(prods, { name })!;
    user.do(`trans/${addLine}`, { prodTrans: { prodTransId }, prodTransItm: { prodId, qty } });
  }
  user.do(`trans/${submit}`, { prodTrans: { prodTransId, ...head } });
  return prodTransId;
}

/** Submits the order and moves its goods. */
export function processStockOrder(...order: Parameters<typeof submitStockOrder>): number {
  const [user, kind] = order;
  const prodTransIdList = submitStockOrder(...order);
  user.do(`trans/process${kind}ProdTransList`, { prodTransIdList });
  return prodTransIdList;
}
