import { breakServer, tryAgain } from '@testing/faults';
import { open } from '@testing/open';
import { MessageList } from './message-list';

it('says "No Data" only when nothing waits, not when the server is away', async () => {
  const repair = await breakServer('dead', /NotificationActivityList/);
  const opened = await open(MessageList, { as: 'provider' });
  expect(opened.text()).toBe('Message Request timeout Try Again');
  repair();
  await tryAgain(opened);
  expect(opened.text()).toBe('Message No Data');
});
