/*
 * Loads a list of notices, sets a reminder for those that wait and opens the document behind a
 * notice. `fetch` drives this: it calls the subclass's `loadingActivityData`, lets `countWaiting`
 * decide how many notices count, and returns the reply unchanged. Opening is separate and relies
 * on a map from document type to screen name.
 */
import { Directive, inject } from '@angular/core';
import { Notifications } from '@app/core/device/notifications';
import { byCode } from '@app/core/entity/code';
import { Reply } from '@app/core/entity/result';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { LanguageService } from '@app/core/service/language-service';
import { Activity } from '@app/erp/entity/activity';
import { MessageBadge } from '@app/erp/service/message-badge';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { openDocument, ScreensByType, tradeScreens } from '@screens/shared/document/open-document';

/**
 * The trade screens are spread first, so an entry below wins over one of the same type. Payments
 * made and received share a screen, as do other expenses and other income.
 */
const allScreens: ScreensByType = {
  ...tradeScreens,
  [Type.ACTIVITY_T_MNY_PAYMENT]: 'PaymentDetail',
  [Type.ACTIVITY_T_MNY_RECEIVING]: 'PaymentDetail',
  [Type.ACTIVITY_T_MNY_OTHER_EXPENSE]: 'OtherMnyTransDetail',
  [Type.ACTIVITY_T_MNY_OTHER_INCOME]: 'OtherMnyTransDetail',
  [Type.ACTIVITY_T_LEAVE]: 'LeaveDetail',
  [Type.ACTIVITY_T_ATTENDANCE]: 'AttendanceDetail',
  [Type.ACTIVITY_T_CLAIM]: 'ClaimDetail',
  [Type.ACTIVITY_T_PAYROLL]: 'PayrollDetail',
  [Type.ACTIVITY_T_FUND]: 'FundDetail',
  [Type.ACTIVITY_T_RENTAL_QUOTA]: 'RentalQuotaDetail',
  [Type.ACTIVITY_T_RENTAL_CONTRACT]: 'RentalContractDetail',
  [Type.ACTIVITY_T_RENTAL_SERVICE]: 'RentalServiceDetail',
};

/** The base of the screens that list notices. */
@Directive()
export abstract class ActivityBase extends WholeListPage<Activity> {
  private readonly notifications = inject(Notifications);
  private readonly language = inject(LanguageService);
  protected readonly badge = inject(MessageBadge);
  /**
   * Both `hasDetail` and `gotoActivityDetail` read this field, so a subclass that replaces it
   * changes which notices count as openable and what opens, in step.
   */
  protected readonly screens = allScreens;
  /** The daily reminder of this list. Its text takes the number of notices. */
  protected abstract readonly reminder: { id: number; text: string };

  /** Asks the server, and stores the notices for the badge. */
  protected abstract loadingActivityData(): Reply<Activity[]>;

  protected async fetch(): Reply<Activity[]> {
    const result = await this.loadingActivityData();
    const waiting = this.countWaiting(result.data);
    // With 0 waiting, no reminder is set, but an earlier one isn't cancelled here either.
    if (waiting) this.initNotificationData(waiting);
    return result;
  }

  /**
   * A reply without data counts as 0 through the default value. A subclass can override this when
   * its list holds notices that don't wait for anything.
   */
  protected countWaiting(notices: Activity[] = []): number {
    return notices.length;
  }

  protected hasDetail({ type }: Activity): boolean {
    return !!byCode(this.screens, type);
  }

  protected gotoActivityDetail({ type, custId }: Activity): void {
    openDocument(this.navigation, byCode(this.screens, type), custId);
  }

  private initNotificationData(value: number): void {
    const { id, text } = this.reminder;
    // Not awaited, so the list doesn't have to wait for the device. The count goes both into the
    // text and to the reminder itself.
    void this.notifications.remind(id, this.language.text(text, { value }), value);
  }
}
