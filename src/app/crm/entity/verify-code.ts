/** Proves that a mail address or a mobile number is the user's own. */
export class VerifyCode {
  /** The address or number that the code is sent to. */
  custName = '';
  code = '';
  expireDate = '';
  /** 1 for a mail address, 2 for a mobile number. */
  type?: number;
}
