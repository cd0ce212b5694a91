/** A place of the company to which orders and bookings can be ascribed. */
export class TransLocation {
  transLocationId?: number;
  name?: string;
  descri?: string;
  type?: number;
  stat?: number;
  owner?: number;
}
