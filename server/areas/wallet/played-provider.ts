import { renderSVG } from 'uqr';
import { anybody, Area, download, FileAnswer } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { OneTimeCodes } from './one-time-codes';

/*
 * No payment provider can be reached from here, so this server plays one. No money moves: opening
 * the address of a charge pays it, and a customer's payment code comes from a page.
 */

export interface Charge {
  mny: number;
  /** Records the payment, or refuses it if what was charged is no longer open. */
  settle(): void;
}

const charges = new OneTimeCodes<Charge & { origin: string }>();
const customerCodes = new OneTimeCodes<true>();

/** The pages that the payer opens in a browser. */
export const playedProviderPages: Area = anybody({
  pay: download(pay),
  customerCode: download(showCustomerCode),
});

/** Asks for a payment, and tells the payer the address at which to make it. */
export function openCharge(call: Call, charge: Charge): { code: string; address: string } {
  const code = charges.issue({ ...charge, origin: call.origin });
  const address = addressOf(call.origin, code);
  call.send('the payer', `The payment is only played. To pay ${charge.mny}, open ${address}`);
  return { code, address };
}

/** The picture of an open charge's address. */
export function chargeQrCode(code: string): FileAnswer {
  const { origin } = charges.find(code) ?? refuse('This was not found');
  return new FileAnswer('image/svg+xml', Buffer.from(qrCode(addressOf(origin, code))));
}

/** Pays with a code that the customer shows. It stays good if the payment is refused. */
export function chargeCustomerCode(code: string, charge: Charge): void {
  if (!customerCodes.find(code)) refuse('This payment code is not valid');
  charge.settle();
  customerCodes.useUp(code);
}

function pay(call: Call): FileAnswer {
  const code = call.text('code');
  const charge = charges.find(code) ?? refuse('This payment code is not valid');
  charge.settle();
  charges.useUp(code);
  return page(call, `<h1>${charge.mny.toFixed(2)}</h1><p>${call.say('Payment successfully')}</p>`);
}

function showCustomerCode(call: Call): FileAnswer {
  const code = customerCodes.issue(true);
  return page(call, `${qrCode(code)}<h2>${code}</h2>`);
}

function addressOf(origin: string, code: string): string {
  return `${origin}/played/pay.action?code=${code}`;
}

function qrCode(text: string): string {
  return renderSVG(text, { border: 4 });
}

/** `content` is markup, so it must hold no text from a form or a record. */
function page(call: Call, content: string): FileAnswer {
  const note = call.say('This payment is only played: no money moves');
  const html = `<!doctype html>
    <meta name="viewport" content="width=device-width">
    <title>${note}</title>
    <body style="max-width: 20em; margin: 3em auto; font-family: sans-serif; text-align: center">
    ${content}<p>${note}</p>`;
  return new FileAnswer('text/html; charset=utf-8', Buffer.from(html));
}
