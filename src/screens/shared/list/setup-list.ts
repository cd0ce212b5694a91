import { Directive, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { LookupName } from '@app/erp/entity/lookup-key';
import { LookupService } from '@app/erp/service/lookup-service';
import { RowOption } from '@screens/base/list/row-option';
import { WholeListPage } from '@screens/base/list/whole-list-page';

/** What a row shows. The texts are shown as they are given. */
export interface SetupRow {
  name?: string;
  /** The small line under the name. */
  detail?: string;
  /** Stands at the end of the row. */
  figure?: string;
  /** A common status, shown as a badge. */
  stat?: number;
}

/**
 * One of the company's short lists in the settings, whose rows are written on a form of their own.
 * Its template is `setup-list.html`.
 */
@Directive()
export abstract class SetupList<T extends object> extends WholeListPage<T> {
  private readonly lookupService = inject(LookupService);
  protected readonly icons = { add };

  protected abstract readonly title: string;
  /** The device's caches from which forms offer these rows. */
  protected readonly lookups: readonly LookupName[] = [];
  protected readonly pullsToRefresh: boolean = true;
  protected readonly groupBy?: (row: T) => string;

  /** The name and the status, unless the list shows something else. */
  protected describe(row: T): SetupRow {
    const { name, stat }: SetupRow = row;
    return { name, stat };
  }

  /** Opens the form, for a new record unless a row is given. */
  protected abstract openForm(row?: T): Promise<void>;

  protected readonly editOption: RowOption<T> = { text: 'Edit', run: (row) => this.openForm(row) };

  ionViewWillLeave(): void {
    this.lookupService.refreshCaches(this.lookups);
  }
}
