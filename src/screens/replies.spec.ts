/*
 * Feeds screens and a service with replies that lack something, get lost or come in an unusual
 * shape, and checks what the user is told or what the store then holds. `changeNextReply` alters
 * one coming reply, so it has to be called before the action that sends the request. `breakServer`
 * lasts until the function it returned is called.
 */
import { TestBed } from '@angular/core/testing';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { AppDataService } from '@app/erp/service/app-data-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdCatgyService } from '@app/pms/service/prod-catgy-service';
import { LoginSGPage } from '@screens/auth/login/login-sg-page';
import { ProdCatgyMgt } from '@screens/products/category/prod-catgy-mgt';
import { prodCatgys } from '@server/areas/products/tables';
import { changeNextReply } from '@testing/awkward-replies';
import { breakServer } from '@testing/faults';
import { open, openNamed } from '@testing/open';

const mei = { userName: 'mei', password: 'demo' };

it('signs in with a session that has no language, and without a list of rights', async () => {
  const { screen, navigation } = await open(LoginSGPage);
  // Only the language is nulled. The rest of the session passes as the server sent it, so the
  // sign-in goes on as usual.
  changeNextReply('user/userLoginByCompanyFromApp', ({ code, data }) => ({
    code,
    data: data?.replace(/"lang":"\w+"/, '"lang":null'),
  }));
  // Readable JSON, but with no list of rights in it.
  changeNextReply('system/getRoleFuncListByValList', () => ({ code: '0', data: '{}' }));
  await screen.login(mei);
  expect(navigation.restart).toHaveBeenCalledWith('TabsPage');
  expect(SystemParam.APP_DEF_LANG).toBe('en_SG');
});

it('tells a lost request as a time-out, and a fault of the app as what it is', async () => {
  const { screen, dialogs } = await open(LoginSGPage);
  vi.spyOn(console, 'error').mockReturnValueOnce().mockReturnValueOnce();
  // Both faults in this test are a `TypeError`, so the class alone can't tell them apart. What
  // counts is that this one comes from `fetch`.
  vi.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await screen.login(mei);
  // `fetch` was made to fail just once, so the second sign-in gets as far as loading the app's
  // data and fails there.
  vi.spyOn(TestBed.inject(AppDataService), 'initAppData').mockRejectedValueOnce(new TypeError());
  await screen.login(mei);
  expect(dialogs.alertError.mock.calls).toEqual([['Request timeout'], ['Something went wrong']]);
});

it('disables a row again that was enabled since, though the first reply got lost', async () => {
  const { store } = await open(ProdCatgyMgt, { as: 'mei' });
  const { prodCatgyId } = store.first(prodCatgys, { stat: StatusParam.COMMON_ACTIVE })!;
  const service = TestBed.inject(ProdCatgyService);
  const repair = await breakServer('unheard', /disableProdCatgyList/);
  await expect(service.disableProdCatgyList(prodCatgyId)).rejects.toThrow('No readable reply');
  repair();
  await service.enableProdCatgyList(prodCatgyId);
  // The same call with the same argument as the lost one. If it were taken for a mere repeat of
  // that, the row would stay as the enabling left it.
  await service.disableProdCatgyList(prodCatgyId);
  expect(store.get(prodCatgys, prodCatgyId)?.stat).toBe(StatusParam.COMMON_UNACTIVE);
});

// Without data the form shows its own message, while a text in the reply is shown as it is.
it.each([
  [undefined, 'Save successfully'],
  ['[SO-1] has been saved', '[SO-1] has been saved'],
])('closes a form whose save is answered with %j', async (data, toast) => {
  const params = { prodTrans: new ProdTrans() };
  const { screen, dialogs, navigation } = await openNamed('OrderBillEdit', { as: 'mei', params });
  changeNextReply('trans/saveProdTransBillInfo', () => ({ code: '0', data }));
  await screen.saveAndClose();
  expect(dialogs.showSuccess.mock.calls).toEqual([[toast]]);
  expect(navigation.close).toHaveBeenCalled();
});

it('takes a list by its name, and shows it although a row has no name', async () => {
  // The row without a name comes first, so that tripping over it would also lose the one after it.
  // The escaped `&amp;` has to appear as a plain `&`.
  const Member = [{ fullName: null }, { fullName: 'Lee &amp; Sons' }];
  // `Other` precedes `Member`, so code that took the first list it found would show "Nobody".
  const data = JSON.stringify({ Other: [{ fullName: 'Nobody' }], Member });
  changeNextReply('user/getActiveMemberListForCustomer', () => ({ code: '0', data }));
  const { text } = await openNamed('CustomerSelector', { as: 'mei' });
  expect(text()).toContain('Lee & Sons');
  expect(text()).not.toContain('Nobody');
});
