import { SystemParam } from '@app/core/entity/system-param';
import { openNamed } from '@testing/open';

it('finds customers by any part of their name, and again when characters are deleted', async () => {
  const { screen, text, waitForReplies, navigation } = await openNamed('CustomerSelector', {
    as: 'mei',
  });
  const search = async (keywords: string) => {
    screen.keywords.set(keywords);
    await waitForReplies();
    return screen.rows!.map(({ fullName }) => fullName);
  };
  const all = await search('');
  expect(await search('HARBOUR C')).toEqual(['Harbour Café']);
  expect(text()).toContain('H Harbour Café');
  expect(await search('har')).toEqual(['Harbour Café', 'Orchard Fitness']);
  expect(await search('')).toEqual(all);

  await screen.select(screen.rows![0]);
  expect(navigation.close).toHaveBeenCalledWith(expect.objectContaining({ fullName: all[0] }));
});

it('offers only suppliers for a purchase', async () => {
  const { screen } = await openNamed('SupplierSelector', { as: 'mei' });
  const roles = new Set(screen.rows!.map(({ supplier }) => supplier));
  expect([...roles]).toEqual([SystemParam.RS_YES]);
});
