/** How long a customer may take to pay. */
export class Terms {
  termsId?: number;
  name?: string;
  type?: number;
  days?: number;
  rmk?: string;
  stat?: number;
  owner?: number;
}
