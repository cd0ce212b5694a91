/*
 * Compares the code tables with themselves, so that a number added twice or a bookmark type that
 * differs from its activity type fails here.
 */
import { FuncParam } from './func-param';
import { TypeParam } from './type-param';

// "PRODTRANS_T_", "STMT_AK_", "PROD_FOR"
const family = /^(COMMAND|MESSAGE|\w+?_[A-Z]{1,2}_|\w+?_[A-Z]+)/;

it('gives no two types of a family the same number', () => {
  // With the family in front, two families may share a number; a repeat within one makes the list
  // longer than its set.
  const codes = Object.entries(TypeParam).map(
    ([name, code]) => `${family.exec(name)?.[0]} ${code}`,
  );
  expect(codes).toEqual([...new Set(codes)]);
});

it('gives no two features the same number', () => {
  const codes = Object.values(FuncParam);
  expect(codes).toEqual([...new Set(codes)]);
});

it('numbers a bookmarked document as its notices do', () => {
  const types: Record<string, number | string> = TypeParam;
  const bookmarks = Object.keys(types).filter((name) => name.startsWith('FAVORITE_T_'));
  for (const name of bookmarks) {
    const activity = name.replace('FAVORITE', 'ACTIVITY');
    if (activity in types) expect(types[name], name).toBe(types[activity]);
  }
});
