/*
 * Answers getPrjList with a list of the rows in prjs.
 */
import { Area, list } from '../channel/area';
import { prjs } from '../store/tables/pms';

export const projects: Area = {
  getPrjList: list(prjs),
};
