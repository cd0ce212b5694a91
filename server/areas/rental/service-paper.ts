/*
 * Turns a service order into the contents of its printed report. It gathers the order, its device
 * line, parts and site address from the document's store, words them in the language of the
 * session, and returns plain data for the printing. The parts and their total come from
 * service-lines, so the paper adds up the same rows that it lists.
 */
import { typeLabel } from '@app/erp/entity/type-labels';
import { SERVICE_NOTES, SERVICE_TIMES } from '@app/oas/entity/rental-service';
import { METERS } from '@app/oas/entity/rental-service-itm';
import { homeCurr } from '@server/areas/company/profile';
import { letterhead } from '@server/areas/partners/letterhead';
import { Call } from '@server/channel/call';
import { nameOfUser } from '@server/channel/users';
import { findAddress } from '@server/documents/addresses';
import { ReadonlyDocument } from '@server/documents/kind';
import { nonEmpty, Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { readingDate } from './readings';
import { deviceLineOf, partsOf, partsTotal } from './service-lines';
import { serviceContactKey, siteLines } from './site-contact';
import { ServiceOrder } from './tables';

type Pair = [label: string, text: string];

/** The report of a visit: the device with its meters, the times, the parts and the work. */
export function servicePaper(call: Call, document: ReadonlyDocument<ServiceOrder>): Paper {
  const { id, record: order, store } = document;
  const words = new Wording(call.session.lang);
  // Pairs with an empty text are dropped, label and all, so the paper shows no blank facts. Labels
  // are put into words here, so callers pass them untranslated.
  const filled = (pairs: Pair[]) =>
    pairs.filter(([, text]) => text).map(([label, text]): Pair => [words.say(label), text]);
  const device = deviceLineOf(store, id);
  const parts = partsOf(store, id);
  // An unread meter is 0 or empty and becomes an empty text, which filled drops. The number format
  // is fixed to English: 12345 prints as 12,345 in any language.
  const deviceFacts = filled([
    ['Serial Number', device.prodSerialNum],
    ...METERS.map(({ field, label }): Pair => [
      label,
      device[field] ? device[field].toLocaleString('en') : '',
    ]),
  ]);
  // For a time stored as 2001-03-01 09:30:00, slice(10, 16) gives the hour and minute with the
  // space before them, ready to follow the worded day. The remark is the order's own rmk. The memo
  // saved along with the form is kept elsewhere and must stay off this paper, which the customer's
  // address heads.
  return {
    company: letterhead(call, store, order.owner),
    title: words.say('Service Order'),
    reference: order.custRef,
    facts: filled([
      ['Reading Date', words.day(readingDate(store, order))],
      ['Engineer', nameOfUser(store, order.engineer)],
      ...SERVICE_TIMES.map(({ field, label }): Pair => [
        label,
        words.day(order[field]) + order[field].slice(10, 16),
      ]),
    ]),
    addresses: [
      {
        label: words.say('Customer'),
        name: order.toName,
        lines: siteLines(findAddress(store, serviceContactKey(id))),
      },
      {
        label: words.say('Device'),
        name: device.prodName,
        lines: nonEmpty(
          nonEmpty(device.prodBrand, device.prodModel).join(' '),
          ...deviceFacts.map((fact) => fact.join(': ')),
        ),
      },
    ],
    columns: [
      { heading: words.say('Service Item'), kind: 'text' },
      { heading: words.say('Qty.'), kind: 'quantity' },
      { heading: words.say('Price'), kind: 'price' },
      { heading: words.say('Amount'), kind: 'amount' },
    ],
    lines: parts.map(({ prodName, rmk, qtyProd, price, mny }) => [
      nonEmpty(prodName, rmk).join('\n'),
      qtyProd,
      price,
      mny,
    ]),
    totals: [words.total(homeCurr(store), partsTotal(store, id))],
    remarks: filled([
      ['Service Type', words.say(typeLabel('rentalService', order.kind))],
      ['Service Requirement', order.kindDesc],
      ...SERVICE_NOTES.map(({ field, label }): Pair => [label, order[field]]),
      ['Remark', order.rmk],
    ]),
  };
}
