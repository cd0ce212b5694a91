import { Directive, inject } from '@angular/core';
import { qrCodeOutline } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { ProdSerialNumLog } from '@app/pms/entity/prod-serial-num-log';
import { ProdSerialNumLogService } from '@app/pms/service/prod-serial-num-log-service';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { BarcodeScanner } from '../page/barcode-scanner';

/** The serial numbers of a stock record, a batch or a delivery order: `serial-number-list.html`. */
@Directive()
export abstract class SerialNumberList extends WholeListPage<ProdSerialNumLog> {
  private readonly scanner = inject(BarcodeScanner);
  protected readonly prodSerialNumLogService = inject(ProdSerialNumLogService);
  protected readonly icons = { qrCodeOutline };
  protected readonly editProdSerialNum = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.PRODSERIALNUMEDIT,
  );

  /** Adds a scanned serial number. A list without this has no scan button. */
  protected register?(serialNum: string): Reply;

  protected get canScan(): boolean {
    return this.editProdSerialNum && !!this.register;
  }

  async openScanProdSerialNum(): Promise<void> {
    const serialNum = await this.scanner.scan();
    if (serialNum && this.register) await this.changeAndRefresh(this.register(serialNum));
  }
}
