/*
 * Declares the tables behind the settings area. The short lists and the HR lists share
 * `systemInfos`, where `list` says what a row is; categories and the finance lists have tables of
 * their own. Columns that a form may post stand under `form`, apart from those, such as ids and
 * `stat`, that the server sets.
 */
import { CatgyData } from '@app/erp/entity/catgy-data';
import { SystemInfo } from '@app/erp/entity/system-info';
import { Bank } from '@app/fms/entity/bank';
import { BankBranch } from '@app/fms/entity/bank-branch';
import { ExchangeRate } from '@app/fms/entity/exchange-rate';
import { Tax } from '@app/fms/entity/tax';
import { Terms } from '@app/fms/entity/terms';
import { TransClass } from '@app/fms/entity/trans-class';
import { TransLocation } from '@app/fms/entity/trans-location';
import { codesOf } from '@server/store/codes';
import { table } from '@server/store/table';

/** The lists that company settings are kept in. */
export type SettingsList =
  | 'payment'
  | 'currency'
  | 'unit'
  | 'point'
  | 'onlinePayment'
  | 'leaveType'
  | 'claimType'
  | 'workSchedule';

/**
 * Adds the column that tells the lists apart to the entity that the app uses.
 */
class StoredSetting extends SystemInfo {
  list?: SettingsList;
}

/**
 * The meaning of a slot depends on the list: `val1` is a kind such as '1' for a leave type, a code
 * such as 'SGD' for a currency, and the work hours, '8', for a schedule. All slots are text, so
 * code that needs a number has to convert it. Lookups name a list, which the index serves.
 */
export const systemInfos = table(
  StoredSetting,
  { systemInfoId: 'id', list: 'text', ext1: 'text' },
  {
    form: {
      key: 'text',
      val1: 'text',
      val2: 'text',
      val3: 'text',
      float1: 'text',
      text1: 'text',
      text2: 'text',
      text3: 'text',
      text4: 'text',
      ext2: 'text',
      ext3: 'text',
      ext4: 'text',
      descri: 'note',
    },
    alias: 'systemInfo',
    indexes: [['list']],
  },
);

export const catgyDatas = table(
  CatgyData,
  { catgyId: 'id', owner: 'int', type: 'int', stat: 'int' },
  {
    form: {
      name: 'text',
      num1: 'parent',
      descri: 'note',
      catgyType: 'int',
      ord: 'int',
    },
    search: ['name'],
  },
);

export const taxes = table(Tax, {
  taxId: 'id',
  name: 'text',
  type: 'int',
  rate: 'real',
  stat: 'int',
});

/**
 * One unit of `frCurr` is worth `rate` units of `toCurr`, as in 1.282 from USD to SGD.
 */
export const exchangeRates = table(ExchangeRate, {
  exchangeRateId: 'id',
  type: 'int',
  frCurr: 'text',
  toCurr: 'text',
  rate: 'real',
});

export const terms = table(
  Terms,
  { termsId: 'id', stat: 'int' },
  { form: { name: 'text', type: codesOf('TERMS_T_'), days: 'int', rmk: 'note' } },
);

export const transLocations = table(
  TransLocation,
  { transLocationId: 'id', type: 'int', stat: 'int' },
  { form: { name: 'text', descri: 'note' } },
);

export const transClasses = table(
  TransClass,
  { transClassId: 'id', type: 'int', stat: 'int' },
  { form: { name: 'text', descri: 'note' } },
);

export const banks = table(Bank, { bankId: 'id', name: 'text', labelName: 'text', stat: 'int' });

export const bankBranches = table(BankBranch, {
  bankBranchId: 'id',
  bankId: 'int',
  name: 'text',
  stat: 'int',
});
