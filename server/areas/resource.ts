import { Area, byId, list } from '../channel/area';
import { resources } from '../store/tables/oms';

/** The tables of a restaurant. */
export const resource: Area = {
  getTableListWithChecking: list(resources),
  getResourceById: byId(resources),
};
