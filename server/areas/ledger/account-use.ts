/** What an account is used for beyond its category: its `kind`. */
export const AccountUse = {
  /** Payments leave and enter it. */
  MONEY: 1,
  INVENTORY: 2,
  /** Gathers what assets have lost in value. */
  DEPRECIATION: 3,
} as const;
