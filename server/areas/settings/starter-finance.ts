/*
 * Fills the finance tables of a new company: taxes, exchange rates, payment terms, a location, a
 * class, and banks with a branch each. The country picks the taxes and the banks, the currency
 * picks the rates, and `localName` picks between the English and the Chinese name. The lists stand
 * below the function, which works because it runs only once the module has loaded.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { NewCompany } from '@server/areas/company/create-company';
import {
  bankBranches,
  banks,
  exchangeRates,
  taxes,
  terms,
  transClasses,
  transLocations,
} from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

/** The finance lists that a company starts with, by its country and currency. */
export function addFinanceLists({ store, loc, curr, localName }: NewCompany): void {
  // Sales and purchases get their own row for each rate, so the three Singapore rates make six
  // rows.
  for (const type of [TypeParam.TAX_T_SALES, TypeParam.TAX_T_PURCHASE]) {
    for (const [name, rate] of loc === 'CN' ? CHINA_VAT : SINGAPORE_GST) {
      store.insert(taxes, { type, name, rate, stat });
    }
  }
  for (const frCurr of Object.keys(DOLLARS).filter((other) => other !== curr)) {
    // Goes through the dollar: from USD to SGD is 1 / 0.78, stored as 1.282. Four significant
    // digits, unlike four decimals, keep small rates usable: IDR to SGD is 0.00007692 and not
    // 0.0001. The company's currency must be a key of `DOLLARS`.
    const rate = Number((DOLLARS[frCurr] / DOLLARS[curr]).toPrecision(4));
    store.insert(exchangeRates, { frCurr, toCurr: curr, rate });
  }
  for (const [english, chinese, days] of TERMS) {
    const name = localName(english, chinese);
    store.insert(terms, { type: TypeParam.TERMS_T_FIX_DAYS, name, days, stat });
  }
  store.insert(transLocations, { name: localName('Head office', '总部'), stat });
  store.insert(transClasses, { name: localName('General', '通用'), stat });
  for (const name of loc === 'CN' ? CHINESE_BANKS : SINGAPORE_BANKS) {
    // The bank goes in first because its branch needs the new id.
    const { bankId } = store.insert(banks, { name, labelName: name, stat });
    store.insert(bankBranches, { bankId, name: localName('Main branch', '总行'), stat });
  }
}

const SINGAPORE_GST: [name: string, percent: number][] = [
  ['GST 9%', 9],
  ['GST 0% (zero-rated)', 0],
  ['GST exempt', 0],
];

const CHINA_VAT: [name: string, percent: number][] = [
  ['增值税 13%', 13],
  ['增值税 9%', 9],
  ['增值税 6%', 6],
  ['增值税 3%', 3],
  ['增值税 1%', 1],
  ['免税', 0],
];

/** Roughly what a unit of each currency is worth in US dollars; each order can set its own rate. */
const DOLLARS: Record<string, number> = {
  USD: 1,
  SGD: 0.78,
  CNY: 0.14,
  EUR: 1.17,
  HKD: 0.128,
  INR: 0.0113,
  IDR: 0.00006,
  MYR: 0.24,
};

const TERMS: [english: string, chinese: string, days: number][] = [
  ['Cash on delivery', '货到付款', 0],
  ['7 days', '7天', 7],
  ['14 days', '14天', 14],
  ['30 days', '30天', 30],
  ['60 days', '60天', 60],
];

const SINGAPORE_BANKS = [
  'Citibank',
  'DBS Bank',
  'HSBC',
  'Maybank',
  'OCBC Bank',
  'Standard Chartered',
  'United Overseas Bank',
];

const CHINESE_BANKS = [
  '中国银行',
  '中国工商银行',
  '中国建设银行',
  '中国农业银行',
  '交通银行',
  '招商银行',
];
