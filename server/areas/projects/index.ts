/*
 * Bundles the actions, tables and demo data of projects into one domain object.
 */
import { Domain } from '@server/areas/domain';
import { demo } from './demo';
import { projectActions } from './projects';
import * as tables from './tables';

/**
 * The key prj is the first half of action names such as prj/createPrj, so renaming it would break
 * their callers.
 */
export const projectsDomain: Domain = {
  actions: {
    prj: [projectActions],
  },
  tables,
  demo,
};
