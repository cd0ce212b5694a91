/*
 * Sends payrolls, their pay item lines and the approver's decisions to the server, and reads each
 * reply with the reader passed to `ask`. A payroll is filtered through `fields`, so a property
 * that a method doesn't list isn't sent by it, even if the caller changed it. Lines have their own
 * alias, `payrollPayItm`, and point to their payroll by `payrollId`. Approving and rejecting share
 * one parameter builder, made when the module loads.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { getFirstDayOfMonth } from '@app/core/util/data-converter';
import { fields, Id, Ids, PERIOD_AND_PAGING } from '@app/core/util/fields';
import { asList, asMessage, asOutcome, asRecord } from '@app/core/util/readers';
import { Payroll } from '../entity/payroll';
import { PayrollPayItm } from '../entity/payroll-pay-itm';
import { decisionFields } from '../util/decision-fields';

/**
 * Used by approvePayroll and rejectPayroll alike, so amounts corrected on the form travel with a
 * rejection too. For an `auditId` of 5 the result holds these fields under the `payroll.` prefix,
 * `audit.auditId` as 5 and the payroll's `rmk` as `rmk.rmk1`.
 */
const decision = decisionFields<Payroll>('payroll', [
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
]);

/**
 * Leaves out the line's own id, which updatePayrollPayItm puts in front.
 */
const LINE_FIELDS = [
  'payrollId',
  'payItmId',
  'curr',
  'mny',
  'rmk',
] satisfies (keyof PayrollPayItm)[];

/** Payrolls and their lines. */
@Injectable({ providedIn: 'root' })
export class PayrollService extends ActionService {
  createDefaultPayroll = () => this.ask('payroll/createDefaultPayroll.action', asRecord(Payroll));

  /** `bizDate` is a month: "2026-03". */
  saveDefaultPayroll = (payroll: Partial<Payroll>) =>
    this.ask(
      'payroll/saveDefaultPayroll.action',
      asOutcome,
      fields('payroll', { ...payroll, bizDate: getFirstDayOfMonth(payroll.bizDate) }, [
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
    );

  /**
   * Sends two ids and nothing else, so other edits on the payroll object aren't saved by this
   * call.
   */
  updateDefaultPayrollStaff = (payroll: Payroll) =>
    this.ask(
      'payroll/updateDefaultPayrollStaff.action',
      asOutcome,
      fields('payroll', payroll, ['payrollId', 'staffId']),
    );

  /**
   * Serves new and existing payrolls: a `payrollId` of 12 goes to the update action, while 0 or
   * undefined fails `> 0` and goes to create. The amounts aren't in the list; `mnyBase`, for one,
   * is sent by saveDefaultPayroll and with a decision.
   */
  savePayroll = (payroll: Payroll) =>
    this.ask(
      payroll.payrollId > 0 ? 'payroll/updatePayroll.action' : 'payroll/createPayroll.action',
      asOutcome,
      fields('payroll', payroll, [
        'payrollId',
        'staffId',
        'type',
        'salaryType',
        'bizDate',
        'curr',
        'auditor',
        'rmk',
      ]),
    );

  getPayrollById = (payrollId: Id) =>
    this.ask('payroll/getPayrollById.action', asRecord(Payroll), { payrollId });

  getPayrollByAttr = (payroll: Partial<Payroll>) =>
    this.ask(
      'payroll/getPayrollByAttr.action',
      asRecord(Payroll),
      fields('payroll', payroll, ['payrollId', 'staffId']),
    );

  /**
   * Takes the same two ids as getPayrollByAttr, plus the shared period and paging names, and reads
   * a list instead of one record.
   */
  getPayrollList = (payroll: Partial<Payroll>) =>
    this.ask(
      'payroll/getPayrollList.action',
      asList(Payroll),
      fields('payroll', payroll, ['payrollId', 'staffId', ...PERIOD_AND_PAGING]),
    );

  /** `toDate` is the day after the range. */
  getPayrollListForReport = (payroll: Partial<Payroll>) =>
    this.ask(
      'payroll/getPayrollListForReport.action',
      asList(Payroll),
      fields('payroll', payroll, ['frDate', 'toDate', 'owner', 'ordering']),
    );

  deletePayrollListByStat = (payrollIdList: Ids) =>
    this.ask('payroll/deletePayrollListByStat.action', asMessage, { payrollIdList });
  enablePayrollList = (payrollIdList: Ids) =>
    this.ask('payroll/enablePayrollList.action', asMessage, { payrollIdList });
  disablePayrollList = (payrollIdList: Ids) =>
    this.ask('payroll/disablePayrollList.action', asMessage, { payrollIdList });
  approvePayroll = (payroll: Payroll, auditId: Id) =>
    this.ask('payroll/approvePayroll.action', asMessage, decision(payroll, auditId));
  rejectPayroll = (payroll: Payroll, auditId: Id) =>
    this.ask('payroll/rejectPayroll.action', asMessage, decision(payroll, auditId));

  /**
   * The line's own id isn't sent, so the server has `payrollId` and `payItmId` to tell a new line
   * from an existing one.
   */
  savePayrollPayItm = (line: PayrollPayItm) =>
    this.ask(
      'payroll/createOrUpdatePayrollPayItm.action',
      asOutcome,
      fields('payrollPayItm', line, LINE_FIELDS),
    );

  updatePayrollPayItm = (line: PayrollPayItm) =>
    this.ask(
      'payroll/updatePayrollPayItm.action',
      asOutcome,
      fields('payrollPayItm', line, ['payrollPayItmId', ...LINE_FIELDS]),
    );

  deletePayrollPayItmList = (payrollPayItmIdList: Ids) =>
    this.ask('payroll/deletePayrollPayItmList.action', asMessage, { payrollPayItmIdList });
  getPayrollPayItmById = (payrollPayItmId: Id) =>
    this.ask('payroll/getPayrollPayItmById.action', asRecord(PayrollPayItm), { payrollPayItmId });

  /**
   * Filters by payroll alone; a `payItmId` in the argument isn't sent.
   */
  getPayrollPayItmList = (line: Partial<PayrollPayItm>) =>
    this.ask(
      'payroll/getPayrollPayItmList.action',
      asList(PayrollPayItm),
      fields('payrollPayItm', line, ['payrollId']),
    );
}
