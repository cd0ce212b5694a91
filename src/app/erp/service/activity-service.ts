/*
 * Reads activities from the server, singly or as lists. Each method picks an action and a reader
 * for its answer, and passes them to the inherited `ask`. The list methods share one private
 * helper, which fixes the fields that are sent, so they differ only in the action and in how
 * strictly the answer is read.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields, PAGING } from '@app/core/util/fields';
import { asList, asOptionalList, asRecord } from '@app/core/util/readers';
import { Activity } from '../entity/activity';

/** Activities: the notices about a company's documents. */
@Injectable({ providedIn: 'root' })
export class ActivityService extends ActionService {
  getActivityById = (activityId: number) =>
    this.ask('activity/getActivityById.action', asRecord(Activity), { activityId });

  /**
   * Sends the same criteria as the lists, but without the paging fields, because one record is
   * expected.
   */
  getActivityByAttr = (activity: Partial<Activity>) =>
    this.ask(
      'activity/getActivityByAttr.action',
      asRecord(Activity),
      fields('activity', activity, ['activityId', 'entId', 'ref', 'type', 'custStat1', 'keywords']),
    );

  /** The activities with one customer or supplier. */
  getActivityList = (activity: Partial<Activity>) =>
    this.list('activity/getActivityList.action', activity, asList(Activity));

  /** The signed-in user's to-dos. */
  getNotificationActivityList = (activity: Partial<Activity>) =>
    this.list('activity/getNotificationActivityList.action', activity);

  /** The documents that wait for the signed-in user's approval. */
  getPendingAuditNotificationActivityList = (activity: Partial<Activity>) =>
    this.list('activity/getPendingAuditNotificationActivityList.action', activity);
  getApprovedAuditNotificationActivityList = (activity: Partial<Activity>) =>
    this.list('activity/getApprovedAuditNotificationActivityList.action', activity);

  /**
   * Reads with `asOptionalList` unless the caller passes another reader, as `getActivityList`
   * does. Properties outside this list of names aren't sent, so a new filter has to be added here.
   */
  private list = (url: string, activity: Partial<Activity>, read = asOptionalList(Activity)) =>
    this.ask(
      url,
      read,
      fields('activity', activity, [
        'activityId',
        'entId',
        'ref',
        'type',
        'custStat1',
        'keywords',
        ...PAGING,
      ]),
    );
}
