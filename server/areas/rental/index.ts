import { Domain } from '@server/areas/domain';
import * as tables from './tables';

export const rentalDomain: Domain = {
  actions: {
    rental: [],
  },
  tables,
  documents: [],
};
