/*
 * Checks which fields of a form's record survive a merge with what is stored by then.
 */
import { UserChanges } from './user-changes';

it('posts what was typed last, though the reply to a former change got lost', () => {
  const stored = { ref: 'PO 1', rmk: '' };
  const edited = { ...stored };
  const changes = new UserChanges();
  changes.open(edited);
  edited.ref = 'PO 2';
  changes.merge(edited, stored);
  // Back to the opened value, so comparing finds no change; the first merge has noted `ref` in
  // `changed`.
  edited.ref = 'PO 1';
  changes.merge(edited, { ref: 'PO 2', rmk: 'By a colleague' });
  expect(edited).toEqual({ ref: 'PO 1', rmk: 'By a colleague' });
});

it('takes a record whole that the user has chosen in place of the loaded one', () => {
  const stored = { contact: { name: 'Ann', tel: '1' } };
  const edited = structuredClone(stored);
  const changes = new UserChanges();
  changes.open(edited);
  // This new object was not given to `open`, so the inner merge returns at once and `tel` stays
  // '1'.
  edited.contact = { name: 'Ben', tel: '1' };
  changes.merge(edited, { contact: { name: 'Ann', tel: '2' } });
  expect(edited.contact).toEqual({ name: 'Ben', tel: '1' });
});
