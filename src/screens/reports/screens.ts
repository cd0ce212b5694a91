export const screens = {
  ReportHome: () => import('./menu/report-home').then((m) => m.ReportHome),
};
