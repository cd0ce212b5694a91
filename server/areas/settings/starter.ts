import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { SystemInfo } from '@app/erp/entity/system-info';
import { NewCompany } from '@server/areas/company/create-company';
import { StarterName } from '@server/areas/company/editions';
import { translate } from '@server/channel/texts';
import { claimKinds, leaveKinds } from './hr-settings';
import { addFinanceLists } from './starter-finance';
import { catgyDatas, SettingsList, systemInfos } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

const UNITS: StarterName[] = [
  ['pcs', '件'],
  ['box', '箱'],
  ['pack', '包'],
  ['kg', '千克'],
  ['g', '克'],
  ['l', '升'],
  ['m', '米'],
  ['set', '套'],
  ['hour', '小时'],
  ['month', '月'],
];

const DEPARTMENTS: StarterName[] = [
  ['Sales', '销售'],
  ['Operations', '运营'],
  ['Finance', '财务'],
];

export function starter(company: NewCompany): void {
  addSettingsLists(company);
  addDepartments(company);
  addFinanceLists(company);
}

function addSettingsLists({ store, owner, localName }: NewCompany): void {
  const add = (list: SettingsList, rows: SystemInfo[]) => {
    for (const row of rows) store.insert(systemInfos, { list, ext1: String(owner), ...row });
  };
  // The kinds of leave and claims are in the dictionaries, since they are also offered as choices.
  const localKind = ({ text1 = '', ...kind }: SystemInfo) => ({
    ...kind,
    text1: localName(text1, translate(text1, 'zh_CN')),
  });
  const payment = String(TypeParam.SI_T_PAYMENT_T_PAY);
  const counter = String(TypeParam.SI_T_PAYMENT_T_SALE_POS);
  add('payment', [
    { val2: '1', val3: payment, text1: localName('Cash', '现金') },
    { val2: '2', val3: payment, text1: localName('Cheque', '支票') },
    { val2: '6', val3: payment, text1: localName('Bank transfer', '银行转账') },
    { val2: '7', val3: payment, text1: localName('Card', '银行卡') },
    { val2: '1', val3: counter, text1: localName('Cash', '现金') },
    { val2: '7', val3: counter, text1: localName('Card', '银行卡') },
  ]);
  const currency = String(TypeParam.SI_T_CURR_T_PAYMENT);
  const currencies = ['SGD', 'CNY', 'USD', 'EUR', 'HKD', 'INR', 'IDR', 'MYR'];
  add(
    'currency',
    currencies.map((code) => ({ val1: code, val3: currency, text1: code })),
  );
  add(
    'unit',
    UNITS.map(([key, chinese]) => ({ key, text1: localName(key, chinese) })),
  );
  add('point', [{ val1: '1' }]);
  add('leaveType', leaveKinds.map(localKind));
  add('claimType', claimKinds.map(localKind));
  const hours = localName('Office hours', '标准工时');
  add('workSchedule', [
    {
      key: hours,
      text4: hours,
      text3: '5,4,3,2,1,',
      text1: '09:00',
      text2: '18:00',
      val1: '8',
      val2: '1',
      float1: '1.5',
      val3: '10',
      ext3: '0',
    },
  ]);
}

function addDepartments({ store, owner, localName }: NewCompany): void {
  for (const name of DEPARTMENTS) {
    const type = TypeParam.CATGYDATA_T_DEPARTMENT;
    store.insert(catgyDatas, { owner, type, name: localName(...name), stat });
  }
}
