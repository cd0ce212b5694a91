/*
 * Opens the product list as a demo user after adding 25 products, then asks for more rows once and
 * checks how many it holds.
 */
import { open, startServer } from '../../testing/open';
import { prods } from '../../../server/store/tables/pms';
import { ProdMgt } from './prod-mgt';

it('shows further products as the user scrolls', async () => {
  const store = await startServer();
  for (let i = 0; i < 25; i++) store.of(2).insert(prods, { name: 'Tea ' + i, stat: 20 });
  const { screen, text } = await open(ProdMgt, { as: 'mei' });
  console.log(text(), screen.rows?.length);
  await screen.more();
  expect(screen.rows).toHaveLength(20);
});
