/*
 * Turns the badge's lists and counts into cards, in a fixed order, and drops those with nothing to
 * show.
 */
import { TypeParam as Type } from '@app/core/entity/type-param';
import { Activity } from '@app/erp/entity/activity';
import { AUDIT_KINDS, MessageEntity, TODO_KINDS } from '@app/erp/entity/message-entity';
import { typeLabel } from '@app/erp/entity/type-labels';
import { MessageBadge } from '@app/erp/service/message-badge';

/** The cards that have something to show. */
export function messagesOf(badge: MessageBadge): MessageEntity[] {
  const messages: MessageEntity[] = [
    {
      type: Type.MESSAGE_AUDIT_USER,
      title: 'Audit things to do',
      count: badge.auditList.length,
    },
    {
      type: Type.MESSAGE_TODO,
      title: 'Todo things',
      ...countByKind(badge.todoActivityList, TODO_KINDS),
    },
    {
      type: Type.MESSAGE_AUDIT,
      title: 'Audit things',
      ...countByKind(badge.auditActivityList, AUDIT_KINDS),
    },
    {
      type: Type.MESSAGE_RENTAL_DEIVCE,
      title: 'Rental device to reading meter',
      count: badge.rentalDeivceNeedServiceCount,
    },
    {
      type: Type.MESSAGE_RENTAL_SERVICE_ENQUIRY,
      title: 'Rental service enquiry to processs',
      count: badge.rentalServiceEnquiryCount,
    },
  ];
  // A card with lines is judged by them alone: an empty `content` gives 0 and hides it, even if
  // `count` is 3. Only cards without `content` fall back to `count`.
  return messages.filter(({ content, count }) => content?.length ?? count);
}

function countByKind(notices: Activity[], kinds: number[]) {
  const lines = kinds.map((kind) => ({
    label: typeLabel('activity', kind),
    value: notices.filter(({ type }) => type === kind).length,
  }));
  // `count` covers all notices, also those without a line. Two purchases, one leave and one
  // unlisted kind give 4, with lines of 2 and 1.
  return { count: notices.length, content: lines.filter(({ value }) => value) };
}
