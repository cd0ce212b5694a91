/*
 * Holds the goods of the demo's companies as plain data, in one list for each kind of business:
 * groceries, Chinese goods, a menu, spare parts and copiers. Nothing is stored here. Each list
 * consists of categories, whose goods are short tuples; what a whole category shares stands once
 * in its common part, and what one product adds stands in its extras. Brands and parts are given
 * by name, so the spelling has to agree wherever a name recurs.
 */
import { TypeParam } from '@app/core/entity/type-param';
import { Prod } from '@app/pms/entity/prod';

/** What a company sells of one category. */
export interface DemoCategory {
  /**
   * The name as users see it, in the language of the goods.
   */
  category: string;
  /** The prefix of its references: "TEA" for "TEA-001". */
  code: string;
  /** What the products have in common. */
  common?: Partial<Prod>;
  /**
   * The price comes before the cost, and as both are plain numbers, the compiler does not notice a
   * swap: tea at 18.5 and 11.2 sells for 7.3 more than it costs. Neither number says its currency.
   */
  goods: [name: string, unit: string, price: number, cost: number, more?: ProductExtras][];
}

/**
 * Besides the fields below, an entry can set any field of a product, such as text2 or kind. An
 * extra has to win over the category's common part: the paper filters stand under Coffee, whose
 * goods are food, but set PROD_T_NOMAL.
 */
export interface ProductExtras extends Partial<Prod> {
  /**
   * The name of a brand from demo-brands.ts, where a stored product has a brandId.
   */
  brand?: string;
  /** The sub prices, by name. */
  subs?: Record<string, number>;
  /** What the product is built from, and how many of each. */
  parts?: Record<string, number>;
  /**
   * Is left out for goods in normal use; no entry sets it to false. None of the disabled goods is
   * a part of another product.
   */
  disabled?: boolean;
}

/**
 * Goods that set neither type nor kind, such as the towels, leave both to the code that adds them.
 */
const { PROD_T_NOMAL, PROD_T_FOOD, PROD_T_SERVICE, PROD_K_P, PROD_K_S } = TypeParam;

/** Services are only sold, and have no stock. */
const service = { prodType: PROD_T_SERVICE, kind: PROD_K_S, invt: 0, barcode: '', qtyLowAlert: 0 };
/**
 * Sets only the type, so groceries keep their stock, unlike dishes, which are food as well but set
 * invt to 0.
 */
const food = { prodType: PROD_T_FOOD };
/**
 * Packing has another kind than services and dishes. It still has a price and a cost, and does not
 * switch its stock off, since the hamper uses up a gift box.
 */
const packing = { kind: PROD_K_P };
/** Dishes are cooked to order, and have no stock. */
const dish = { prodType: PROD_T_FOOD, kind: PROD_K_S, invt: 0, qtyLowAlert: 0 };

/**
 * The hamper comes after all its parts, which stand under Gifts, Tea and Pantry, so code that adds
 * the goods in order finds each of them. Its price is written out and not summed: the parts sell
 * for 3.5 + 18.5 + 13.4 + 8.9 = 44.3, the hamper for 68. Where a product has sub prices, its own
 * price equals one of them, as the 16 of the chai is that of the 500 g pouch.
 */
