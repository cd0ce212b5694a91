import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { getFirstDayOfMonth } from '@app/core/util/data-converter';
import { fields, Id, Ids, Params, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Payroll } from '../entity/payroll';
import { PayrollPayItm } from '../entity/payroll-pay-itm';

const LINE_FIELDS = [
  'payrollId',
  'payItmId',
  'curr',
  'mny',
  'rmk',
] satisfies (keyof PayrollPayItm)[];

/** Payrolls and their lines. */
@Injectable({ providedIn: 'root' })
export class PayrollService {
  private readonly _requestService = inject(RequestService);

  createDefaultPayroll(): Reply<Payroll> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/createDefaultPayroll.action',
      read: asRecord(Payroll),
    });
  }

  /** `bizDate` is a month: "2026-03". */
  saveDefaultPayroll(payroll: Partial<Payroll>): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/saveDefaultPayroll.action',
      params: fields('payroll', { ...payroll, bizDate: getFirstDayOfMonth(payroll.bizDate) }, [
        'payrollId',
        'staffId',
        'type',
        'salaryType',
        'baseSalary',
        'mnyBase',
        'bizDate',
        'curr',
        'auditor',
        'rmk',
      ]),
      read: asOutcome,
    });
  }

  updateDefaultPayrollStaff(payroll: Payroll): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/updateDefaultPayrollStaff.action',
      params: fields('payroll', payroll, ['payrollId', 'staffId']),
      read: asOutcome,
    });
  }

  savePayroll(payroll: Payroll): Reply {
    return this._requestService.requestByPostWithToken({
      url: payroll.payrollId > 0 ? 'payroll/updatePayroll.action' : 'payroll/createPayroll.action',
      params: fields('payroll', payroll, [
        'payrollId',
        'staffId',
        'type',
        'salaryType',
        'bizDate',
        'curr',
        'auditor',
        'rmk',
      ]),
      read: asOutcome,
    });
  }

  getPayrollById(payrollId: Id): Reply<Payroll> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getPayrollById.action',
      params: { payrollId },
      read: asRecord(Payroll),
    });
  }

  getPayrollByAttr(payroll: Partial<Payroll>): Reply<Payroll> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getPayrollByAttr.action',
      params: fields('payroll', payroll, ['payrollId', 'staffId']),
      read: asRecord(Payroll),
    });
  }

  getPayrollList(payroll: Partial<Payroll>): Reply<Payroll[]> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getPayrollList.action',
      params: fields('payroll', payroll, ['payrollId', 'staffId', ...PERIOD_AND_PAGING]),
      read: asList(Payroll),
    });
  }

  /** `toDate` is the day after the range. */
  getPayrollListForReport(payroll: Partial<Payroll>): Reply<Payroll[]> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getPayrollListForReport.action',
      params: fields('payroll', payroll, ['frDate', 'toDate', 'owner', 'ordering']),
      read: asList(Payroll),
    });
  }

  deletePayrollListByStat(payrollIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/deletePayrollListByStat.action',
      params: { payrollIdList },
      read: asMessage,
    });
  }

  enablePayrollList(payrollIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/enablePayrollList.action',
      params: { payrollIdList },
      read: asMessage,
    });
  }

  disablePayrollList(payrollIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/disablePayrollList.action',
      params: { payrollIdList },
      read: asMessage,
    });
  }

  approvePayroll(payroll: Payroll): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/approvePayroll.action',
      params: decisionFields(payroll),
      read: asMessage,
    });
  }

  rejectPayroll(payroll: Payroll): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/rejectPayroll.action',
      params: decisionFields(payroll),
      read: asMessage,
    });
  }

  savePayrollPayItm(line: PayrollPayItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/createOrUpdatePayrollPayItm.action',
      params: fields('payrollPayItm', line, LINE_FIELDS),
      read: asOutcome,
    });
  }

  updatePayrollPayItm(line: PayrollPayItm): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/updatePayrollPayItm.action',
      params: fields('payrollPayItm', line, ['payrollPayItmId', ...LINE_FIELDS]),
      read: asOutcome,
    });
  }

  deletePayrollPayItmList(payrollPayItmIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/deletePayrollPayItmList.action',
      params: { payrollPayItmIdList },
      read: asMessage,
    });
  }

  getPayrollPayItmById(payrollPayItmId: Id): Reply<PayrollPayItm> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getPayrollPayItmById.action',
      params: { payrollPayItmId },
      read: asRecord(PayrollPayItm),
    });
  }

  getPayrollPayItmList(line: Partial<PayrollPayItm>): Reply<PayrollPayItm[]> {
    return this._requestService.requestByPostWithToken({
      url: 'payroll/getPayrollPayItmList.action',
      params: fields('payrollPayItm', line, ['payrollId']),
      read: asList(PayrollPayItm),
    });
  }
}

/** The record's `rmk` is the approver's remark here. */
function decisionFields(payroll: Payroll): Params {
  return {
    ...fields('payroll', payroll, [
      'payrollId',
      'mnyBaseOther',
      'mnyBaseOtherVals',
      'mnyOtherFund',
      'mnyOther',
      'mnyOtherVals',
      'overtime',
      'attendanceDay',
      'mnyBase',
      'mnyBaseClaimBack',
      'mnyBonus',
    ]),
    'rmk.rmk1': payroll.rmk,
  };
}
