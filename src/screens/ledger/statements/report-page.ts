import { Directive, inject, OnInit } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { MessageText } from '@app/erp/entity/message-text';
import { PrintService } from '@app/erp/service/print-service';
import { getRandom } from '@app/erp/util/data-display';
import { ReportService } from '@app/rms/service/report-service';
import { RowOption } from '@screens/base/list/row-option';
import { RecordPage } from '@screens/base/page/record-page';

/** Figures that are read when the screen opens, and again when the user asks for others. */
@Directive()
export abstract class ReportPage<T extends object> extends RecordPage<T> implements OnInit {
  protected readonly printService = inject(PrintService);
  protected readonly reportService = inject(ReportService);
  /** The entries of its `action-menu`. */
  readonly options: RowOption<T>[] = [];

  ngOnInit(): void {
    void this.generateReportData();
  }

  /** Reads the report anew. The former figures go at once, so they never pass for the new ones. */
  generateReportData(): Promise<void> {
    this.loader.clear();
    return this.load();
  }

  /** Waits for the server to work the figures out, and then reads them. */
  protected async calculate(reply: Reply): Promise<void> {
    if (await this.run(reply, undefined, MessageText.m_processing_report))
      await this.generateReportData();
  }

  /** Fetches a PDF and shows it. Its file name begins with `name`. */
  protected print(address: string, name: string): Promise<void> {
    return this.openPdf(address, `${name}_${getRandom()}.pdf`);
  }
}