export const groceries: DemoCategory[] = [
  {
    category: 'Tea',
    code: 'TEA',
    common: food,
    goods: [
      ['Jasmine Tea, 500 g', 'pack', 18.5, 11.2, { brand: 'Jade Crane' }],
      ['Oolong Tea, 500 g', 'pack', 24, 14.8, { brand: 'Jade Crane' }],
      ['Pu-erh Tea Cake, 357 g', 'pcs', 46, 27.5, { brand: 'Jade Crane' }],
      ['Genmaicha, 250 g', 'pack', 13.9, 8.1, { brand: 'Jade Crane' }],
      ['English Breakfast, 100 bags', 'box', 12.8, 7.4, { brand: 'Larkhill' }],
      ['Earl Grey, 100 bags', 'box', 13.4, 7.9, { brand: 'Larkhill' }],
      ['Peppermint Infusion, 50 bags', 'box', 9.6, 5.2, { brand: 'Larkhill' }],
      [
        'Masala Chai Blend',
        'pack',
        16,
        9.3,
        { brand: 'Copper Kite', subs: { '250 g pouch': 9.5, '500 g pouch': 16, '2 kg bag': 54 } },
      ],
      ['Chrysanthemum Tea, 250 g', 'pack', 11.2, 6.7, { brand: 'Jade Crane', disabled: true }],
    ],
  },
  {
    category: 'Coffee',
    code: 'COF',
    common: food,
    goods: [
      ['Arabica Beans, 1 kg', 'pack', 32, 19.6, { brand: 'Nine Hills' }],
      ['Espresso Blend, 1 kg', 'pack', 29.5, 17.9, { brand: 'Nine Hills' }],
      ['Decaf Blend, 1 kg', 'pack', 34, 21.3, { brand: 'Nine Hills' }],
      ['Robusta Beans, 5 kg', 'pack', 78, 51, { brand: 'Nine Hills' }],
      ['Traditional Kopi Powder, 1 kg', 'pack', 14.5, 8.4, { brand: 'Straits Kettle' }],
      ['Coffee Bags, 50 pcs', 'box', 22, 12.9, { brand: 'Straits Kettle' }],
      ['Cold Brew Concentrate, 1 l', 'pcs', 15.8, 8.8, { brand: 'Nine Hills' }],
      ['Paper Filters No. 4, 100 pcs', 'pack', 4.9, 2.3, { prodType: PROD_T_NOMAL }],
    ],
  },
  {
    category: 'Pantry',
    code: 'PAN',
    common: food,
    goods: [
      ['Jasmine Rice, 25 kg', 'pack', 48, 36.5],
      ['Palm Sugar, 1 kg', 'pack', 6.8, 3.9, { brand: 'Pandan Lane' }],
      ['White Sugar Sachets, 1,000 pcs', 'box', 17.5, 10.6],
      ['Brown Sugar Sachets, 1,000 pcs', 'box', 19.2, 11.8],
      ['Condensed Milk, 390 g', 'pcs', 2.1, 1.35, { brand: 'Pandan Lane' }],
      ['UHT Milk, 12 × 1 l', 'box', 27.6, 20.4],
      ['Oat Drink for Baristas, 6 × 1 l', 'box', 24.9, 17.2],
      ['Coconut Milk, 24 × 400 ml', 'box', 38.4, 26.9, { brand: 'Pandan Lane' }],
      ['Butter Cookies Tin, 450 g', 'pcs', 8.9, 5.1, { brand: 'Larkhill' }],
      ['Wildflower Honey, 500 g', 'pcs', 14.2, 8.6],
      ['Dried Longan, 1 kg', 'pack', 21, 13.7, { disabled: true }],
    ],
  },
  {
    category: 'Hotel Supplies',
    code: 'HTL',
    goods: [
      ['Bath Towel, White, 70 × 140 cm', 'pcs', 11.5, 6.2],
      ['Hand Towel, White, 40 × 70 cm', 'pcs', 4.6, 2.4],
      ['Cotton Slippers, 100 Pairs', 'box', 62, 38],
      ['Shampoo Dispenser Refill, 5 l', 'pcs', 28, 16.5],
      ['Room Kettle, 0.8 l', 'pcs', 34.9, 21],
      ['Porcelain Cup with Saucer', 'set', 7.8, 4.1],
      ['Bamboo Amenity Tray', 'pcs', 12.4, 7],
      ['Guest Soap, 20 g, 500 pcs', 'box', 75, 46.5],
      ['Door Hanger "Do Not Disturb"', 'pcs', 1.9, 0.7, { disabled: true }],
    ],
  },
  {
    category: 'Gifts',
    code: 'GFT',
    goods: [
      ['Gift Box, Large', 'pcs', 3.5, 1.6, packing],
      ['Ribbon, Red, 50 m', 'pcs', 4.2, 1.9, packing],
      [
        'Afternoon Tea Hamper',
        'set',
        68,
        39.9,
        {
          parts: {
            'Gift Box, Large': 1,
            'Jasmine Tea, 500 g': 1,
            'Earl Grey, 100 bags': 1,
            'Butter Cookies Tin, 450 g': 1,
          },
        },
      ],
    ],
  },
  {
    category: 'Services',
    code: 'SRV',
    common: service,
    goods: [
      ['Delivery', 'pcs', 15, 0],
      ['Express Delivery', 'pcs', 28, 0],
      ['Barista Training', 'hour', 90, 0],
    ],
  },
];

/**
 * The codes are the pinyin initials of a category's first two characters, so CY stands for 茶叶.
 * They differ from the codes of the other lists. Prices are whole numbers at the level of CNY, and
 * the black tea's own price of 128 is again one of its sub prices, that of 500克.
 */
