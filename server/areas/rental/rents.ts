import { cents, sumOf } from '@app/core/entity/money';
import { splitTax, taxOf } from '@server/areas/settings/tax';
import { Call } from '@server/channel/call';

interface Rent {
  qtyProd: number;
  mnyRent: number;
  taxId: number;
}

/** The rent of machine lines with its tax, for each line and in all. */
export function sumRents(call: Call, machines: Rent[]) {
  const lines = machines.map(({ qtyProd, mnyRent, taxId }) => {
    const tax = taxOf(call, taxId);
    return { ...splitTax(cents(qtyProd * mnyRent), tax), taxName: tax.name ?? '' };
  });
  const net = cents(sumOf(lines, (line) => line.net));
  const tax = cents(sumOf(lines, (line) => line.tax));
  return { lines, net, tax, total: cents(net + tax) };
}
