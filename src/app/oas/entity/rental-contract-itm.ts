import { schema } from '@app/core/entity/schema';
import { MACHINE_LINE_TYPES, MachineLine } from './machine-line';

/** A machine line of a contract, or a product of the catalogue that is set up under one. */
export class RentalContractItm extends MachineLine {
  rentalContractItmId?: number;
  rentalContractId?: number;
  /** A product's machine line; 0 for a machine line itself. */
  rentalContractItmIdParId?: number;
  prodBrand?: string;
  prodModel?: string;
  prodRef?: string;

  static readonly schema = schema<RentalContractItm>('RentalContractItm', {
    rentalContractItmId: 'int',
    rentalContractId: 'int',
    rentalContractItmIdParId: 'int',
    ...MACHINE_LINE_TYPES,
  });
}

/** A row of a contract. A machine line has its products once `groupContractLines` has run. */
export type Grouped<L = RentalContractItm> = L & { subRentalContractItm?: L[] };

/** The machine lines among a contract's rows, each with its products. */
export function groupContractLines<L extends RentalContractItm>(rows: L[]): Grouped<L>[] {
  const productsOf = ({ rentalContractItmId }: L) =>
    rows.filter((row) => row.rentalContractItmIdParId === rentalContractItmId);
  return rows
    .filter(({ rentalContractItmIdParId = 0 }) => rentalContractItmIdParId <= 0)
    .map((line) => ({ ...line, subRentalContractItm: productsOf(line) }));
}
