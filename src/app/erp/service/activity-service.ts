import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, PAGING } from '@app/core/util/fields';
import { asList, asOptionalList, asRecord } from '@app/core/util/readers';
import { Activity } from '../entity/activity';

/** Activities: the notices about a company's documents. */
@Injectable({ providedIn: 'root' })
export class ActivityService {
  private readonly _requestService = inject(RequestService);

  getActivityById(activityId: number): Reply<Activity> {
    return this._requestService.requestByPostWithToken({
      url: 'activity/getActivityById.action',
      params: { activityId },
      read: asRecord(Activity),
    });
  }

  getActivityByAttr(activity: Partial<Activity>): Reply<Activity> {
    return this._requestService.requestByPostWithToken({
      url: 'activity/getActivityByAttr.action',
      params: fields('activity', activity, [
        'activityId',
        'entId',
        'ref',
        'type',
        'custStat1',
        'keywords',
      ]),
      read: asRecord(Activity),
    });
  }

  /** The activities with one customer or supplier. */
  getActivityList(activity: Partial<Activity>): Reply<Activity[]> {
    return this.list('activity/getActivityList.action', activity, asList(Activity));
  }

  /** The signed-in user's to-dos. */
  getNotificationActivityList(activity: Partial<Activity>): Reply<Activity[]> {
    return this.list('activity/getNotificationActivityList.action', activity);
  }

  /** The documents that wait for the signed-in user's approval. */
  getPendingAuditNotificationActivityList(activity: Partial<Activity>): Reply<Activity[]> {
    return this.list('activity/getPendingAuditNotificationActivityList.action', activity);
  }

  getApprovedAuditNotificationActivityList(activity: Partial<Activity>): Reply<Activity[]> {
    return this.list('activity/getApprovedAuditNotificationActivityList.action', activity);
  }

  private list(
    url: string,
    activity: Partial<Activity>,
    read = asOptionalList(Activity),
  ): Reply<Activity[]> {
    return this._requestService.requestByPostWithToken({
      url,
      params: fields('activity', activity, [
        'activityId',
        'entId',
        'ref',
        'type',
        'custStat1',
        'keywords',
        ...PAGING,
      ]),
      read,
    });
  }
}
