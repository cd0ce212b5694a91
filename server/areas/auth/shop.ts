import { SystemParam } from '@app/core/entity/system-param';
import { Prod } from '@app/pms/entity/prod';
import { editions } from '@server/areas/company/editions';
import { anybody, Area } from '@server/channel/action';
import { Call } from '@server/channel/call';

/** What the sign-in and registration screens offer before there is a session. */
export const shopActions: Area = anybody({
  getSystemProdDemoAccountList,
});

/** The editions to register for, and the demo accounts named in the settings. */
function getSystemProdDemoAccountList(call: Call): { Prod: Partial<Prod>[] } {
  const owner = SystemParam.APP_PROD_OWNER;
  return {
    Prod: [
      ...editions.map(({ kind, name }) => ({ name: call.say(name), num1: kind, owner })),
      ...demoAccounts(call).map(({ name, userName, password }) => ({
        name,
        text2: userName,
        text3: password,
      })),
    ],
  };
}

/** If the settings name no country, the caller's language decides it. */
function demoAccounts({ session }: Call) {
  const { APP_LOC, APP_DEMO_ACCOUNTS } = SystemParam;
  const country = session.lang.startsWith('zh') ? 'CN' : 'SG';
  return APP_DEMO_ACCOUNTS[APP_LOC] ?? APP_DEMO_ACCOUNTS[country] ?? [];
}
