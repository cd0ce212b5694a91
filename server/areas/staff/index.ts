import { Domain } from '@server/areas/domain';
import { pickerActions } from './lists';

export const staffDomain: Domain = {
  actions: {
    staff: [pickerActions],
  },
};
