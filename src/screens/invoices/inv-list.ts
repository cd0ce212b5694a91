import { Directive } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { StatusKind } from '@app/erp/entity/status-labels';
import { Inv } from '@app/fms/entity/inv';
import { ListPage } from '@screens/base/list/list-page';
import { Needed } from '@screens/base/navigation/params';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { partnerName } from './invoice-sides';

/** What `inv-list.html` uses. */
export const invListKit = [ApprovalBadge, FilterButton, kit] as const;

/** The invoices or tax invoices that the company has issued or received, the newest first. */
@Directive()
export abstract class InvList extends ListPage<Inv, void, Inv> {
  title!: Needed<string>;
  /** The field in which the invoices of this list name the company. */
  companyKey!: Needed<'frId' | 'toId'>;
  abstract readonly status: StatusKind;

  readonly query = Object.assign(new Inv(), { ordering: ' inv.crtDate DESC ', size: 10 });
  protected readonly day = ({ crtDate }: Inv) => getDisplayDayFromDB(crtDate);
  protected readonly partnerName = partnerName;

  protected abstract search(query: Inv): Reply<Inv[]>;
  protected abstract gotoInvDetail(inv: Inv): Promise<void>;

  protected fetch(query: Inv): Reply<Inv[]> {
    return this.search({ ...query, [this.companyKey]: this.shareDataService.userSession.owner });
  }
}
