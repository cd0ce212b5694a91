export class Bank {
  bankId?: number;
  name?: string;
  /** What pick lists show, and cheques keep. */
  labelName?: string;
  stat?: number;
}
