/*
 * Switches one module on twice, first with the server refusing and then accepting, and checks the
 * switch and the user's rights after each.
 */
import { TestBed } from '@angular/core/testing';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { breakServer, REFUSAL } from '@testing/faults';
import { open } from '@testing/open';
import { ModuleCust } from './module-cust';

it('turns a refused switch back, and has the new rights after an accepted one', async () => {
  const { screen, dialogs } = await open(ModuleCust, { as: 'mei' });
  const mayRent = () => TestBed.inject(FuncService).checkCurrUserFuncByVal(FuncParam.RENTAL);
  const rental = screen.rows!.find(({ name }) => name === 'Rental')!;
  expect(rental.selected).toBe(false);

  const repair = await breakServer('refusing', /openWebSiteModuleList/);
  // Stands in for the `ion-toggle`, of which `changeCurrModule` uses only `checked`. It starts as
  // true because the real one has already moved when the event comes.
  const toggle = { checked: true };
  await screen.changeCurrModule(rental, toggle);
  expect(dialogs.alertError).toHaveBeenCalledWith(REFUSAL);
  expect([toggle.checked, mayRent()]).toEqual([false, false]);

  repair();
  await screen.changeCurrModule(rental, { checked: true });
  expect(mayRent()).toBe(true);
});
