import { Directive, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { ComService } from '@app/crm/service/com-service';
import { ListPage } from '@screens/base/list/list-page';

/** Requests or grants, each with its company and status. Its template is `network-list.html`. */
@Directive()
export abstract class NetworkList<T extends { stat?: number }> extends ListPage<T> {
  protected readonly comService = inject(ComService);
  protected readonly icons = { add };
  protected abstract readonly title: string;

  /** The other company, which a tap on the row opens. */
  protected abstract companyOf(row: T): { entId?: number; name?: string };

  /** A list without it has no add button. */
  protected gotoAdd?(): Promise<void>;

  protected gotoComDetail(row: T): Promise<void> {
    const { entId } = this.companyOf(row);
    return this.navigation.push('ComDetail', { entId, editContact: false });
  }
}
