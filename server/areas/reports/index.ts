/*
 * Registers the reports' tables and actions; the sales behind a report are listed under `trans`,
 * not `report`.
 */
import { Domain } from '@server/areas/domain';
import { projectReportActions } from './project-report';
import { relationReportActions, reportedSalesActions } from './relation-reports';
import * as tables from './tables';

export const reportsDomain: Domain = {
  actions: {
    report: [relationReportActions, projectReportActions],
    trans: [reportedSalesActions],
  },
  tables,
};
