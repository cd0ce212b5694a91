import { TypeParam } from '@app/core/entity/type-param';
import { systemInfos } from '@server/areas/settings/tables';
import { DemoUsers } from '@server/demo/demo-user';

/** The provider of the system can be paid online. */
export function demo(user: DemoUsers): void {
  user('provider').store.insert(systemInfos, {
    list: 'onlinePayment',
    val2: String(TypeParam.ONLINE_PAYMENT_T_ALIPAY),
    text1: 'Alipay',
  });
}
