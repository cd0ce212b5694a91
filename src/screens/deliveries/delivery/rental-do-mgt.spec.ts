/*
 * Takes a rental delivery through the list as a user would, against the test server. An audit is
 * approved in the name of one user, and a second user then finds the delivery in the list, cancels
 * it there and opens it in a separate form.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { choicesFor } from '@screens/shared/list/row-options';
import { audits } from '@server/documents/tables';
import { demoUsers, open } from '@testing/open';
import { DOWithInv } from './do-with-inv';
import { RentalDOMgt } from './rental-do-mgt';

it("lists a contract's delivery, cancels it, and opens it in the ordinary form", async () => {
  const [grace] = demoUsers('grace');
  const step = { type: TypeParam.AUDITREL_T_RENTAL_CONTRACT, stat: StatusParam.COMMON_CREATE };
  const { auditId } = grace.store.first(audits, step)!;
  grace.do('audit/approveRentalContractAudit', { audit: { auditId } });

  const { screen, text, posted, waitForReplies } = await open(RentalDOMgt, { as: 'joyce' });
  const [row] = screen.rows!;
  // Comparing the offending rows with an empty list makes a failure print the rows themselves.
  expect(screen.rows!.filter(({ custRef }) => !custRef.startsWith('RD-'))).toEqual([]);
  expect(text()).toContain(`${row.custRef} Confirm Little Acorn School`);

  const params = { prodTransfId: row.prodTransfId };
  // Index 1 is the second choice offered for this row, so the test depends on the order of the
  // options.
  await choicesFor(row, screen.options)[1].run();
  await waitForReplies();
  expect(posted('rental/cancelRentalDOList')).toHaveLength(1);
  expect(text()).toContain(`${row.custRef} Cancel`);

  const form = await open(DOWithInv, { as: 'joyce', params });
  expect(form.text()).toMatch(/Little Acorn School.*Mono Copier A4.*Priya Nathan/);
});
