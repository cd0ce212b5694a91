/*
 * Holds what lists of product IDs share: narrowing by a scan, resetting by a pull, and deleting.
 * Scan and pull both end in `narrowTo`, which keeps the current code in `scanned`. Subclasses say
 * how a piece is fetched, named, opened and deleted.
 */
import { Directive, inject } from '@angular/core';
import { qrCodeOutline } from 'ionicons/icons';
import { Reply } from '@app/core/entity/result';
import { isDeleteable } from '@app/core/entity/status-rules';
import { StatusKind } from '@app/erp/entity/status-labels';
import { ProdCode } from '@app/pms/entity/prod-code';
import { ProdCodePool } from '@app/pms/entity/prod-code-pool';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';

/** Product IDs page by page, which a scan narrows to one. Its template is `prod-code-list.html`. */
@Directive()
export abstract class ProdCodeList<T extends ProdCode | ProdCodePool> extends ListPage<T, void, T> {
  private readonly scanner = inject(BarcodeScanner);
  protected readonly icons = { qrCodeOutline };
  /**
   * Stands in for the list's own loader when the user pulls, so that the scan is dropped as well.
   */
  protected readonly refresher = { load: () => this.refreshProdCodeList() };

  protected abstract readonly statusKind: StatusKind;
  /** The code to which the list is narrowed; empty for all. */
  protected scanned = '';
  override readonly options: RowOption<T>[] = [
    {
      text: 'Delete',
      color: 'danger',
      show: ({ stat }) => isDeleteable(stat),
      // The list is loaded again after a deletion.
      run: (piece) => this.changeAndLoad(this.deleteProdCode(piece)),
    },
  ];

  protected abstract codeOf(piece: T): string | undefined;
  protected abstract selectCurrProdCode(piece: T): Promise<unknown>;
  protected abstract deleteProdCode(piece: T): Reply;

  /** Pulling the list down forgets the scan. */
  refreshProdCodeList(): Promise<void> {
    return this.narrowTo('');
  }

  async openScanAction(): Promise<void> {
    const code = await this.scanner.scan();
    // A scan that yields no code leaves the list as it is.
    if (code) await this.narrowTo(code);
  }

  private narrowTo(code: string): Promise<void> {
    // An unchanged code only refreshes: pulling an unnarrowed list compares '' with ''. A new code
    // is stored before loading, so that a fetch which reads `scanned` sees it.
    if (code === this.scanned) return this.refresh();
    this.scanned = code;
    return this.load();
  }
}
