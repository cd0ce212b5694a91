import { FigureLine } from '@screens/reports/figure-line';
import { RelReportBar } from '@screens/reports/relation/rel-report-bar';
import { TotalList } from '@screens/shared/document/total-list';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';

/** What the templates of the relation reports use. */
export const relReportKit = [kit, FigureLine, FooterBar, RelReportBar, TotalList] as const;
