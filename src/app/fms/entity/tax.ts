/** A rate of tax on sales or purchases. */
export class Tax {
  taxId?: number;
  name?: string;
  /** `TAX_T_PURCHASE` or `TAX_T_SALES`. */
  type?: number;
  /** In percent. */
  rate?: number;
  stat?: number;
  owner?: number;
}
