/*
 * Builds the rental demo data by running the same actions that a user would, then moves the
 * approvals back in time. A deal goes from quotation to approval to contract, and how far it is
 * taken decides the state in which it is left. The customers, contact persons, products and sales
 * tax have to be in the store already, because they are looked up by name or type and a missing
 * one makes the run fail.
 */
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { addrs, contacts, members } from '@server/areas/partners/tables';
import { prods } from '@server/areas/products/tables';
import { taxes } from '@server/areas/settings/tables';
import { DemoUser, DemoUsers } from '@server/demo/demo-user';
import { dayAfter, dayAfterMonths } from '@server/store/days';
import { Table } from '@server/store/table';
import { Agreement, Contract, contractLines, contracts, Quota, rentalQuotas } from './tables';

const COLOUR = {
  prodName: 'Colour Copier A3',
  mnyRent: 260,
  qtyBlack: 3000,
  qtyColor: 500,
  mnyOverBlack: 0.012,
  mnyOverColor: 0.09,
};
/**
 * The type of a deal's machine is taken from this constant, which has no colour fields. The colour
 * copier fits too, and its extra fields still reach the quotation line through the spread in
 * `quote`.
 */
const MONO = { prodName: 'Mono Copier A4', mnyRent: 75, qtyBlack: 2000, mnyOverBlack: 0.015 };

interface Deal {
  customer: string;
  /** Named like its product in the catalogue. */
  machine: typeof MONO;
  /** The contact persons at whose addresses one machine each stands. */
  sites: string[];
  /**
   * Dates the quotation, the start of the contract and the approvals; 0 means today.
   */
  daysAgo: number;
}

/** Two contracts in force, and a contract and a quotation that wait for approval. */
export function addContracts(user: DemoUsers): void {
  const [joyce, grace] = ['joyce', 'grace'].map(user);
  joyce.setApprover(TypeParam.AUDITREL_T_RENTAL_QUOTA, grace);
  joyce.setApprover(TypeParam.AUDITREL_T_RENTAL_CONTRACT, grace);
  // The quotation is approved before the transfer, which refuses one that isn't active. The
  // contract itself is only submitted here, so the caller decides whether it is approved.
  const sign = (deal: Deal) => {
    const rentalQuotaId = quote(joyce, deal);
    approve(grace, rentalQuotas, rentalQuotaId, deal);
    return makeContract(joyce, rentalQuotaId, deal);
  };
  const inForce: Deal[] = [
    { customer: 'Tanjong Law Chambers', machine: COLOUR, sites: ['Evelyn Quek'], daysAgo: 95 },
    {
      customer: 'Seabright Logistics',
      machine: MONO,
      sites: ['Marcus Teo', 'Ben Chia'],
      daysAgo: 40,
    },
  ];
  for (const deal of inForce) approve(grace, contracts, sign(deal), deal);
  sign({ customer: 'Little Acorn School', machine: MONO, sites: ['Priya Nathan'], daysAgo: 2 });
  quote(joyce, {
    customer: 'Seabright Logistics',
    machine: COLOUR,
    sites: ['Aisha Karim'],
    daysAgo: 0,
  });
}

function quote(user: DemoUser, { customer, machine, sites, daysAgo }: Deal): number {
  const { store } = user;
  const { entId: toId } = store.first(members, { fullName: customer })!;
  const { rentalQuotaId } = user.do('rental/createRentalQuota', { rentalQuota: { toId } }) as Quota;
  const { taxId } = store.first(taxes, { type: TypeParam.TAX_T_SALES })!;
  // The quantity is the number of sites, one machine for each. The deposit below is two months'
  // rent for all of them: two machines at 75 give 2 * 75 * 2 = 300.
  user.do('rental/createRentalQuotaItm', {
    rentalQuotaItm: { rentalQuotaId, ...machine, qtyProd: sites.length, taxId },
  });
  const quotaDate = dayAfter(today(), -daysAgo);
  user.do('rental/doneRentalQuotaAllData', {
    rentalQuota: {
      rentalQuotaId,
      quotaDate,
      expireDate: dayAfter(today(), 30),
      rentalPeriod: 24,
      mnyDeposit: 2 * machine.mnyRent * sites.length,
      operator: user.user,
      rmk: 'Delivery, installation and training are included.',
    },
    contactAddr: siteContact(user, sites[0]),
  });
  return rentalQuotaId;
}

function makeContract(user: DemoUser, rentalQuotaId: number, deal: Deal): number {
  const { store } = user;
  const { rentalContractId, rentalPeriod } = user.do('rental/transferRentalQuotaAsContract', {
    rentalQuota: { rentalQuotaId },
  }) as Contract;

  const { prodId, text2: prodModel } = store.first(prods, { name: deal.machine.prodName })!;
  const product = { rentalContractId, prodId, prodBrand: 'Quillstone', prodModel };
  // The parent id is read before the action runs, so it is that of the line just copied from the
  // quotation. Afterwards the latest line is the new product line, and the devices need its id.
  // Reading it only once would mix up the two.
  user.do('rental/createRentalContractItmProd', {
    rentalContractItm: {
      ...product,
      rentalContractItmIdParId: user.latest(contractLines).rentalContractItmId,
      qtyProd: deal.sites.length,
    },
  });
  const { rentalContractItmId } = user.latest(contractLines);
  // Each site gets a device of quantity 1, so the devices add up to the quantity of their line:
  // two sites make a line of 2 and two devices of 1.
  for (const name of deal.sites) {
    user.do('rental/createRentalContractInstallItm', {
      rentalContractInstallItm: { ...product, rentalContractItmId, qtyProd: 1 },
      contactAddr: siteContact(user, name),
    });
  }
  // The transfer dated the draft today, so the submission sends the dates of the deal. The end is
  // worked out anew from the earlier start, again as the last day of the period.
  const startDate = dayAfter(today(), -deal.daysAgo);
  const endDate = dayAfter(dayAfterMonths(startDate, rentalPeriod), -1);
  user.do('rental/doneRentalContractAllData', {
    rentalContract: { rentalContractId, contractDate: startDate, startDate, endDate },
  });
  return rentalContractId;
}

/**
 * The name of the action is put together from that of the table, so one function serves quotations
 * and contracts. The time is set after the decision, to 10:00 on the day of the deal.
 */
function approve<R extends Agreement>(user: DemoUser, table: Table<R>, id: number, deal: Deal) {
  user.decide(`approve${table.name}Audit`, table, id);
  user.backdate(table, id, `${dayAfter(today(), -deal.daysAgo)} 10:00`);
}

function siteContact({ store }: DemoUser, name: string) {
  // The person's name and numbers are laid over the address, so they win where both have a field
  // of the same name.
  const { addrId, tel, mobile, email } = store.first(contacts, { name })!;
  return { ...store.get(addrs, addrId), contact: name, tel, mobile, email };
}
