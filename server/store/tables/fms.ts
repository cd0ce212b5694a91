import { Bank } from '@app/fms/entity/bank';
import { BankBranch } from '@app/fms/entity/bank-branch';
import { ExchangeRate } from '@app/fms/entity/exchange-rate';
import { Stmt } from '@app/fms/entity/stmt';
import { Tax } from '@app/fms/entity/tax';
import { Terms } from '@app/fms/entity/terms';
import { TransClass } from '@app/fms/entity/trans-class';
import { TransLocation } from '@app/fms/entity/trans-location';
import { table } from '../table';

export const taxes = table(Tax, {
  taxId: 'id',
  name: 'text',
  type: 'int',
  rate: 'real',
  stat: 'int',
});

export const exchangeRates = table(ExchangeRate, {
  exchangeRateId: 'id',
  type: 'int',
  frCurr: 'text',
  toCurr: 'text',
  rate: 'real',
});

export const terms = table(Terms, {
  termsId: 'id',
  name: 'text',
  type: 'int',
  days: 'int',
  rmk: 'text',
  stat: 'int',
});

export const transLocations = table(TransLocation, {
  transLocationId: 'id',
  name: 'text',
  descri: 'text',
  type: 'int',
  stat: 'int',
});

export const transClasses = table(TransClass, {
  transClassId: 'id',
  name: 'text',
  descri: 'text',
  type: 'int',
  stat: 'int',
});

export const stmts = table(Stmt, {
  stmtId: 'id',
  parId: 'int',
  code: 'text',
  name: 'text',
  labelName: 'text',
  kind: 'int',
  catgyVal: 'int',
  catgyName: 'text',
  val: 'int',
  ord: 'int',
  curr: 'text',
  accountKind: 'int',
  stat: 'int',
});

export const banks = table(Bank, { bankId: 'id', name: 'text', labelName: 'text', stat: 'int' });

export const bankBranches = table(BankBranch, {
  bankBranchId: 'id',
  bankId: 'int',
  name: 'text',
  stat: 'int',
});
