/** The codes of the accounts on which documents are booked, or the help books. Every chart has them. */
export const Account = {
  CASH: '1000',
  BANK: '1010',
  RECEIVABLE: '1100',
  INVENTORY: '1300',
  RELATED_COMPANIES: '1400',
  FIXED_ASSETS: '1500',
  ACCUMULATED_DEPRECIATION: '1590',
  PAYABLE: '2000',
  GOODS_NOT_BILLED: '2050',
  TAX_PAYABLE: '2100',
  WAGES_PAYABLE: '2200',
  DEPOSITS: '2300',
  LOANS: '2500',
  SHARE_CAPITAL: '3000',
  RETAINED_EARNINGS: '3100',
  SALES_OF_GOODS: '4000',
  SERVICE_INCOME: '4100',
  COST_OF_GOODS: '5000',
  COST_OF_SERVICES: '5100',
  STOCK_DIFFERENCES: '5300',
  WAGES: '6000',
  RENT: '6100',
  UTILITIES: '6200',
  TELEPHONE: '6300',
  OFFICE_SUPPLIES: '6400',
  TRAVEL: '6500',
  DEPRECIATION: '6700',
  BANK_CHARGES: '6800',
  INTEREST_RECEIVED: '7000',
  SUNDRY_INCOME: '7100',
  INTEREST_PAID: '8000',
  EXCHANGE_DIFFERENCES: '8100',
  SUNDRY_EXPENSES: '8200',
  ROUNDING: '8300',
  INCOME_TAX: '9000',
} as const;

/** One of these codes, or the `stmtId` of an account that a user chose. */
export type Account = (typeof Account)[keyof typeof Account] | number;

/** What an account is used for beyond its category: its `kind`. */
export const AccountUse = {
  /** A cash or bank account. */
  MONEY: 1,
  INVENTORY: 2,
  /** Accumulated depreciation. */
  DEPRECIATION: 3,
} as const;
