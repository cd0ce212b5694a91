import { TestBed } from '@angular/core/testing';
import { SystemParam } from '@app/core/entity/system-param';
import { AppDataService } from '@app/erp/service/app-data-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { LoginSGPage } from '@screens/auth/login/login-sg-page';
import { changeNextReply } from '@testing/awkward-replies';
import { open, openNamed } from '@testing/open';

const mei = { userName: 'mei', password: 'demo' };

it('signs in with a session that has no language, and without a list of rights', async () => {
  const { screen, navigation } = await open(LoginSGPage);
  changeNextReply('user/userLoginByCompanyFromApp', ({ code, data }) => ({
    code,
    data: data?.replace(/"lang":"\w+"/, '"lang":null'),
  }));
  changeNextReply('system/getRoleFuncListByValList', () => ({ code: '0', data: '{}' }));
  await screen.login(mei);
  expect(navigation.restart).toHaveBeenCalledWith('TabsPage');
  expect(SystemParam.APP_DEF_LANG).toBe('en_SG');
});

it('tells a lost request as a time-out, and a fault of the app as what it is', async () => {
  const { screen, dialogs } = await open(LoginSGPage);
  vi.spyOn(console, 'error').mockReturnValueOnce().mockReturnValueOnce();
  vi.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await screen.login(mei);
  vi.spyOn(TestBed.inject(AppDataService), 'initAppData').mockRejectedValueOnce(new TypeError());
  await screen.login(mei);
  expect(dialogs.alertError.mock.calls).toEqual([['Request timeout'], ['Something went wrong']]);
});

it.each([
  [undefined, 'Save successfully'],
  ['[SO-1] has been saved', '[SO-1] has been saved'],
])('closes a form whose save is answered with %j', async (data, toast) => {
  const params = { prodTrans: new ProdTrans(), transBillAddr: new TransfAddr() };
  const { screen, dialogs, navigation } = await openNamed('OrderBillEdit', { as: 'mei', params });
  changeNextReply('trans/saveProdTransBillInfo', () => ({ code: '0', data }));
  await screen.saveAndClose();
  expect(dialogs.showSuccess.mock.calls).toEqual([[toast]]);
  expect(navigation.close).toHaveBeenCalled();
});

it('takes a list by its name, and shows it although a row has no name', async () => {
  const Member = [{ fullName: null }, { fullName: 'Lee &amp; Sons' }];
  const data = JSON.stringify({ Other: [{ fullName: 'Nobody' }], Member });
  changeNextReply('user/getActiveMemberListForCustomer', () => ({ code: '0', data }));
  const { text } = await openNamed('CustomerSelector', { as: 'mei' });
  expect(text()).toContain('Lee & Sons');
  expect(text()).not.toContain('Nobody');
});
