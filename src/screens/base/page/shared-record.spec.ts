/*
 * Checks that a merge remembers the fields which an earlier merge already sent.
 */
import { SharedRecord } from './shared-record';

it('posts what was typed last, though the reply to a former change got lost', async () => {
  let stored = { ref: 'PO 1', rmk: '' };
  const shared = new SharedRecord(async () => ({ ...stored }));
  const edited = await shared.open();
  edited.ref = 'PO 2';
  stored = await shared.merge(edited).then((posted) => ({ ...posted }));
  // Equals `opened.ref` again, so only the name noted in `changed` keeps 'PO 2' out.
  edited.ref = 'PO 1';
  stored.rmk = 'By a colleague';
  expect(await shared.merge(edited)).toEqual({ ref: 'PO 1', rmk: 'By a colleague' });
});
