/*
 * Gives a new company its first settings: short lists, leave and claim types, a work schedule,
 * departments and finance lists. `starter` runs the steps on one `NewCompany`, which carries the
 * store, the owner and `localName`, the choice between an English and a Chinese name. Settings of
 * every list go through `addRows` into `systemInfos`. The claim types look up ledger accounts, so
 * those must be in the store before this runs.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import {
  ClaimScope,
  ClaimTypeSlot,
  LeaveTypeSlot,
  WorkScheduleSlot,
} from '@app/crm/entity/hr-slots';
import { SystemInfo } from '@app/erp/entity/system-info';
import { NewCompany } from '@server/areas/company/create-company';
import { StarterName } from '@server/areas/company/editions';
import { Account } from '@server/areas/ledger/account';
import { findAccount } from '@server/areas/ledger/book';
import { translate } from '@server/channel/texts';
import { standardClaimKinds, StandardKind, standardLeaveKinds } from './hr-kinds';
import { addFinanceLists } from './starter-finance';
import { catgyDatas, SettingsList, systemInfos } from './tables';

const { COMMON_ACTIVE: stat } = StatusParam;

/**
 * The English word is also the unit's key, by which `unitName` finds the label, so changing one
 * here changes the key too.
 */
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

/** The kinds of leave that a company starts with, and their days a year. */
const LEAVE_DAYS: Record<string, number> = { annual: 14, medical: 14, unpaid: 0, childcare: 6 };

/** The types of claim that a company starts with, and their accounts. Others are sundry expenses. */
const CLAIM_ACCOUNTS: Record<string, Account | undefined> = {
  transport: Account.TRAVEL,
  meals: Account.WAGES,
  medical: Account.WAGES,
  accommodation: Account.TRAVEL,
  others: undefined,
};

export function starter(company: NewCompany): void {
  addSettingsLists(company);
  addHRLists(company);
  addDepartments(company);
  addFinanceLists(company);
}

function addSettingsLists(company: NewCompany): void {
  const { localName } = company;
  const add = (list: SettingsList, rows: SystemInfo[]) => addRows(company, list, rows);
  // `val3` parts the pay modes into two groups and `val2` is the code within a group, so Cash
  // stands in both with code '1'. `listSettings` can filter by either, and returns the rows in the
  // order in which they are added here.
  const payment = String(TypeParam.SI_T_PAYMENT_T_PAY);
  const counter = String(TypeParam.SI_T_PAYMENT_T_SALE_POS);
  add('payment', [
    { val2: '1', val3: payment, text1: localName('Cash', '现金') },
    { val2: '2', val3: payment, text1: localName('Cheque', '支票') },
    { val2: '6', val3: payment, text1: localName('Bank transfer', '银行转账') },
    { val2: '7', val3: payment, text1: localName('Card', '银行卡') },
    { val2: '1', val3: counter, text1: localName('Cash', '现金') },
    { val2: '7', val3: counter, text1: localName('Card', '银行卡') },
    { val2: '55', val3: counter, text1: localName('Alipay', '支付宝') },
    { val2: '56', val3: counter, text1: localName('WeChat Pay', '微信支付') },
    { val2: '2', val3: counter, text1: localName('Cheque', '支票') },
    { val2: '3', val3: counter, text1: localName('Pay Later', '稍后付款') },
  ]);
  const currency = String(TypeParam.SI_T_CURR_T_PAYMENT);
  // These are the same codes as the keys of `DOLLARS` in the finance starter; a currency added to
  // one needs the other as well.
  const currencies = ['SGD', 'CNY', 'USD', 'EUR', 'HKD', 'INR', 'IDR', 'MYR'];
  add(
    'currency',
    currencies.map((code) => ({ val1: code, val3: currency, text1: code })),
  );
  add(
    'unit',
    UNITS.map(([key, chinese]) => ({ key, text1: localName(key, chinese) })),
  );
  // So many points make one unit of money.
  add('point', [{ val1: '100' }]);
}

function addHRLists(company: NewCompany): void {
  const { store, localName } = company;
  // Keeps the key and the kind of a standard type and replaces only its name, whose Chinese form
  // comes from the translated texts.
  const typeOf = ({ text1, ...kind }: StandardKind) => ({
    ...kind,
    text1: localName(text1, translate(text1, 'zh_CN')),
  });
  // Asks whether the key is present, not whether its value is set, so unpaid leave with its 0 days
  // is still added. Kinds that aren't in the record are left for the company to add.
  const leaveTypes = standardLeaveKinds
    .filter(({ key }) => key in LEAVE_DAYS)
    .map((kind) => ({
      ...typeOf(kind),
      [LeaveTypeSlot.validMonths]: '12',
      [LeaveTypeSlot.defaultDays]: String(LEAVE_DAYS[kind.key]),
    }));
  addRows(company, 'leaveType', leaveTypes);
  // Here too the key decides: `others` has no account, yet gets its row.
  const claimTypes = standardClaimKinds
    .filter(({ key }) => key in CLAIM_ACCOUNTS)
    .map((kind) => {
      // Without an account the slot stays an empty text; otherwise it holds the id of this
      // company's own ledger account, which is why it can't be a constant.
      const account = CLAIM_ACCOUNTS[kind.key];
      return {
        ...typeOf(kind),
        [ClaimTypeSlot.scope]: ClaimScope.HR,
        [ClaimTypeSlot.account]: account ? String(findAccount(store, account).stmtId) : '',
      };
    });
  addRows(company, 'claimType', claimTypes);
  const name = localName('Office hours', '标准工时');
  const slot = WorkScheduleSlot;
  // The hours agree with each other: 09:00 to 18:00 is 9 hours, less 1 of break leaves 8. These
  // rows don't pass through `readWorkSchedule`, so values changed here must keep its rules by
  // hand, such as an end after the start and work hours above 0.
  addRows(company, 'workSchedule', [
    {
      key: name,
      [slot.name]: name,
      [slot.weekdays]: '5,4,3,2,1,',
      [slot.startTime]: '09:00',
      [slot.endTime]: '18:00',
      [slot.workHours]: '8',
      [slot.breakHours]: '1',
      [slot.overtimeMultiple]: '1.5',
      [slot.lateAllowance]: '10',
      [slot.leaveEarlyAllowance]: '0',
    },
  ]);
}

function addRows({ store, owner }: NewCompany, list: SettingsList, rows: SystemInfo[]): void {
  // `ext1` holds the owner as text, just as it does for a type that is created later through a
  // form.
  for (const row of rows) store.insert(systemInfos, { list, ext1: String(owner), ...row });
}

function addDepartments({ store, owner, localName }: NewCompany): void {
  for (const name of DEPARTMENTS) {
    // Departments share their table with other categories, and this type tells them apart.
    const type = TypeParam.CATGYDATA_T_DEPARTMENT;
    store.insert(catgyDatas, { owner, type, name: localName(...name), stat });
  }
}
