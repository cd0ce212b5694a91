/*
 * Joins the settings actions, tables and starter rows into one domain. The keys are the first part
 * of an action's path: `updateSystemInfo` is called as `system/updateSystemInfo`, and three areas
 * share that prefix.
 */
import { Domain } from '@server/areas/domain';
import { categoryActions, departmentActions, projectCategoryActions } from './categories';
import { bankActions, financeListActions } from './finance-lists';
import { hrSettingActions } from './hr-settings';
import { sequenceActions } from './sequences';
import { settingsListActions } from './settings-lists';
import { starter } from './starter';
import * as tables from './tables';

export const settingsDomain: Domain = {
  actions: {
    bank: [bankActions],
    confighr: [departmentActions],
    mny: [financeListActions],
    prj: [projectCategoryActions],
    prod: [categoryActions],
    system: [settingsListActions, hrSettingActions, sequenceActions],
  },
  tables,
  starter,
};
