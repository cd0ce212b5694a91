import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { AppBadge } from '@app/core/device/app-badge';
import { Notifications } from '@app/core/device/notifications';
import { oneOf } from '@app/core/entity/code';
import { FuncParam } from '@app/core/entity/func-param';
import { failureText, isSessionEnd, mapReply, refusal, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Audit } from '@app/crm/entity/audit';
import { HRAuditService } from '@app/crm/service/hr-audit-service';
import { RentalServiceEnquiry } from '@app/oas/entity/rental-service-enquiry';
import { RentalContractItmService } from '@app/oas/service/rental-contract-itm-service';
import { RentalServiceEnquiryService } from '@app/oas/service/rental-service-enquiry-service';
import { Activity } from '../entity/activity';
import { ActivityService } from './activity-service';

/** The ids of the phone's daily reminders. */
export const TODO_REMINDER = 1;
export const AUDIT_REMINDER = 2;

const newestFirst = Object.assign(new Activity(), { ordering: ' activity.crtDate DESC ' });
const newEnquiries = Object.assign(new RentalServiceEnquiry(), { stat: StatusParam.COMMON_CREATE });

/** The other kinds are opened from their notices, and would be listed twice. */
const opensOnlyFromStep = oneOf(
  TypeParam.AUDITREL_T_QUOTATION,
  TypeParam.AUDITREL_T_PAYROLL,
  TypeParam.AUDITREL_T_FUND,
);

/** The signed-in user's to-dos and pending approvals, and their count for the badges. */
@Injectable({ providedIn: 'root' })
export class MessageBadge {
  private readonly appBadge = inject(AppBadge);
  private readonly notifications = inject(Notifications);
  private readonly funcService = inject(FuncService);
  private readonly shareDataService = inject(ShareDataService);
  private readonly hrAuditService = inject(HRAuditService);
  private readonly activityService = inject(ActivityService);
  private readonly rentalContractItmService = inject(RentalContractItmService);
  private readonly rentalServiceEnquiryService = inject(RentalServiceEnquiryService);

  todoActivityList: Activity[] = [];
  auditActivityList: Activity[] = [];
  /** The open approval steps whose notice leads nowhere. They don't count, since their notices do. */
  auditList: Audit[] = [];
  rentalServiceEnquiryCount = 0;
  rentalDeivceNeedServiceCount = 0;

  get msgCount(): number {
    return (
      this.auditActivityList.length +
      this.todoActivityList.length +
      this.rentalServiceEnquiryCount +
      this.rentalDeivceNeedServiceCount
    );
  }

  /** The colour of the badge; empty while there is nothing to do. */
  get msgStyle(): string {
    return this.msgCount ? 'danger' : '';
  }

  /** Clears the former user's lists and counts, and what the phone shows of them. */
  clear(): void {
    // When the app starts there are none, and the reminders of its last run go on.
    if (this.msgCount) {
      void this.appBadge.set(0);
      void this.notifications.cancel(TODO_REMINDER);
      void this.notifications.cancel(AUDIT_REMINDER);
    }
    this.todoActivityList = this.auditActivityList = this.auditList = [];
    this.rentalServiceEnquiryCount = this.rentalDeivceNeedServiceCount = 0;
  }

  async load(): Promise<void> {
    const rental = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.RENTAL);
    await Promise.all([
      this.appBadge.set(0),
      this.updateAuditActivityData(),
      this.updateTodoActivityData(),
      rental && this.loadingCurrRentalNeedServiceDeviceData(),
      rental && this.loadingCurrRentalServiceEnquiryData(),
    ]);
  }

  updateAuditActivityData(): Reply<Activity[]> {
    const reply = this.activityService.getPendingAuditNotificationActivityList(newestFirst);
    return this.updateNotices('auditActivityList', AUDIT_REMINDER, reply);
  }

  updateTodoActivityData(): Reply<Activity[]> {
    const reply = this.activityService.getNotificationActivityList(newestFirst);
    return this.updateNotices('todoActivityList', TODO_REMINDER, reply);
  }

  /** Reads the to-dos, and answers them together with the documents that were approved of late. */
  async updateApprovedTodoActivityData(): Reply<Activity[]> {
    const reply = this.activityService.getApprovedAuditNotificationActivityList(newestFirst);
    const [all] = await Promise.all([
      this.update(reply, () => undefined),
      this.updateTodoActivityData(),
    ]);
    return all;
  }

  updateAuditData(): Reply<Audit[]> {
    const { user: auditor, owner } = this.shareDataService.userSession;
    const open = { auditor, owner, stat: StatusParam.COMMON_CREATE };
    return this.updateSteps(this.hrAuditService.getAuditList(open));
  }

  updateCurrUserAuditData(): Reply<Audit[]> {
    return this.updateSteps(this.hrAuditService.getCurrUserNeedAuditList());
  }

  loadingCurrRentalNeedServiceDeviceData(): Reply<unknown> {
    return this.update(
      this.rentalContractItmService.getOwnerRentalContractInstallItmListForPendingReading(),
      (data) => (this.rentalDeivceNeedServiceCount = data?.length ?? 0),
    );
  }

  loadingCurrRentalServiceEnquiryData(): Reply<unknown> {
    return this.update(
      this.rentalServiceEnquiryService.getRentalServiceEnquiryListCount(newEnquiries),
      (data) => (this.rentalServiceEnquiryCount = data ?? 0),
    );
  }

  private updateSteps(reply: Reply<Audit[]>): Reply<Audit[]> {
    const steps = mapReply(reply, (all) => all.filter(({ type }) => opensOnlyFromStep(type)));
    return this.update(steps, (data) => (this.auditList = data ?? []));
  }

  /** The daily reminder of a list ends when the list is empty. */
  private updateNotices(
    list: 'auditActivityList' | 'todoActivityList',
    reminder: number,
    reply: Reply<Activity[]>,
  ): Reply<Activity[]> {
    return this.update(reply, (data) => {
      this[list] = data ?? [];
      if (data?.length === 0) void this.notifications.cancel(reminder);
    });
  }

  /**
   * A refusal empties the value. A failed request leaves it as it was, and answers as a refusal; so does
   * the end of the session.
   */
  private async update<T>(reply: Reply<T>, assign: (data?: T) => void): Reply<T> {
    try {
      const result = await reply;
      if (!isSessionEnd(result.message)) assign(result.data);
      void this.appBadge.set(this.msgCount);
      return result;
    } catch (error) {
      return refusal(failureText(error));
    }
  }
}
