import { Directive } from '@angular/core';
import { funnelOutline } from 'ionicons/icons';
import { answer, Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { Activity } from '@app/erp/entity/activity';
import { ActivityBase } from './activity-base';

/** The notices behind a card of the Message tab, which can be narrowed to one kind. */
@Directive()
export abstract class ActivityList extends ActivityBase {
  protected readonly icons = { funnelOutline };
  protected readonly refresher = { load: () => this.refreshActivityList() };
  /** `ACTION_T_READ_LOCAL` shows the notices that were loaded last, until the list is pulled. */
  action?: number;

  protected abstract readonly title: string;
  /** The notices that were loaded last, by whichever screen. */
  protected abstract readonly sharedList: Activity[];

  protected override fetch(): Reply<Activity[]> {
    const isLocal = this.action === SystemParam.ACTION_T_READ_LOCAL;
    return isLocal ? answer(this.sharedList) : super.fetch();
  }

  protected async showFilter(): Promise<void> {
    const kind = await this.navigation.modal('ActivityFilter');
    if (kind === undefined || !this.rows) return;
    this.loader.clear();
    this.loader.value = this.sharedList.filter(({ type }) => !kind || type === kind);
  }

  private refreshActivityList(): Promise<void> {
    this.action = SystemParam.ACTION_T_READ_SERVE;
    return this.refresh();
  }
}
