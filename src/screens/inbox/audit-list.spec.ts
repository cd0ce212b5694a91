/*
 * Checks that the audit list holds steps of different statuses and shows their references.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { open } from '@testing/open';
import { AuditList } from './audit-list';

it("lists the user's decided steps as well as the open ones", async () => {
  const { screen, text } = await open(AuditList, { as: 'mei' });
  const { COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;
  // Passes when each of the three statuses occurs at least once, in whatever order.
  expect(screen.rows!.map(({ stat }) => stat)).toEqual(
    expect.arrayContaining([COMMON_CREATE, COMMON_ACTIVE, COMMON_UNACTIVE]),
  );
  expect(text()).toContain(screen.rows![0].custRef);
});
