import { inject, Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Dialogs } from '@screens/base/dialogs/dialogs';

/** The plugin's code for a scan that the user has cancelled. */
const CANCELLED = 'OS-PLUG-BARC-0006';

/** Reads a code with the phone's camera; in a browser it is typed or pasted. */
@Injectable({ providedIn: 'root' })
export class BarcodeScanner {
  private readonly dialogs = inject(Dialogs);

  /** The text of one code, or undefined if the user cancels. */
  async scan(): Promise<string | undefined> {
    const text = Capacitor.isNativePlatform()
      ? await this.scanWithCamera()
      : (await this.dialogs.prompt('Barcode'))?.trim();
    return text || undefined;
  }

  private async scanWithCamera(): Promise<string | undefined> {
    const { CapacitorBarcodeScanner, CapacitorBarcodeScannerTypeHint: Hint } =
      await import('@capacitor/barcode-scanner');
    try {
      return (await CapacitorBarcodeScanner.scanBarcode({ hint: Hint.ALL })).ScanResult;
    } catch (error) {
      const { code, message } = error as { code: string; message: string };
      if (code !== CANCELLED) void this.dialogs.alertError(message);
      return undefined;
    }
  }
}
