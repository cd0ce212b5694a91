/*
 * Shows what waits for the user as cards and opens the matching list on a tap. Loading fills the
 * shared `MessageBadge`; the loader itself only learns that it is done. The cards are then worked
 * out from the badge whenever the page is rendered.
 */
import { Component, inject } from '@angular/core';
import {
  checkmarkDoneOutline,
  constructOutline,
  hourglassOutline,
  listOutline,
  speedometerOutline,
} from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { MessageEntity } from '@app/erp/entity/message-entity';
import { MessageBadge } from '@app/erp/service/message-badge';
import { RentalServiceEnquiry } from '@app/oas/entity/rental-service-enquiry';
import { preload } from '@screens/base/loading/loader';
import { SessionPage } from '@screens/base/page/session-page';
import { kit } from '@screens/shared/page/kit';
import { messagesOf } from './messages';

/** What waits for the signed-in user, as cards that lead to the lists. */
@Component({
  selector: 'message-list',
  imports: [kit],
  templateUrl: './message-list.html',
  styles: `
    ion-icon {
      align-self: start;
      margin: 14px 14px 14px 0;
    }
    ion-label {
      margin-block: 14px;
    }
  `,
})
export class MessageList extends SessionPage {
  private readonly badge = inject(MessageBadge);
  private readonly funcService = inject(FuncService);
  protected readonly loader = preload(() => this.loadingCurrMessageData());
  protected readonly icons: Record<number, string> = {
    [Type.MESSAGE_AUDIT_USER]: hourglassOutline,
    [Type.MESSAGE_TODO]: listOutline,
    [Type.MESSAGE_AUDIT]: checkmarkDoneOutline,
    [Type.MESSAGE_RENTAL_DEIVCE]: speedometerOutline,
    [Type.MESSAGE_RENTAL_SERVICE_ENQUIRY]: constructOutline,
  };

  /** Made from the badge's lists, so that the cards follow the server's notifications too. */
  protected get messageList(): MessageEntity[] {
    // Builds new cards at each call, so a list replaced in the badge shows up at the next
    // rendering without a reload.
    return messagesOf(this.badge);
  }

  /**
   * The first three lists are opened with the local action, since their rows are in the badge
   * already. For the rental cards the badge gives only counts, so their screens get no such
   * action. A type without a case does nothing.
   */
  protected gotoMessageDetail({ type }: MessageEntity): void {
    const { navigation } = this;
    const local = { action: SystemParam.ACTION_T_READ_LOCAL };
    switch (type) {
      case Type.MESSAGE_AUDIT_USER:
        return void navigation.push('PendingAuditListForUser', local);
      case Type.MESSAGE_TODO:
        return void navigation.push('ActivityTodo', local);
      case Type.MESSAGE_AUDIT:
        return void navigation.push('ActivityAudit', local);
      case Type.MESSAGE_RENTAL_DEIVCE:
        return void navigation.push('RentalDeviceNeedService');
      case Type.MESSAGE_RENTAL_SERVICE_ENQUIRY:
        // The screen receives a blank enquiry with only its status set.
        return void navigation.push('RentalServiceEnquiryMgt', {
          currRentalServiceEnquiry: {
            ...new RentalServiceEnquiry(),
            stat: StatusParam.COMMON_CREATE,
          },
        });
    }
  }

  private async loadingCurrMessageData(): Reply {
    const { badge } = this;
    // The rental counts are asked for only if the current web site has the rental function.
    const hasRental = this.funcService.checkCurrWebSiteFuncByVal(FuncParam.RENTAL);
    // The requests run side by side, and the page waits for the slowest, so that the cards appear
    // together. Where `hasRental` is false, `Promise.all` takes the plain `false` as already done.
    await Promise.all([
      dataOf(badge.updateTodoActivityData()),
      dataOf(badge.updateAuditActivityData()),
      dataOf(badge.updateCurrUserAuditData()),
      // A refused rental count only hides its card.
      hasRental && badge.loadingCurrRentalNeedServiceDeviceData(),
      hasRental && badge.loadingCurrRentalServiceEnquiryData(),
    ]);
    // The value has no meaning of its own; the data is in the badge.
    return success(true);
  }
}
