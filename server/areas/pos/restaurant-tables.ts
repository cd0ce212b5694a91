import { FuncParam } from '@app/core/entity/func-param';
import { Area, requireRight } from '@server/channel/action';
import { byId, list } from '@server/channel/standard-actions';
import { resources } from './tables';

/** The tables of a restaurant. */
export const tableActions: Area = requireRight([FuncParam.POS, FuncParam.RESOURCEMGT], {
  getTableListWithChecking: list(resources),
  getResourceById: byId(resources),
});
