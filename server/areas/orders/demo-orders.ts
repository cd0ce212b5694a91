/*
 * Describes the trading history of the demo companies as data: who orders what, how often, and
 * what became of the latest orders. The code in demo.ts expands each entry into dated orders,
 * scales their quantities and enters them one by one. Partners and goods are keys that are looked
 * up by their exact names, so renaming one elsewhere means renaming it here.
 */
import { TypeParam } from '@app/core/entity/type-param';

/** An order that repeats at a fixed interval. */
export interface RecurringOrder {
  /**
   * The fullName of one of the company's members or, failing that, the name of a company in its
   * network.
   */
  partner: string;
  /** How many of each product. */
  goods: Record<string, number>;
  /** Days since the last order, and from one order to the next. */
  last: number;
  /**
   * Must be above 0, as the period is divided by it. An interval longer than the rest of the
   * period gives a single order: 90 does so for a quotation made yesterday.
   */
  every: number;
  /**
   * A plain sale if left out. It also decides whether the partner is the seller or the buyer.
   */
  transType?: number;
  /**
   * If left out, the currency comes from the usual terms for the partner.
   */
  curr?: string;
  /** What became of the last order, of the one before it, and so on; the others are submitted. */
  outcomes?: Outcome[];
  /**
   * Goes on each order of the series, not just on the latest.
   */
  rmk?: string;
}

/** Pending, approved and rejected orders are written by the staff; the others by the boss. */
export type Outcome =
  'draft' | 'submitted' | 'sold' | 'cancelled' | 'pending' | 'approved' | 'rejected';

const { PRODTRANS_T_P, PRODTRANS_T_P_REL, PRODTRANS_T_S_REL, PRODTRANS_T_Q } = TypeParam;
/**
 * Spread into an entry to set its type. Entries with neither this, nor the next one, nor a
 * transType of their own are sales.
 */
const purchase = { transType: PRODTRANS_T_P };
const quotation = { transType: PRODTRANS_T_Q };

/**
 * The quantities are those of the latest order; earlier ones are scaled by 1.5, 0.75, 1 and so on.
 * The first entry, with 20 packs of tea every 13 days, gives five orders of 20, 30, 15, 20 and 30
 * packs. Its outcomes leave today's order pending and the one before it approved, and the other
 * three are merely submitted. Entries may stand in any order, because the planned orders are
 * sorted by date.
 */
export const tradingOrders: RecurringOrder[] = [
  {
    partner: 'Harbour Café',
    goods: { 'Jasmine Tea, 500 g': 20, 'Arabica Beans, 1 kg': 24, Delivery: 1 },
    last: 0,
    every: 13,
    outcomes: ['pending', 'approved'],
    rmk: 'Before 8 am, please.',
  },
  {
    partner: 'Lim & Sons Trading',
    goods: { 'Condensed Milk, 390 g': 36 },
    last: 0,
    every: 22,
    outcomes: ['draft'],
  },
  {
    partner: 'Northern Star Hotel',
    goods: {
      'Bath Towel, White, 70 × 140 cm': 400,
      'Hand Towel, White, 40 × 70 cm': 600,
      'Cotton Slippers, 100 Pairs': 40,
      'Guest Soap, 20 g, 500 pcs': 24,
    },
    last: 2,
    every: 28,
    outcomes: ['pending'],
    rmk: 'Loading bay, between 9 am and 4 pm.',
  },
  {
    partner: 'Mei Ling Bakery',
    goods: { 'Butter Cookies Tin, 450 g': 24, 'Gift Box, Large': 40, 'Ribbon, Red, 50 m': 6 },
    last: 2,
    every: 18,
  },
  {
    partner: 'Orchard Fitness',
    goods: { 'Bath Towel, White, 70 × 140 cm': 80, 'Shampoo Dispenser Refill, 5 l': 4 },
    last: 2,
    every: 35,
    outcomes: ['cancelled'],
  },
  {
    partner: 'Pinewood School',
    goods: { 'UHT Milk, 12 × 1 l': 40, 'Jasmine Rice, 25 kg': 20, 'Palm Sugar, 1 kg': 15 },
    last: 3,
    every: 30,
  },
  {
    partner: 'Amoy Lane Eatery',
    goods: { 'Jasmine Rice, 25 kg': 6, 'Coconut Milk, 24 × 400 ml': 4, 'Palm Sugar, 1 kg': 10 },
    last: 4,
    every: 24,
    outcomes: ['rejected'],
  },
  {
    partner: 'Green Lantern Restaurant',
    goods: { 'Pu-erh Tea Cake, 357 g': 12, 'Porcelain Cup with Saucer': 36 },
    last: 6,
    every: 32,
  },
  {
    partner: 'Rice Terrace Villas',
    goods: {
      'Room Kettle, 0.8 l': 240,
      'Bamboo Amenity Tray': 240,
      'Bath Towel, White, 70 × 140 cm': 900,
      'Guest Soap, 20 g, 500 pcs': 40,
    },
    last: 8,
    every: 45,
  },

  {
    ...purchase,
    partner: 'Nine Hills Coffee Roasters',
    goods: { 'Arabica Beans, 1 kg': 120, 'Espresso Blend, 1 kg': 60 },
    last: 1,
    every: 30,
  },
  {
    ...purchase,
    partner: 'Jade Crane Tea Company',
    goods: { 'Jasmine Tea, 500 g': 200, 'Oolong Tea, 500 g': 80, 'Pu-erh Tea Cake, 357 g': 40 },
    last: 5,
    every: 42,
  },
  {
    ...purchase,
    partner: 'Linen & Loom',
    goods: { 'Bath Towel, White, 70 × 140 cm': 800, 'Hand Towel, White, 40 × 70 cm': 900 },
    last: 11,
    every: 38,
    outcomes: ['submitted', 'cancelled'],
  },
  {
    ...purchase,
    partner: 'Pandan Lane Foods',
    goods: { 'Palm Sugar, 1 kg': 60, 'Condensed Milk, 390 g': 240 },
    last: 0,
    every: 45,
    outcomes: ['draft'],
  },

  {
    ...quotation,
    partner: 'Island Airport Lounges',
    goods: { 'Espresso Blend, 1 kg': 80, 'English Breakfast, 100 bags': 40, 'Barista Training': 6 },
    last: 1,
    every: 45,
    outcomes: ['pending'],
  },
  {
    ...quotation,
    partner: 'Little Sparrows Preschool',
    goods: { 'UHT Milk, 12 × 1 l': 16, 'Wildflower Honey, 500 g': 10 },
    last: 7,
    every: 60,
    outcomes: ['sold'],
  },
  {
    ...quotation,
    partner: 'Kite Co-working',
    goods: { 'Arabica Beans, 1 kg': 10, 'Oat Drink for Baristas, 6 × 1 l': 12 },
    last: 0,
    every: 90,
    outcomes: ['draft'],
  },
];