export const chineseGoods: DemoCategory[] = [
  {
    category: '茶叶',
    code: 'CY',
    common: food,
    goods: [
      ['西湖龙井 250克', 'pcs', 268, 168, { brand: '春山' }],
      ['铁观音 500克', 'pack', 198, 120, { brand: '春山' }],
      ['云南普洱茶饼 357克', 'pcs', 158, 92, { brand: '春山' }],
      ['茉莉花茶 500克', 'pack', 88, 51, { brand: '春山' }],
      ['祁门红茶', 'pack', 128, 76, { subs: { '100克': 32, '250克': 72, '500克': 128 } }],
      ['杭白菊 200克', 'pcs', 58, 33, { disabled: true }],
    ],
  },
  {
    category: '咖啡',
    code: 'KF',
    common: food,
    goods: [
      ['云南小粒咖啡豆 1千克', 'pack', 118, 72, { brand: '九岭' }],
      ['意式拼配咖啡豆 1千克', 'pack', 108, 65, { brand: '九岭' }],
      ['挂耳咖啡 30包', 'box', 79, 46, { brand: '九岭' }],
      ['冷萃咖啡液 1升', 'pcs', 45, 26, { brand: '九岭' }],
    ],
  },
  {
    category: '干货调味',
    code: 'GH',
    common: food,
    goods: [
      ['东北大米 10千克', 'pack', 79, 58],
      ['红糖 1千克', 'pack', 22, 13],
      ['桂圆干 500克', 'pack', 46, 30],
      ['枸杞 500克', 'pack', 52, 33],
      ['枣花蜜 500克', 'pcs', 48, 29],
    ],
  },
  {
    category: '酒店用品',
    code: 'JD',
    goods: [
      ['纯棉浴巾 70×140厘米', 'pcs', 39, 21],
      ['一次性拖鞋 100双', 'box', 180, 112],
      ['洗发水补充装 5升', 'pcs', 86, 49],
      ['客房电热水壶 0.8升', 'pcs', 119, 72],
      ['骨瓷盖杯', 'set', 36, 19],
    ],
  },
  {
    category: '服务',
    code: 'FW',
    common: service,
    goods: [
      ['送货上门', 'pcs', 30, 0],
      ['茶艺培训', 'hour', 200, 0],
    ],
  },
];

/**
 * Each category shares the dish settings, so nothing on the menu has stock and any quantity can be
 * sold. The drinks with sub prices cost 0.8 more iced than hot, and their own price is the hot
 * one: 1.8 for Kopi, against 2.6 iced. The single cost of 0.4 covers both.
 */
export const menu: DemoCategory[] = [
  {
    category: 'Breakfast',
    code: 'B',
    common: dish,
    goods: [
      ['Kaya Toast Set', 'set', 6.8, 2.1],
      ['Soft-boiled Eggs', 'pcs', 2.4, 0.7],
      ['French Toast with Kaya', 'pcs', 5.2, 1.6],
      ['Thick Toast with Peanut Butter', 'pcs', 4.2, 1.2],
      ['Nasi Lemak with Fried Chicken', 'set', 8.5, 3.1],
    ],
  },
  {
    category: 'Noodles and Rice',
    code: 'N',
    common: dish,
    goods: [
      ['Laksa', 'pcs', 8.9, 3.2],
      ['Mee Siam', 'pcs', 7.2, 2.4],
      ['Wonton Noodles', 'pcs', 7.5, 2.6],
      ['Chicken Rice', 'pcs', 7.8, 2.9],
      ['Vegetarian Bee Hoon', 'pcs', 6.5, 1.9],
      ['Curry Chicken with Rice', 'pcs', 9.2, 3.4],
    ],
  },
  {
    category: 'Drinks',
    code: 'D',
    common: dish,
    goods: [
      ['Kopi', 'pcs', 1.8, 0.4, { subs: { Hot: 1.8, Iced: 2.6 } }],
      ['Kopi O', 'pcs', 1.6, 0.3, { subs: { Hot: 1.6, Iced: 2.4 } }],
      ['Teh', 'pcs', 1.8, 0.4, { subs: { Hot: 1.8, Iced: 2.6 } }],
      ['Barley Water', 'pcs', 2.2, 0.4],
      ['Lime Juice', 'pcs', 3, 0.8],
      ['Malt Drink', 'pcs', 2.4, 0.6],
    ],
  },
  {
    category: 'Desserts',
    code: 'S',
    common: dish,
    goods: [
      ['Chendol', 'pcs', 4.5, 1.3],
      ['Ice Kachang', 'pcs', 4.8, 1.5],
      ['Mango Sago', 'pcs', 5.2, 1.8],
      ['Durian Pengat', 'pcs', 7.5, 3.4, { disabled: true }],
    ],
  },
];

