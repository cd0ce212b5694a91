import { Domain } from '@server/areas/domain';
import { deliveryActions } from './deliveries';

export const deliveriesDomain: Domain = {
  actions: {
    transf: [deliveryActions],
  },
};
