import { FuncParam } from '@app/core/entity/func-param';
import { onlinePayModes } from '@server/areas/cross-company';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';

export const onlinePaymentActions: Area = requireRight(
  [FuncParam.AMDIN_ACCOUNT, FuncParam.MODULE_CUST, FuncParam.WEBSITEMGT, FuncParam.PAYEDIT],
  { getCompanyOnlinePaymentListByOwner },
);

/** How another company can be paid online. */
function getCompanyOnlinePaymentListByOwner(call: Call) {
  return { SystemInfo: onlinePayModes(call, call.number('systemInfo.ext1')).find() };
}
