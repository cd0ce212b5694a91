import { FuncParam } from '@app/core/entity/func-param';
import { TypeParam } from '@app/core/entity/type-param';

/** The name of a record that a new company gets. */
export type StarterName = [english: string, chinese: string];

/** A kind of site that a company can register for. */
export interface Edition {
  kind: number;
  name: string;
  /** The features switched on for the site. */
  rights: number[];
  /** Preset notes for the lines of an order. */
  notes: StarterName[];
}

/** Features that belong to no group: those of some editions, and what a company opens by itself. */
const CHOICES: number[] = [
  FuncParam.APP_LOCAL_DATA,
  FuncParam.APP_ROLE_MULT,
  FuncParam.APP_KIND_OA,
  FuncParam.WEBSITEMGT,
  FuncParam.ORD_AUDIT,
  FuncParam.FINANCE_INV_BY_DO,
  FuncParam.ORDER_AMTTYPE_CUST_INC_TAX,
];

/** The features of the given groups. A code's group is its hundreds: 5 for 501 to 599. */
export function areaRights(...areas: number[]): number[] {
  return Object.values(FuncParam).filter(
    (code) => areas.includes(Math.floor(code / 100)) && !CHOICES.includes(code),
  );
}

/** The features whose names in `FuncParam` match. */
export function featuresNamed(name: RegExp): number[] {
  return Object.entries(FuncParam).flatMap(([key, code]) => (name.test(key) ? [code] : []));
}

/** The tax invoices, which only companies in China write. */
export const CHINA_RIGHTS = featuresNamed(/^INV_CHINA/);

// Only a restaurant's sales have jobs to check, and no document is a refund that waits for approval.
const UNUSED = [FuncParam.SALE_JOB_CHECKING, ...featuresNamed(/^ORD_AUDIT_.*_RETURN$/)];
const BUSINESS = areaRights(1, 2, 3, 4, 5, 6, 7, 8, 9, 10).filter((code) => !UNUSED.includes(code));

const GOODS: StarterName[] = [
  ['Urgent', '加急'],
  ['Gift wrap', '礼品包装'],
  ['Handle with care', '小心轻放'],
  ['Call before delivery', '送货前请致电'],
];
const MEALS: StarterName[] = [
  ['Takeaway', '打包'],
  ['Less sugar', '少糖'],
  ['Less salt', '少盐'],
  ['No chilli', '不要辣'],
  ['No ice', '去冰'],
];

export const editions: Edition[] = [
  { kind: 2, name: 'Trading', rights: BUSINESS, notes: GOODS },
  {
    kind: 3,
    name: 'Shop and Restaurant',
    rights: [...BUSINESS, ...areaRights(11), FuncParam.SALE_JOB_CHECKING],
    notes: MEALS,
  },
  {
    kind: 4,
    name: 'Equipment Rental',
    rights: [...BUSINESS, ...areaRights(12), FuncParam.APP_KIND_OA],
    notes: GOODS,
  },
  {
    kind: TypeParam.WS_KIND_ERP_OA_RESELLER,
    name: 'Office',
    rights: [...BUSINESS, FuncParam.APP_KIND_OA],
    notes: GOODS,
  },
];
