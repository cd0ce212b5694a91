/*
 * Closes a service order with one part on the server and walks the resulting sale through its row
 * options. Five drum units at 228.90 must show as 1,144.50. The order of the steps counts, because
 * Delete is offered only once the sale is cancelled.
 */
import { choicesFor } from '@screens/shared/list/row-options';
import { closeServiceOrder } from '@server/testing/devices';
import { demoUsers, open } from '@testing/open';
import { RentalSalesMgt } from './rental-sales-mgt';

it('lists a sale, which is cancelled in place and then deleted', async () => {
  const [joyce, hafiz] = demoUsers('joyce', 'hafiz');
  const { custRef } = closeServiceOrder(joyce, hafiz, [['Drum Unit', 5, 228.9]])!;
  const { screen, text, waitForReplies } = await open(RentalSalesMgt, { as: 'joyce' });
  const chooseOnly = async (option: string) => {
    // Worked out anew on each call, since the options follow the row's current status.
    const choices = choicesFor(screen.rows![0], screen.options);
    expect(choices.map((choice) => choice.text)).toEqual([option]);
    await choices[0].run();
    await waitForReplies();
  };
  expect(text()).toContain(`${custRef} SGD 1,144.50 Little Acorn School Confirm Pending`);
  await chooseOnly('Cancel');
  expect(text()).toContain('Little Acorn School Cancel');
  await chooseOnly('Delete');
  expect(text()).not.toContain(custRef);
});
