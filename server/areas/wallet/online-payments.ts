import { FuncParam } from '@app/core/entity/func-param';
import { providerPayModes, systemProvider } from '@server/areas/cross-company';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';

export const onlinePaymentActions: Area = requireRight([FuncParam.AMDIN_ACCOUNT], {
  getCompanyOnlinePaymentListByOwner,
});

/** How a top-up can be paid. No company but the provider takes any. */
function getCompanyOnlinePaymentListByOwner(call: Call) {
  const isProvider = call.number('systemInfo.ext1') === systemProvider(call).entId;
  return { SystemInfo: isProvider ? providerPayModes(call).find() : [] };
}
