/*
 * Takes a product code by scan or by typing and posts it with a log entry. Entering the screen
 * starts a search for the position, and a position that is found goes into that log entry. A scan
 * fills the same record as the input and, while `isAutoRegister` is on, registers at once.
 */
import { Component, inject } from '@angular/core';
import { IonInput } from '@ionic/angular/ion-input';
import { qrCodeOutline } from 'ionicons/icons';
import { Place } from '@app/core/device/place';
import { ProdCode } from '@app/pms/entity/prod-code';
import { ProdCodeLog } from '@app/pms/entity/prod-code-log';
import { ProdCodeService } from '@app/pms/service/prod-code-service';
import { SessionPage } from '@screens/base/page/session-page';
import { FormSwitch } from '@screens/shared/form/form-switch';
import { TypingStart } from '@screens/shared/form/typing-start';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { FooterBar } from '@screens/shared/page/footer-bar';
import { kit } from '@screens/shared/page/kit';

/** Registers product IDs one at a time, with the phone's position if it is known by then. */
@Component({
  selector: 'prod-code-register',
  templateUrl: './prod-code-register.html',
  imports: [FooterBar, FormSwitch, IonInput, kit, TypingStart],
})
export class ProdCodeRegister extends SessionPage {
  private readonly prodCodeService = inject(ProdCodeService);
  private readonly scanner = inject(BarcodeScanner);
  private readonly place = new Place();
  protected readonly icons = { qrCodeOutline };

  readonly currProdCode = Object.assign(new ProdCode(), { code: '' });
  isAutoRegister = true;
  /**
   * One log entry serves every registration on this screen, so a position found once goes along
   * with all later ones.
   */
  private readonly currProdCodeLog = new ProdCodeLog();

  async ionViewDidEnter(): Promise<void> {
    await this.place.locate();
    // Without a position `text1` stays as it was. A code registered before `locate` has finished
    // goes out without it.
    if (this.place.text) this.currProdCodeLog.text1 = this.place.text;
  }

  async openScanProd(): Promise<void> {
    const code = await this.scanner.scan();
    // A scan that yields no code leaves the earlier code in place and registers nothing.
    if (!code) return;
    this.currProdCode.code = code;
    if (this.isAutoRegister) await this.registerProdCode();
  }

  async registerProdCode(): Promise<void> {
    const { code } = this.currProdCode;
    // The code is kept afterwards, so registering again posts the same code again.
    await this.run(
      this.prodCodeService.registerProdCodeListWithProdCodeLogAttr(code, this.currProdCodeLog),
    );
  }
}
