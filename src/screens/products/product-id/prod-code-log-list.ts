/*
 * Lists the log lines of one product ID in one of two views: the public log, or the whole log
 * ordered by creation date, latest first. The flag `showsAll` chooses the view and `fetch` reads
 * it, so a switch sets the flag before it loads. A subclass supplies `prodCodeId` and may narrow
 * which lines can be checked.
 */
import { Directive, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { ProdCodeLog } from '@app/pms/entity/prod-code-log';
import { ProdCodeLogService } from '@app/pms/service/prod-code-log-service';
import { RowOption } from '@screens/base/list/row-option';
import { WholeListPage } from '@screens/base/list/whole-list-page';

/** The log of one product ID. Its template is `prod-code-log-list.html`. */
@Directive()
export abstract class ProdCodeLogList extends WholeListPage<ProdCodeLog> {
  private readonly service = inject(ProdCodeLogService);
  private readonly funcService = inject(FuncService);

  /**
   * Must stay below `funcService`, because field initialisers run from top to bottom.
   */
  private readonly audit = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.PRODCODE_AUDIT);
  protected readonly checkAllData = this.funcService.checkCurrWebSiteFuncByVal(
    FuncParam.PRODCODE_CHECK_ALL_DATA,
  );
  protected readonly refresher = { load: () => this.loadingCurrProdCodeLogData() };
  private showsAll = false;
  override readonly options: RowOption<ProdCodeLog>[] = [
    {
      text: 'Checking',
      // Without the audit function no line offers this. With it, a subclass that lacks
      // `isCheckable` yields undefined, which becomes true.
      show: (line) => this.audit && (this.isCheckable?.(line) ?? true),
      run: (line) => this.auditProdCodeLog(line),
    },
  ];

  protected abstract get prodCodeId(): number;
  /** A screen without this offers to check every line. */
  protected isCheckable?(line: ProdCodeLog): boolean;

  override ionViewWillEnter(): void {
    // An id of 0 closes the screen before the base class gets to load anything.
    if (this.prodCodeId > 0) super.ionViewWillEnter();
    else void this.close();
  }

  /** Goes back to the public log. */
  loadingCurrProdCodeLogData(): Promise<void> {
    // In the public view already, a refresh is enough. Otherwise the flag has to be cleared first,
    // or `fetch` would read the whole log again.
    if (!this.showsAll) return this.refresh();
    this.showsAll = false;
    return this.load();
  }

  showAllProdCodeLogData(): Promise<void> {
    this.showsAll = true;
    return this.load();
  }

  protected fetch() {
    const query = { ...new ProdCodeLog(), prodCodeId: this.prodCodeId };
    return this.showsAll
      ? this.service.getProdCodeLogList({ ...query, ordering: ' prodCodeLog.crtDate DESC' })
      : this.service.getProdCodeLogListForPublic(query);
  }

  private async auditProdCodeLog(line: ProdCodeLog): Promise<void> {
    await this.run(this.service.auditProdCodeLogListByAttr(line));
  }
}
