/** A line of business to which orders and bookings can be ascribed. */
export class TransClass {
  transClassId?: number;
  name?: string;
  descri?: string;
  type?: number;
  stat?: number;
  owner?: number;
}
