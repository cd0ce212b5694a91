import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { Activity } from '../entity/activity';

type Activities = Reply<{ Activity: Activity[] }>;

/** What is new about a company's documents, and whom it concerns. */
@Injectable({ providedIn: 'root' })
export class ActivityService {
  private readonly _requestService = inject(RequestService);

  getActivityById(activityId: number): Reply<Activity> {
    return this._requestService.requestByPostWithToken({
      url: 'activity/getActivityById.action',
      params: { activityId },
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
    });
  }

  /** What happened with one other company. */
  getActivityList(activity: Partial<Activity>): Activities {
    return this.list('activity/getActivityList.action', activity);
  }

  /** What the signed-in user has to do. */
  getNotificationActivityList(activity: Partial<Activity>): Activities {
    return this.list('activity/getNotificationActivityList.action', activity);
  }

  /** What waits for the signed-in user's approval. */
  getPendingAuditNotificationActivityList(activity: Partial<Activity>): Activities {
    return this.list('activity/getPendingAuditNotificationActivityList.action', activity);
  }

  getApprovedAuditNotificationActivityList(activity: Partial<Activity>): Activities {
    return this.list('activity/getApprovedAuditNotificationActivityList.action', activity);
  }

  private list(url: string, activity: Partial<Activity>): Activities {
    return this._requestService.requestByPostWithToken({
      url,
      params: fields('activity', activity, [
        'activityId',
        'entId',
        'ref',
        'type',
        'custStat1',
        'keywords',
        'ordering',
        'index',
        'size',
      ]),
    });
  }
}
