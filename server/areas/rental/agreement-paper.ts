import { cents, priceText } from '@app/core/entity/money';
import { typeLabel } from '@app/erp/entity/type-labels';
import { groupContractLines } from '@app/oas/entity/rental-contract-itm';
import { taxRows } from '@server/areas/orders/paper';
import { letterhead } from '@server/areas/partners/letterhead';
import { Call } from '@server/channel/call';
import { nameOfUser } from '@server/channel/users';
import { ReadonlyDocument } from '@server/documents/kind';
import { stateOnPaper } from '@server/documents/printing';
import { nonEmpty, Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { Row } from '@server/store/table';
import { sumRents } from './rents';
import { siteLines, withSiteContact } from './site-contact';
import { Agreement, Contract, contractLines, devices, Quota, quotaLines } from './tables';

type Machine = Omit<Row<typeof quotaLines>, 'rentalQuotaItmId' | 'rentalQuotaId'> & {
  subRentalContractItm?: Item[];
};

/** A product or a device. */
interface Item {
  prodName?: string;
  prodBrand?: string;
  prodModel?: string;
  qtyProd?: number;
}

export function quotaPaper(call: Call, document: ReadonlyDocument<Quota>): Paper {
  const { id: rentalQuotaId, record, store } = document;
  const words = new Wording(call.session.lang);
  const machines = store.find(quotaLines, { rentalQuotaId });
  const paper = agreementPaper(call, document, machines, [
    [words.say('Date'), words.day(record.quotaDate)],
    [words.say('Expired Date'), words.day(record.expireDate)],
  ]);
  return { ...paper, title: words.say('Rental Quotation') };
}

export function contractPaper(call: Call, document: ReadonlyDocument<Contract>): Paper {
  const { id: rentalContractId, record, store } = document;
  const words = new Wording(call.session.lang);
  const machines = groupContractLines(store.find(contractLines, { rentalContractId }));
  const { remarks = [], ...paper } = agreementPaper(call, document, machines, [
    [words.say('Date'), words.day(record.contractDate)],
    [words.say('Start Date'), words.day(record.startDate)],
    [words.say('End Date'), words.day(record.endDate)],
  ]);
  const installed = store.find(devices, { rentalContractId }).map((device) => {
    const { contactName, contactAddrVal } = withSiteContact(store, device);
    return nonEmpty(describeItem(device), contactAddrVal, contactName).join(' · ');
  });
  if (installed.length) {
    remarks.unshift([words.say('Equipment installation details'), installed.join('\n')]);
  }
  // The approved terms are printed while a change of them waits.
  const state = stateOnPaper(call, document);
  return { ...paper, title: words.say('Rental Contract'), state, remarks };
}

function agreementPaper<R extends Agreement>(
  call: Call,
  { kind, id, record, store }: ReadonlyDocument<R>,
  machines: Machine[],
  dates: Paper['facts'],
): Omit<Paper, 'title'> {
  const words = new Wording(call.session.lang);
  const address = siteLines(store, { type: kind.addresses![0], owner: id });
  const operator = nameOfUser(store, record.operator || record.userId);
  return {
    company: letterhead(call, store, record.owner),
    reference: record.custRef,
    addresses: [{ label: words.say('Customer'), name: record.toName, lines: address }],
    facts: [...dates, ...terms(words, record), [words.say('Operator'), operator]],
    columns: [
      { heading: words.say('Machine Model'), kind: 'text' },
      { heading: words.say('Qty.'), kind: 'quantity' },
      { heading: words.say('Rental Fee'), kind: 'amount' },
      { heading: words.say('Amount'), kind: 'amount' },
    ],
    lines: machines.map((line) => [
      describeMachine(words, line),
      line.qtyProd,
      line.mnyRent,
      line.qtyProd * line.mnyRent,
    ]),
    totals: totals(call, words, machines, record.curr),
    remarks: words.remarks(record.rmk),
  };
}

function terms(words: Wording, record: Agreement): Paper['facts'] {
  const { kind, billCycle, rentalPeriod, termDays, mnyDeposit, a3ToA4, a3ToA4Color } = record;
  const deposit = cents(mnyDeposit).toLocaleString('en', { minimumFractionDigits: 2 });
  return [
    [words.say('Contract Type'), words.say(typeLabel('rentalContract', kind))],
    [words.say('Billing Cycle'), `${billCycle} ${words.say('Month Unit')}`],
    [words.say('Rental Period'), `${rentalPeriod} ${words.say('Month Unit')}`],
    [words.say('Terms Cycle'), `${termDays} ${words.say('Days')}`],
    [words.say('Deposit Fee'), `${record.curr} ${deposit}`],
    [words.say('1 A3 B/W'), `${a3ToA4} ${words.say('A4 B/W')}`],
    [words.say('1 A3 Color'), `${a3ToA4Color} ${words.say('A4 Color')}`],
  ];
}

/** The model, with its pages, its products and its remark on further lines. */
function describeMachine(words: Wording, line: Machine): string {
  const pages = (size: string, free: number, rate: number) =>
    free + rate > 0 &&
    `${size}: ${words.say('Free Total/Station')} ${free.toLocaleString('en')}` +
      ` · ${words.say('Over Rate/Station')} ${priceText(rate)}`;
  return nonEmpty(
    line.prodName,
    pages(words.say('A4 B/W'), line.qtyBlack, line.mnyOverBlack),
    pages(words.say('A4 Color'), line.qtyColor, line.mnyOverColor),
    ...(line.subRentalContractItm ?? []).map(describeItem),
    line.rmk,
  ).join('\n');
}

/** "2 × Mono Copier A4, Quillstone, QM-220" */
function describeItem({ qtyProd, prodName, prodBrand, prodModel }: Item): string {
  return `${qtyProd} × ${nonEmpty(prodName, prodBrand, prodModel).join(', ')}`;
}

function totals(call: Call, words: Wording, machines: Machine[], curr: string): Paper['totals'] {
  const { lines, net, tax, total } = sumRents(call, machines);
  return [[words.say('Subtotal'), net], ...taxRows(words, lines, tax), words.total(curr, total)];
}