/**
 * The repair kit shows a part that is needed twice. Its parts cost 2 × 3.2 + 1.1 + 0.9 = 8.4,
 * against the 9 written for the kit, and sell for 26.5 singly, against 24. Like the hamper, it
 * follows its parts in the list. The repairs are services with a cost of 0, and do not name the
 * displays or batteries that they use.
 */
export const spareParts: DemoCategory[] = [
  {
    category: 'Displays',
    code: 'DSP',
    goods: [
      ['Display Assembly, 5.8 in', 'pcs', 89, 54, { brand: 'Clearfold' }],
      ['Display Assembly, 6.1 in', 'pcs', 112, 70, { brand: 'Clearfold' }],
      ['Display Assembly, 6.7 in', 'pcs', 138, 88, { brand: 'Clearfold' }],
      ['Tablet Display, 10.2 in', 'pcs', 149, 96, { brand: 'Clearfold' }],
      ['Tempered Glass, 6.1 in', 'pcs', 12, 2.8],
    ],
  },
  {
    category: 'Batteries',
    code: 'BAT',
    goods: [
      ['Phone Battery, 2,800 mAh', 'pcs', 29, 13.5, { brand: 'Voltwing' }],
      ['Phone Battery, 3,300 mAh', 'pcs', 34, 16, { brand: 'Voltwing' }],
      ['Phone Battery, 4,500 mAh', 'pcs', 39, 19.2, { brand: 'Voltwing' }],
      ['Tablet Battery, 8,600 mAh', 'pcs', 68, 36, { brand: 'Voltwing' }],
      ['Battery Adhesive Strips, 10 pcs', 'pack', 6.5, 1.9],
    ],
  },
  {
    category: 'Connectors and Cables',
    code: 'CON',
    goods: [
      ['USB-C Charging Port', 'pcs', 14, 4.6],
      ['Flex Cable for Power Button', 'pcs', 9, 2.7],
      ['Flex Cable for Front Camera', 'pcs', 18, 6.4],
      ['USB-C Cable', 'pcs', 12, 3.5, { subs: { '1 m': 12, '2 m': 16 } }],
      ['Headphone Jack Module', 'pcs', 8, 2.2, { disabled: true }],
    ],
  },
  {
    category: 'Tools',
    code: 'TLS',
    goods: [
      ['Precision Screwdriver', 'pcs', 9.5, 3.2],
      ['Suction Cup', 'pcs', 4, 1.1],
      ['Opening Picks, 6 pcs', 'pack', 3.5, 0.9],
      [
        'Repair Kit for Phones',
        'set',
        24,
        9,
        { parts: { 'Precision Screwdriver': 2, 'Suction Cup': 1, 'Opening Picks, 6 pcs': 1 } },
      ],
    ],
  },
  {
    category: 'Repairs',
    code: 'REP',
    common: service,
    goods: [
      ['Screen Replacement', 'pcs', 35, 0],
      ['Battery Replacement', 'pcs', 20, 0],
      ['Water Damage Check', 'hour', 45, 0],
    ],
  },
];

/**
 * The machines share a low-stock alert of 2, which the parts leave out and the labour, as a
 * service, sets to 0. This list has neither sub prices nor built products, and its machines alone
 * fill text2.
 */
export const copiers: DemoCategory[] = [
  {
    category: 'Machines',
    code: 'MAC',
    common: { qtyLowAlert: 2 },
    goods: [
      ['Colour Copier A3', 'set', 6800, 4200, { brand: 'Quillstone', text2: 'QC-450' }],
      ['Mono Copier A4', 'set', 1900, 1100, { brand: 'Quillstone', text2: 'QM-220' }],
      ['Stapling Finisher', 'pcs', 950, 560, { brand: 'Quillstone', text2: 'QF-30' }],
    ],
  },
  {
    category: 'Parts',
    code: 'PRT',
    goods: [
      ['Black Toner', 'pcs', 85, 46],
      ['Drum Unit', 'pcs', 210, 120],
      ['Feed Roller', 'pcs', 28, 11],
    ],
  },
  { category: 'Labour', code: 'LAB', common: service, goods: [['Repair on Site', 'hour', 80, 0]] },
];
