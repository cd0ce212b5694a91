import { SummaryList } from '@screens/reports/summary/summary-list';
import { TotalList } from '@screens/shared/document/total-list';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { ReportDate } from '@screens/shared/report/report-date';

/** What the templates of the summaries use. */
export const summaryKit = [kit, FooterBar, ReportDate, SummaryList, TotalList] as const;
