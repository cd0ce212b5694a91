/** What an account is used for beyond its category: its `kind`. */
export const AccountUse = {
  /** A cash or bank account. */
  MONEY: 1,
  INVENTORY: 2,
  /** Accumulated depreciation. */
  DEPRECIATION: 3,
} as const;
