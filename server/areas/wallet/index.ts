import { Domain } from '@server/areas/domain';
import { demo } from './demo';
import { onlinePaymentActions } from './online-payments';

export const walletDomain: Domain = {
  actions: {
    system: [onlinePaymentActions],
  },
  demo,
};
