/*
 * Tests that joinActions merges groups of actions area by area and turns down a clash.
 */
import { signedIn } from '@server/channel/action';
import { joinActions } from './domain';

it('joins the actions of domains, and throws on a path that is defined twice', () => {
  const list = signedIn({ getList: () => 'Done' });
  const count = signedIn({ getCount: () => 0 });
  const first = { actions: { mny: [list] } };

  const joined = joinActions([first, { actions: { mny: [count], prod: [list] } }]);
  expect(joined).toEqual({ mny: { ...list, ...count }, prod: list });
  // Both domains bring getList under mny, so adding the second one throws.
  expect(() => joinActions([first, { actions: { mny: [count, list] } }])).toThrow('mny/getList');
});
