import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { UNEXPECTED_FAILURE } from '@app/core/entity/result';
import { LanguageService } from '@app/core/service/language-service';
import { ignoreSecondTap } from '@screens/base/dialogs/second-tap';
import { Dialogs } from '@screens/base/dialogs/dialogs';

/** The plugin's codes. */
const CANCELLED = 'OS-PLUG-BARC-0006';
const NO_ACCESS = 'OS-PLUG-BARC-0007';

/** Reads a code with the phone's camera; in a browser it is typed or pasted. */
@Injectable({ providedIn: 'root' })
export class BarcodeScanner {
  private readonly dialogs = inject(Dialogs);
  private readonly language = inject(LanguageService);

  /** The text of one code, or undefined if the user cancels. */
  async scan(): Promise<string | undefined> {
    // The camera takes a moment to open, and a second one would open behind it.
    ignoreSecondTap();
    const text = Capacitor.isNativePlatform()
      ? await this.scanWithCamera()
      : (await this.dialogs.prompt('Barcode'))?.trim();
    return text || undefined;
  }

  private async scanWithCamera(): Promise<string | undefined> {
    const { CapacitorBarcodeScanner, CapacitorBarcodeScannerTypeHint: Hint } =
      await import('@capacitor/barcode-scanner');
    try {
      const { ScanResult } = await CapacitorBarcodeScanner.scanBarcode({
        hint: Hint.ALL,
        cancelButtonAccessibilityLabel: this.language.text('Cancel'),
        torchButtonOnAccessibilityLabel: this.language.text('The light is on'),
        torchButtonOffAccessibilityLabel: this.language.text('The light is off'),
      });
      return ScanResult;
    } catch (error) {
      const { code } = error as { code?: string };
      if (code === NO_ACCESS)
        void this.dialogs.alertError('Please allow the camera for this app in your phone settings');
      else if (code !== CANCELLED) void this.dialogs.alertError(UNEXPECTED_FAILURE);
      return undefined;
    }
  }
}
