import { FigureLine } from '@screens/reports/figure-line';
import { ReportDate } from '@screens/reports/report-date';
import { TotalList } from '@screens/shared/document/total-list';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';
import { AmountRow } from '@screens/shared/report/amount-row';

/** What the templates of the reports use. */
export const reportKit = [kit, AmountRow, FigureLine, FooterBar, ReportDate, TotalList] as const;
