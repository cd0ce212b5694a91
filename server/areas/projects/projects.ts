import { Area, signedIn } from '@server/channel/action';
import { list } from '@server/channel/standard-actions';
import { prjs } from './tables';

export const projectActions: Area = signedIn({
  getPrjList: list(prjs),
});
