/*
 * Checks the category form against the test server. Saving Green Tea under Tea closes the page,
 * while the reverse link is refused with an alert.
 */
import { prodCatgys } from '@server/areas/products/tables';
import { open } from '@testing/open';
import { ProdCatgyCreate } from './prod-catgy-create';

it('puts a category under another, but not under itself', async () => {
  const { store, screen, navigation } = await open(ProdCatgyCreate, { as: 'mei' });
  const idOf = (name: string) => store.first(prodCatgys, { name })!.prodCatgyId;
  Object.assign(screen.record!, { name: 'Green Tea', parId: idOf('Tea') });
  await screen.saveAndClose();
  expect(navigation.close).toHaveBeenCalled();

  const tea = await open(ProdCatgyCreate, { as: 'mei', params: { prodCatgyId: idOf('Tea') } });
  // Green Tea already stands under Tea, so this link would close a loop; Tea has to keep its
  // stored parId of 0.
  tea.screen.record!.parId = idOf('Green Tea')!;
  await tea.screen.saveAndClose();
  expect(tea.dialogs.alertError).toHaveBeenCalledWith('An entry can not stand under itself');
  expect(tea.navigation.close).not.toHaveBeenCalled();
  expect(store.first(prodCatgys, { name: 'Tea' })!.parId).toBe(0);
});
