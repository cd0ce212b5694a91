/** What a new company's lists hold, as a company in China calls it. */
const NAMES: Record<string, string | undefined> = {
  // Roles and departments
  Administrator: '管理员',
  Sales: '销售',
  Purchasing: '采购',
  Warehouse: '仓库',
  Accounts: '会计',
  Staff: '员工',
  Operations: '运营',
  Finance: '财务',

  // Pay modes and units
  Cash: '现金',
  Cheque: '支票',
  'Bank transfer': '银行转账',
  Card: '银行卡',
  pcs: '件',
  box: '箱',
  pack: '包',
  kg: '千克',
  g: '克',
  l: '升',
  m: '米',
  set: '套',
  hour: '小时',
  month: '月',

  // Payment terms, locations and classes
  'Cash on delivery': '货到付款',
  '7 days': '7天',
  '14 days': '14天',
  '30 days': '30天',
  '60 days': '60天',
  'Head office': '总部',
  General: '通用',

  // Leave and claims
  'Annual Leave': '年假',
  'Medical Leave': '病假',
  'Unpaid Leave': '无薪假',
  'Childcare Leave': '育儿假',
  Transport: '交通费',
  Meals: '餐费',
  Medical: '医疗费',
  Accommodation: '住宿费',
  Others: '其他',

  // Pay items
  Overtime: '加班费',
  Bonus: '奖金',
  'Expense claims': '费用报销',
  'Unpaid leave': '事假扣款',
  'Transport allowance': '交通补贴',
  'Meal allowance': '餐费补贴',
  Rent: '房租',
  Utilities: '水电费',
  'Telephone and internet': '通讯费',
  'Office supplies': '办公用品',
  'Bank charges': '银行手续费',
  Interest: '利息',
  Commission: '佣金',

  // Notes on order lines
  Urgent: '加急',
  'Gift wrap': '礼品包装',
  'Handle with care': '小心轻放',
  'Call before delivery': '送货前请致电',
  Takeaway: '打包',
  'Less sugar': '少糖',
  'Less salt': '少盐',
  'No chilli': '不要辣',
  'No ice': '去冰',
};

export function inChinese(name: string): string {
  return NAMES[name] ?? name;
}
