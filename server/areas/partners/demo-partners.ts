/*
 * Holds sample partners for five kinds of demo company: trading, Chinese, restaurant, spare parts
 * and rental. Three of the sets come with an address book for the demo company itself. `sg` and
 * `cn` split a one-line address into the columns of `Addr`, and `chineseCompany` derives tax and
 * bank details from such an address. Everything is built once when the module loads, and nothing
 * here writes to a store. Importers share the same arrays and objects, so a change made to one of
 * them in place would show up for the others.
 */
import { CustAttr } from '@app/crm/entity/cust-attr';
import { Customer } from '@app/crm/entity/customer';
import { Addr } from '@app/erp/entity/addr';

/** The contacts and addresses of one company. */
export interface AddressBook {
  /** As "Adeline Koh, Owner": the general contact, then billing, then shipping. */
  people: string[];
  /** The last one is the shipping address. */
  places: Partial<Addr>[];
}

/**
 * Only the name is required. A private customer may have a place but no people or terms, and some
 * restaurant entries have neither people nor places, so code that reads these records must cope
 * with either list being undefined.
 */
export interface DemoPartner extends Partial<AddressBook> {
  /**
   * Unique within each list but not across them: one supplier appears in both the trading and the
   * restaurant set.
   */
  name: string;
  /**
   * Left out for a plain customer; 'both' marks a partner who buys and sells.
   */
  role?: 'supplier' | 'both';
  /** The name of the payment terms. */
  terms?: string;
  /**
   * A three-letter code, given in these lists just for partners outside the demo company's own
   * country.
   */
  curr?: string;
  /**
   * Set together with `disc`, on the restaurant entries that have no contacts.
   */
  points?: number;
  disc?: number;
  /**
   * The general-purpose columns get their meaning from the data here: `text3` holds a standing
   * remark about the customer, while `chineseCompany` puts the company's size in `text1` and its
   * industry in `text2`.
   */
  member?: Partial<Customer>;
  /**
   * Filled by `chineseCompany` alone. Its `num4` holds the days of credit, which is why those
   * partners name no `terms`: `termsOfNext` takes `num4` first and looks up the named terms only
   * where it is 0 or missing.
   */
  attr?: Partial<CustAttr>;
}

