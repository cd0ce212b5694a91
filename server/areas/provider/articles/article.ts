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
  'asset',
  'payWages',
  'nightShift',
  'leaver',
  'newPassword',
  'clearCache',
] as const;

/**
 * All articles in one language. What stands in <b> is a text of the app, and bears the name that it has on
 * its screen. {BANK} stands for the name that this account has in the reader's company, and {type WAGES}
 * for the type of expense that is booked on that one.
 */
export type Articles = Record<(typeof HELP)[number] | (typeof QUESTIONS)[number], Article>;
