import { systemInfos } from '@server/areas/settings/tables';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';

export const onlinePaymentActions: Area = signedIn({ getCompanyOnlinePaymentListByOwner });

/** How another company can be paid online. */
function getCompanyOnlinePaymentListByOwner(call: Call) {
  const payee = call.store.of(call.number('systemInfo.ext1'));
  return { SystemInfo: payee.find(systemInfos, { list: 'onlinePayment' }) };
}
