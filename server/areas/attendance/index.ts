import { Domain } from '@server/areas/domain';
import { demo } from './demo';
import { planningActions } from './planning';
import * as tables from './tables';

export const attendanceDomain: Domain = {
  actions: {
    schedule: [planningActions],
  },
  tables,
  demo,
};
