import { TypeParam } from '@app/core/entity/type-param';
import { addOnlinePayMode } from '@server/areas/settings/settings-lists';
import { DemoUsers } from '@server/demo/demo-user';

/** The provider of the system can be paid online. */
export function demo(user: DemoUsers): void {
  addOnlinePayMode(user('provider').store, TypeParam.ONLINE_PAYMENT_T_ALIPAY, 'Alipay');
}
