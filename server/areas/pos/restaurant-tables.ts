import { Area, signedIn } from '@server/channel/action';
import { byId, list } from '@server/channel/standard-actions';
import { resources } from './tables';

/** The tables of a restaurant. */
export const tableActions: Area = signedIn({
  getTableListWithChecking: list(resources),
  getResourceById: byId(resources),
});
