/*
 * Turns a rental quotation or contract into the paper that is printed for the customer. Both
 * printers choose the site address, the machine lines and the dates, then hand them to one shared
 * builder, which adds the letterhead, the terms, the table and the totals. A quotation is printed
 * from its stored record, while a contract first goes through ContractInForce, so that its head,
 * lines, devices and addresses come from the same version. Nothing here writes to the store, and
 * the caller gets plain data with texts in the language of the session.
 */
import { cents, priceText } from '@app/core/entity/money';
import { TypeParam } from '@app/core/entity/type-param';
import { typeLabel } from '@app/erp/entity/type-labels';
import { groupContractLines } from '@app/oas/entity/rental-contract-itm';
import { TransfAddr } from '@app/wms/entity/transf-addr';
import { taxRows } from '@server/areas/orders/paper';
import { letterhead } from '@server/areas/partners/letterhead';
import { Call } from '@server/channel/call';
import { nameOfUser } from '@server/channel/users';
import { findAddress } from '@server/documents/addresses';
import { ReadonlyDocument } from '@server/documents/kind';
import { stateOnPaper } from '@server/documents/printing';
import { nonEmpty, Wording } from '@server/documents/wording';
import { Paper } from '@server/print/paper';
import { Row } from '@server/store/table';
import { ContractInForce } from './approved-contracts';
import { sumRents } from './rents';
import { siteLines, withSiteContact } from './site-contact';
import { Agreement, Contract, Device, Quota, quotaLines } from './tables';

/**
 * Leaves out the two ids of a quotation line, so that grouped contract lines fit the same builder.
 * Only those bring products in subRentalContractItm.
 */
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

/**
 * The line items are read straight from the store, so a quotation shows its present state whatever
 * its approval says.
 */
export function quotaPaper(call: Call, document: ReadonlyDocument<Quota>): Paper {
  const { id: rentalQuotaId, record, store } = document;
  const words = new Wording(call.session.lang);
  const machines = store.find(quotaLines, { rentalQuotaId });
  const type = TypeParam.TRANSFADDR_T_RENTAL_QUOTA_CONTACT;
  const site = findAddress(store, { type, owner: rentalQuotaId });
  const paper = agreementPaper(call, document, site, machines, [
    [words.say('Date'), words.day(record.quotaDate)],
    [words.say('Expired Date'), words.day(record.expireDate)],
  ]);
  return { ...paper, title: words.say('Rental Quotation') };
}

/** Prints what has been agreed, also while a change of it waits. */
export function contractPaper(call: Call, document: ReadonlyDocument<Contract>): Paper {
  // Every later step reads from the contract in force and not from the document's record, or a
  // waiting change of rent or date would slip onto the paper.
  const words = new Wording(call.session.lang);
  const contract = new ContractInForce(document.store, document.record);
  // Replaces only the head. The builder and stateOnPaper then judge the agreed record, so a
  // contract whose change is waiting doesn't print as unapproved.
  const agreed = { ...document, record: contract.head };
  const { contractDate, startDate, endDate } = contract.head;
  const machines = groupContractLines(contract.lines);
  // Remarks are taken out with an empty list as default, since the installation details may have
  // to go in front even if there is no memo.
  const { remarks = [], ...paper } = agreementPaper(call, agreed, contract.site, machines, [
    [words.say('Date'), words.day(contractDate)],
    [words.say('Start Date'), words.day(startDate)],
    [words.say('End Date'), words.day(endDate)],
  ]);
  // Each device is paired with the address kept in the same version, so an address changed since
  // the approval doesn't show.
  const installed = contract.devices.map((device) =>
    describeDevice(device, contract.siteOf(device)),
  );
  // A contract without devices gets no heading for them.
  if (installed.length) {
    remarks.unshift([words.say('Equipment installation details'), installed.join('\n')]);
  }
  return {
    ...paper,
    title: words.say('Rental Contract'),
    state: stateOnPaper(call, agreed),
    remarks,
  };
}

/**
 * The builder leaves the title to its callers. The operator falls back to the record's user if
 * none is set, and the last column is quantity times rent: 2 machines at 100.5 give 201.
 */
function agreementPaper<R extends Agreement>(
  call: Call,
  { record, store }: ReadonlyDocument<R>,
  site: TransfAddr | undefined,
  machines: Machine[],
  dates: Paper['facts'],
): Omit<Paper, 'title'> {
  const words = new Wording(call.session.lang);
  const operator = nameOfUser(store, record.operator || record.userId);
  return {
    company: letterhead(call, store, record.owner),
    reference: record.custRef,
    addresses: [{ label: words.say('Customer'), name: record.toName, lines: siteLines(site) }],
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

/**
 * These facts follow the dates and stand before the operator. Periods are printed as a number and
 * a translated unit, so the stored numbers must be whole units of that kind.
 */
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
  // Gives false if both the free pages and the rate are zero, and nonEmpty then drops the line.
  // With 1500 free pages and a rate of 0.008 it prints "1,500" and the rate unrounded.
  const pages = (size: string, free: number, rate: number) =>
    free + rate > 0 &&
    `${size}: ${words.say('Free Total/Station')} ${free.toLocaleString('en')}` +
      ` · ${words.say('Over Rate/Station')} ${priceText(rate)}`;
  // A quotation line has no products, hence the empty list. The line breaks made here separate the
  // parts within a single table cell.
  return nonEmpty(
    line.prodName,
    pages(words.say('A4 B/W'), line.qtyBlack, line.mnyOverBlack),
    pages(words.say('A4 Color'), line.qtyColor, line.mnyOverColor),
    ...(line.subRentalContractItm ?? []).map(describeItem),
    line.rmk,
  ).join('\n');
}

/** A device, where it stands and whom to ask for there. */
export function describeDevice(device: Device, site?: TransfAddr): string {
  // The device's own details and the contact of its site are merged first, and parts that are
  // still empty leave no separator behind.
  const { contactName, contactAddrVal } = withSiteContact(device, site);
  return nonEmpty(describeItem(device), contactAddrVal, contactName).join(' · ');
}

/** "2 × Mono Copier A4, Quillstone, QM-220" */
function describeItem({ qtyProd, prodName, prodBrand, prodModel }: Item): string {
  // Brand and model are often missing, so a product with just a name reads "2 × Colour Copier A3"
  // without trailing commas.
  return `${qtyProd} × ${nonEmpty(prodName, prodBrand, prodModel).join(', ')}`;
}

/**
 * Rows run from subtotal through the tax rows to the total. Two lines of 2 × 100.5 give 402 net,
 * and with 9% tax 36.18 and 438.18.
 */
function totals(call: Call, words: Wording, machines: Machine[], curr: string): Paper['totals'] {
  const { lines, net, tax, total } = sumRents(call, machines);
  return [[words.say('Subtotal'), net], ...taxRows(words, lines, tax), words.total(curr, total)];
}