/** '3 Harbourfront Walk #01-12' */
function sg(street: string, postalCode: string, text1 = 'Office'): Partial<Addr> {
  // The street is matched lazily: a greedy match would swallow the unit as well, since the unit
  // group is optional. A street ending in '90 #B1-04' keeps the 90 in `stName` and gives `levl`
  // 'B1' and `unitNo` '04'; without a '#' part both are undefined. A unit of another form, such as
  // '#01-12/13', would stay in the street name. Text without any space doesn't match at all, and
  // the empty array then leaves each part undefined instead of throwing.
  const [, blockNo, stName, levl, unitNo] = /^(\S+) (.+?)(?: #(\w+)-(\w+))?$/.exec(street) ?? [];
  // Postal codes and unit numbers stay text, as some begin with a zero that a number would lose.
  return { country: 'SG', text1, blockNo, stName, levl, unitNo, postalCode };
}

/** '上海市 上海市 黄浦区 中山东一路18号' */
function cn(place: string, postalCode: string, text1 = '办公室'): Partial<Addr> {
  // Expects exactly four parts: region, city, district, then street with number. A space inside
  // the street would make a fifth part, which is dropped without an error. A city that is its own
  // region, such as 上海市, must be written twice, or the district would move into `city`.
  const [region, city, line1, line2] = place.split(' ');
  // Chinese addresses fill the region, city and line columns, where `sg` fills block, street,
  // level and unit. The label is Chinese unless the caller gives another.
  return { country: 'CN', text1, region, city, line1, line2, postalCode };
}

/**
 * The order matters in both lists: the second person is the billing contact, the third the
 * shipping contact, and the warehouse stands last because the last place is the shipping address.
 */
export const tradingAddressBook: AddressBook = {
  people: ['Mei Tan, Director', 'Ravi Menon, Accounts', 'Siti Aminah, Warehouse'],
  places: [sg('12 Keppel Bay Drive #03-07', '098640'), sg('45 Jalan Buroh', '619491', 'Warehouse')],
};

/**
 * Customers come first, then the suppliers after the blank line. Positions in `people` decide
 * their roles, so a person who handles both general matters and billing is written twice to keep
 * the next one in third place for shipping. Addresses outside Singapore and China are spelled out
 * as objects, because the helpers set a fixed country. The texts in `terms` are names of payment
 * terms, so a renamed term must be renamed here too.
 */
export const tradingPartners: DemoPartner[] = [
  {
    name: 'Harbour Café',
    people: ['Adeline Koh, Owner', 'Adeline Koh, Owner', 'Faizal Rahman, Head Barista'],
    places: [sg('3 Harbourfront Walk #01-12', '098585', 'Café')],
    terms: '30 days',
    member: { text3: 'Deliver before 8 am, through the back door.' },
  },
  {
    name: 'Lim & Sons Trading',
    role: 'both',
    people: ['Lim Boon Keng, Managing Director', 'Lim Hui Min, Accounts'],
    places: [sg('21 Pandan Loop #02-08', '128240'), sg('21 Pandan Loop #01-01', '128240', 'Store')],
    terms: '30 days',
  },
  {
    name: 'Northern Star Hotel',
    people: [
      'Christine de Souza, Purchasing Manager',
      'Kelvin Ong, Accounts Payable',
      'Muthu Krishnan, Receiving',
    ],
    places: [
      sg('88 Bras Basah Road', '189562', 'Hotel'),
      sg('90 Bras Basah Road #B1-04', '189562', 'Loading bay'),
    ],
    terms: '60 days',
    member: { text3: 'Wants its purchase order number on every document.' },
  },
  {
    name: 'Mei Ling Bakery',
    people: ['Chua Mei Ling, Owner'],
    places: [sg('55 Tiong Bahru Road #01-47', '160055', 'Shop')],
    terms: '14 days',
  },
  {
    name: 'Orchard Fitness',
    people: ['Marcus Teo, Club Manager', 'Grace Yeo, Accounts'],
    places: [sg('290 Orchard Road #05-21', '238859', 'Club')],
    terms: '30 days',
  },
  {
    name: 'Pinewood School',
    people: ['Sarah Whitfield, Administrator', 'Lena Ng, Finance Office', 'Ahmad Yusof, Canteen'],
    places: [
      sg('17 Dairy Farm Road', '679046', 'School'),
      sg('19 Dairy Farm Road', '679046', 'Canteen'),
    ],
    terms: '30 days',
  },
  {
    name: 'Amoy Lane Eatery',
    people: ['Desmond Foo, Chef'],
    places: [sg('64 Amoy Street #01-03', '069883', 'Restaurant')],
    terms: '7 days',
  },
  {
    name: 'Bukit Dental Studio',
    people: ['Wong Li Ting, Practice Manager'],
    places: [sg('11 Bukit Timah Road #02-16', '229834', 'Clinic')],
    terms: '30 days',
  },
  {
    name: 'Corner Shelf Books',
    people: ['Jonathan Lau, Owner'],
    places: [sg('9 Yong Siak Street', '168645', 'Shop')],
    terms: '14 days',
  },
  {
    name: 'East Coast Serviced Apartments',
    people: ['Vanessa Pereira, Housekeeping', 'Tommy Sim, Accounts'],
    places: [sg('370 East Coast Road', '428981', 'Reception')],
    terms: '30 days',
  },
  {
    name: 'Fern & Fig Catering',
    people: ['Nurul Huda, Operations'],
    places: [sg('8 Mandai Link #07-19', '728654', 'Kitchen')],
    terms: '14 days',
  },
  {
    name: 'Green Lantern Restaurant',
    people: ['Cheong Wai Kit, Manager'],
    places: [sg('27 Temple Street', '058570', 'Restaurant')],
    terms: 'Cash on delivery',
  },
  {
    name: 'Heritage Inn Joo Chiat',
    people: ['Sylvia Chia, Owner'],
    places: [sg('214 Joo Chiat Road', '427484', 'Inn')],
    terms: '30 days',
  },
  {
    name: 'Island Airport Lounges',
    people: ['Rajesh Iyer, Supply Manager', 'Pauline Seah, Accounts'],
    places: [sg('80 Airport Boulevard #03-22', '819642', 'Lounge')],
    terms: '60 days',
  },
  {
    name: 'Kite Co-working',
    people: ['Elaine Soh, Community Manager'],
    places: [sg('71 Ayer Rajah Crescent #06-14', '139951')],
    terms: '30 days',
  },
  {
    name: 'Little Sparrows Preschool',
    people: ['Farah Aziz, Principal'],
    places: [sg('412 Ang Mo Kio Avenue 10 #01-09', '560412', 'School')],
    terms: '30 days',
  },
  {
    name: 'Old Fort Gallery',
    people: ['Benedict Tay, Curator'],
    places: [sg('5 Canning Rise', '179874', 'Gallery')],
    terms: '14 days',
  },
  {
    name: 'Peak View Tea Room',
    people: ['Kwok Siu Fong, Owner'],
    places: [
      {
        text1: 'Tea room',
        country: 'HK',
        region: 'Hong Kong',
        city: 'Central',
        line1: '18 Wyndham Street',
      },
    ],
    terms: '30 days',
    curr: 'HKD',
  },
  {
    name: 'Rice Terrace Villas',
    people: ['Made Suryani, General Manager'],
    places: [
      {
        text1: 'Resort',
        country: 'ID',
        region: 'Bali',
        city: 'Ubud',
        line1: 'Jalan Raya Tegallalang 27',
        postalCode: '80561',
      },
    ],
    terms: '30 days',
    curr: 'USD',
  },
  { name: 'Daniel Tan', places: [sg('102 Bishan Street 12 #08-331', '570102', 'Home')] },
  {
    name: 'Hannah Goh',
    places: [sg('33 Holland Grove View', '276269', 'Home')],
    member: { salutation: 'Mrs' },
  },
  {
    name: 'Priya Nair',
    places: [sg('6 Serangoon Avenue 3 #12-05', '556110', 'Home')],
    member: { salutation: 'Ms' },
  },

  {
    name: 'Green Hills Estate',
    role: 'supplier',
    people: ['Anil Bora, Export Manager'],
    places: [
      {
        text1: 'Estate',
        country: 'IN',
        region: 'Assam',
        city: 'Jorhat',
        line1: 'Cinnamara Road',
        postalCode: '785008',
      },
    ],
    terms: '30 days',
    curr: 'USD',
  },
  {
    name: 'Jade Crane Tea Company',
    role: 'supplier',
    people: ['Lin Xiaoyan, Sales', 'Wu Jun, Accounts'],
    places: [cn('福建省 厦门市 思明区 湖滨南路58号', '361004')],
    terms: '60 days',
    curr: 'CNY',
  },
  {
    name: 'Larkhill Fine Foods',
    role: 'supplier',
    people: ['Oliver Grant, Account Manager'],
    places: [sg('30 Tuas Avenue 8 #04-02', '639246')],
    terms: '30 days',
  },
  {
    name: 'Linen & Loom',
    role: 'supplier',
    people: ['Shanti Devi, Sales'],
    places: [sg('15 Kaki Bukit Road 4 #03-33', '417808')],
    terms: '30 days',
  },
  {
    name: 'Nine Hills Coffee Roasters',
    role: 'supplier',
    people: ['Ivan Goh, Head Roaster', 'Joanne Kwek, Accounts'],
    places: [sg('2 Kallang Pudding Road #01-10', '349307', 'Roastery')],
    terms: '14 days',
  },
  {
    name: 'Pandan Lane Foods',
    role: 'supplier',
    people: ['Zainab Hassan, Sales'],
    places: [sg('7 Senoko Way #02-01', '758029', 'Factory')],
    terms: '30 days',
  },
  {
    name: 'Straits Kettle Kopi Factory',
    role: 'supplier',
    people: ['Ng Ah Huat, Owner'],
    places: [sg('44 Defu Lane 7', '539358', 'Factory')],
    terms: '7 days',
  },
  {
    name: 'Toba Highlands Coffee',
    role: 'supplier',
    people: ['Rudi Sinaga, Export Manager'],
    places: [
      {
        text1: 'Mill',
        country: 'ID',
        region: 'North Sumatra',
        city: 'Balige',
        line1: 'Jalan Sisingamangaraja 9',
        postalCode: '22312',
      },
    ],
    terms: '30 days',
    curr: 'USD',
  },
];

/**
 * Follows the same order as the trading book: general, billing and shipping contact, with the
 * warehouse as the last place. Its label replaces the default of `cn`, which means office.
 */
export const chineseAddressBook: AddressBook = {
  people: ['陈春燕, 总经理', '周敏, 会计', '孙强, 仓库主管'],
  places: [
    cn('上海市 上海市 静安区 南京西路1266号', '200040'),
    cn('上海市 上海市 嘉定区 曹安公路2888号', '201804', '仓库'),
  ],
};

/** A Chinese company with the tax and bank details that a tax invoice needs. */
function chineseCompany(
  name: string,
  people: string[],
  place: Partial<Addr>,
  [kind, text1, text2]: [kind: number, scale: string, industry: string],
  [num4, float1, val12]: [days: number, credit: number, bank: string],
): DemoPartner {
  // The postal code serves as the seed for the made-up tax and bank numbers, so they stay the same
  // on each run. Two companies with the same postal code would get the same numbers; those in the
  // list below all differ. In `val6`, the digits 123456 would give the groups 1234 and 0456, so
  // that each group has four digits.
  const number = String(place.postalCode);
  // These parts become `val11`, written without spaces. A region equal to its city is left out, so
  // 上海市 appears once, while 浙江省 and 杭州市 are both kept. `join` turns a missing `line1` or `line2`
  // into empty text, not the word "undefined".
  const { region = '', city = '', line1, line2 } = place;
  // The shorthand properties take their column names from the parameters, so renaming a parameter
  // such as `num4` would also rename the stored field. No role is set here; callers add one by
  // spreading the result.
  return {
    name,
    people,
    places: [place],
    member: { kind, text1, text2 },
    attr: {
      num4,
      float1,
      val5: `91${number}MA1K${number}X`,
      val6: `6222 0210 ${number.slice(0, 4)} 0${number.slice(3)}`,
      val11: [region === city ? '' : region, city, line1, line2].join(''),
      val12,
    },
  };
}

/**
 * Companies go through `chineseCompany`; the private customer is a plain object, having no tax or
 * bank details. For suppliers the result is spread and `role` added beside it. The last tuple
 * holds days, credit and bank: [30, 50_000, …] gives `num4` 30 and `float1` 50000. The two entries
 * that are suppliers only have a credit of 0.
 */
export const chinesePartners: DemoPartner[] = [
  chineseCompany(
    '外滩茶馆',
    ['沈佳怡, 店长', '沈佳怡, 店长', '何伟, 收货'],
    cn('上海市 上海市 黄浦区 中山东一路18号', '200002', '门店'),
    [2, '20人以下', '餐饮'],
    [30, 50_000, '中国工商银行外滩支行'],
  ),
  chineseCompany(
    '云栖湖畔酒店',
    ['徐志远, 采购经理', '方静, 财务'],
    cn('浙江省 杭州市 西湖区 梅灵南路66号', '310008', '酒店'),
    [3, '100至499人', '酒店'],
    [60, 300_000, '中国银行西湖支行'],
  ),
  chineseCompany(
    '徐汇实验小学',
    ['吴丽, 总务主任'],
    cn('上海市 上海市 徐汇区 漕溪北路398号', '200030', '学校'),
    [5, '100至499人', '教育'],
    [30, 80_000, '交通银行徐汇支行'],
  ),
  chineseCompany(
    '梧桐咖啡',
    ['高晨, 店主'],
    cn('上海市 上海市 长宁区 愚园路1088号', '200050', '门店'),
    [2, '20人以下', '餐饮'],
    [14, 20_000, '招商银行愚园路支行'],
  ),
  chineseCompany(
    '浦东联合办公',
    ['蒋雯, 行政'],
    cn('上海市 上海市 浦东新区 世纪大道1500号', '200122'),
    [6, '20至99人', '商务服务'],
    [30, 60_000, '中国建设银行世纪大道支行'],
  ),
  chineseCompany(
    '姑苏园林饭店',
    ['钱宏, 采购', '陆敏, 财务'],
    cn('江苏省 苏州市 姑苏区 平江路210号', '215005', '饭店'),
    [4, '100至499人', '餐饮'],
    [45, 150_000, '中国农业银行平江路支行'],
  ),
  { name: '李思源', places: [cn('上海市 上海市 闵行区 七莘路3188号', '201101', '住宅')] },
  {
    ...chineseCompany(
      '龙坞茶园',
      ['郑国平, 园主'],
      cn('浙江省 杭州市 西湖区 龙坞镇慈母桥村8号', '310024', '茶园'),
      [2, '20至99人', '农业'],
      [30, 0, '中国农业银行龙坞支行'],
    ),
    role: 'supplier',
  },
  {
    ...chineseCompany(
      '云南高原咖啡合作社',
      ['刀玉香, 销售'],
      cn('云南省 昆明市 官渡区 春城路289号', '650200'),
      [2, '20至99人', '农业'],
      [30, 0, '中国银行官渡支行'],
    ),
    role: 'supplier',
  },
  {
    ...chineseCompany(
      '江南酒店用品',
      ['顾磊, 销售经理'],
      cn('江苏省 苏州市 吴江区 中山南路1688号', '215200'),
      [7, '100至499人', '批发'],
      [60, 100_000, '中国工商银行吴江支行'],
    ),
    role: 'both',
  },
];

/**
 * The first three entries carry just points and a discount. The first supplier repeats an entry of
 * the trading set, so a correction to one has to be made in the other as well.
 */
export const restaurantPartners: DemoPartner[] = [
  { name: 'Aisha Rahim', points: 320, disc: 5 },
  { name: 'Bernard Chew', points: 1240, disc: 10 },
  { name: 'Indra Wijaya', points: 85, disc: 5 },
  {
    name: 'Blue Door Architects',
    people: ['Cheryl Ho, Office Manager'],
    places: [sg('39 Keong Saik Road #02-01', '089142')],
    terms: '30 days',
  },
  {
    name: 'Straits Kettle Kopi Factory',
    role: 'supplier',
    people: ['Ng Ah Huat, Owner'],
    places: [sg('44 Defu Lane 7', '539358', 'Factory')],
    terms: '7 days',
  },
  {
    name: 'Sunrise Eggs and Poultry',
    role: 'supplier',
    people: ['Toh Kim Seng, Deliveries'],
    places: [sg('10 Lim Chu Kang Lane 4', '718864', 'Farm')],
    terms: 'Cash on delivery',
  },
];

/**
 * The supplier in China passes 'Office' to `cn`, because the default label there is Chinese and
 * this set is in English.
 */
export const sparePartsPartners: DemoPartner[] = [
  {
    name: 'Bugis Phone Clinic',
    people: ['Jason Lee, Owner'],
    places: [sg('200 Victoria Street #03-41', '188021', 'Shop')],
    terms: '14 days',
  },
  {
    name: 'Fixit Corner',
    people: ['Deepa Kumar, Manager'],
    places: [sg('1 Woodlands Square #B1-17', '738099', 'Shop')],
    terms: '7 days',
  },
  {
    name: 'Clearfold Displays',
    role: 'supplier',
    people: ['Feng Lei, Export'],
    places: [cn('广东省 深圳市 福田区 华强北路1002号', '518031', 'Office')],
    terms: '30 days',
    curr: 'CNY',
  },
];

/**
 * With a single place, the office is also the last one and so serves as the shipping address.
 */
export const rentalAddressBook: AddressBook = {
  people: ['Grace Ho, Director'],
  places: [sg('18 Kaki Bukit Road 3 #02-11', '415978')],
};

/**
 * The partner with two places lists its depot last and its depot contact third, so that goods go
 * there while bills go to the accounts contact.
 */
export const rentalPartners: DemoPartner[] = [
  {
    name: 'Tanjong Law Chambers',
    people: ['Evelyn Quek, Office Manager', 'Samuel Raj, Accounts'],
    places: [sg('7 Maxwell Road #12-03', '069111')],
    terms: '30 days',
  },
  {
    name: 'Seabright Logistics',
    people: ['Marcus Teo, Operations', 'Aisha Karim, Accounts', 'Ben Chia, Depot'],
    places: [sg('30 Changi South Lane #04-01', '486122'), sg('9 Tuas Avenue 6', '639296', 'Depot')],
    terms: '30 days',
  },
  {
    name: 'Little Acorn School',
    people: ['Priya Nathan, Principal'],
    places: [sg('41 Siglap Drive', '456164', 'School')],
    terms: '14 days',
  },
];
