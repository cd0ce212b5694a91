import { Account } from '@server/areas/ledger/account';

export type Article = [title: string, html: string];

/** The articles under "Help", in the order of their list. */
export const HELP = [
  'around',
  'products',
  'opening',
  'sale',
  'counter',
  'rental',
  'modules',
] as const;

/** The articles under "Questions & Answers", likewise. */
export const QUESTIONS = [
  'missingTile',
  'cancelOrder',
  'correctOrder',
  'journals',
  'cashOrBank',
  'tax',
  'unpaidAsset',
  'payWages',
  'nightShift',
  'leaver',
  'newPassword',
  'clearCache',
] as const;

/**
 * All articles in one language. What stands in <b> is a text of the app, and bears the name that it has on
 * its screen.
 */
export type Articles = Record<(typeof HELP)[number] | (typeof QUESTIONS)[number], Article>;

/* The code of an account stands for the name that it has in the reader's company. */
export const CASH = `{${Account.CASH}}`;
export const BANK = `{${Account.BANK}}`;
export const CAPITAL = `{${Account.SHARE_CAPITAL}}`;
export const DEPOSITS = '{2300}';
export const LOANS = '{2500}';
export const GOODS_NOT_BILLED = `{${Account.GOODS_NOT_BILLED}}`;
export const TAX = `{${Account.TAX_PAYABLE}}`;
export const INCOME_TAX = `{${Account.INCOME_TAX}}`;
export const SALES = `{${Account.SALES_OF_GOODS}}`;
export const FIXED_ASSETS = `{${Account.FIXED_ASSETS}}`;
export const STOCK_DIFFERENCES = `{${Account.STOCK_DIFFERENCES}}`;
export const COST = `{${Account.COST_OF_GOODS}}`;
/* The type of expense that is booked on this account. */
export const WAGES_PAID = `{type ${Account.WAGES_PAYABLE}}`;
export const WAGES = `{type ${Account.WAGES}}`;
