import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { SystemInfo } from '@app/erp/entity/system-info';
import { NewCompany } from '@server/areas/company/create-company';
import { claimKinds, leaveKinds } from './hr-settings';
import { addFinanceLists } from './starter-finance';
import { catgyDatas, SettingsList, systemInfos } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

export function starter(company: NewCompany): void {
  addSettingsLists(company);
  addDepartments(company);
  addFinanceLists(company);
}

function addSettingsLists({ store, owner, localName }: NewCompany): void {
  const add = (list: SettingsList, rows: SystemInfo[]) => {
    for (const row of rows) {
      const text1 = localName(row.text1 ?? '');
      store.insert(systemInfos, { list, ext1: String(owner), ...row, text1 });
    }
  };
  const payment = String(TypeParam.SI_T_PAYMENT_T_PAY);
  const counter = String(TypeParam.SI_T_PAYMENT_T_SALE_POS);
  add('payment', [
    { val2: '1', val3: payment, text1: 'Cash' },
    { val2: '2', val3: payment, text1: 'Cheque' },
    { val2: '6', val3: payment, text1: 'Bank transfer' },
    { val2: '7', val3: payment, text1: 'Card' },
    { val2: '1', val3: counter, text1: 'Cash' },
    { val2: '7', val3: counter, text1: 'Card' },
  ]);
  const currency = String(TypeParam.SI_T_CURR_T_PAYMENT);
  const currencies = ['SGD', 'CNY', 'USD', 'EUR', 'HKD', 'INR', 'IDR', 'MYR'];
  add(
    'currency',
    currencies.map((code) => ({ val1: code, val3: currency, text1: code })),
  );
  const units = ['pcs', 'box', 'pack', 'kg', 'g', 'l', 'm', 'set', 'hour', 'month'];
  add(
    'unit',
    units.map((unit) => ({ key: unit, text1: unit })),
  );
  add('point', [{ val1: '1' }]);
  add('leaveType', leaveKinds);
  add('claimType', claimKinds);
  const hours = localName('Office hours');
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
  for (const name of ['Sales', 'Operations', 'Finance']) {
    const type = TypeParam.CATGYDATA_T_DEPARTMENT;
    store.insert(catgyDatas, { owner, type, name: localName(name), stat });
  }
}
