import { Injectable } from '@angular/core';
import { registerPlugin } from '@capacitor/core';

/** The native plugin around the payment app's SDK. A phone build has to add it. */
interface PaymentKit {
  pay(options: { order: Record<string, string | undefined> }): Promise<{ resultStatus: string }>;
}

const alipay = registerPlugin<PaymentKit>('Alipay');

/** The payment apps on the phone. */
@Injectable({ providedIn: 'root' })
export class PayApps {
  /** Lets the user pay an order in the app, and answers what it says. Fails where there is none. */
  async payByAlipay(order: Record<string, string | undefined>): Promise<string> {
    return (await alipay.pay({ order })).resultStatus;
  }
}