/** Orders with the company's distributor and with its supplier in the network. */
export const networkOrders: RecurringOrder[] = [
  {
    transType: PRODTRANS_T_S_REL,
    partner: 'Kopi Corner',
    goods: { 'Traditional Kopi Powder, 1 kg': 20, 'Condensed Milk, 390 g': 48 },
    last: 10,
    every: 45,
  },
  {
    transType: PRODTRANS_T_P_REL,
    partner: '上海春风贸易',
    goods: { '西湖龙井 250克': 24, '茉莉花茶 500克': 12 },
    curr: 'CNY',
    last: 16,
    every: 50,
  },
];

/**
 * The same trade as a distributor sees it, buying from its supplier. The entry gives two orders, 3
 * and 45 days ago, the older with 45 and 9 pieces instead of 30 and 6.
 */
export const distributorOrders: RecurringOrder[] = [
  {
    transType: PRODTRANS_T_P_REL,
    partner: 'Lion City Trading',
    goods: { 'Traditional Kopi Powder, 1 kg': 30, 'English Breakfast, 100 bags': 6 },
    last: 3,
    every: 42,
  },
];

/**
 * These are entered without separate staff, and demo() names no approver for their company, so the
 * entries keep to outcomes that need no approval.
 */
export const chineseOrders: RecurringOrder[] = [
  {
    partner: '外滩茶馆',
    goods: { '西湖龙井 250克': 10, '茉莉花茶 500克': 20, 送货上门: 1 },
    last: 0,
    every: 30,
  },
  {
    partner: '云栖湖畔酒店',
    goods: { '纯棉浴巾 70×140厘米': 800, '一次性拖鞋 100双': 100, '客房电热水壶 0.8升': 120 },
    last: 5,
    every: 32,
  },
  {
    partner: '梧桐咖啡',
    goods: { '意式拼配咖啡豆 1千克': 15, '冷萃咖啡液 1升': 24 },
    last: 5,
    every: 28,
    outcomes: ['cancelled'],
  },
  {
    ...purchase,
    partner: '龙坞茶园',
    goods: { '西湖龙井 250克': 60 },
    // Received today and four weeks ago, so that the reports of this month and the last have rows on any day.
    last: 4,
    every: 28,
  },
  {
    ...quotation,
    partner: '浦东联合办公',
    goods: { '挂耳咖啡 30包': 30, 茶艺培训: 4 },
    last: 1,
    every: 90,
  },
];
