/*
 * Lists funds and leads to their detail and their form. What a row offers depends on both its
 * status and the user's right to edit. Adding takes the same way as editing, because the server
 * first makes a draft, which the form then opens by its id.
 */
import { Component, inject } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { isEditable, isFundDeleteable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Fund } from '@app/crm/entity/fund';
import { FundService } from '@app/crm/service/fund-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The contributions to the statutory fund, the newest month first. */
@Component({
  selector: 'fund-mgt',
  templateUrl: './fund-mgt.html',
  imports: [AddButton, FilterButton, kit],
})
export class FundMgt extends ListPage<Fund, void, Fund> {
  private readonly fundService = inject(FundService);
  /**
   * Asked once, when the page is created; the row options read this stored answer each time they
   * are shown.
   */
  protected readonly fundEdit = inject(FuncService).checkCurrUserFuncByVal(FuncParam.FUNDEDIT);

  readonly query = Object.assign(new Fund(), { ordering: ' fund.bizDate DESC ', size: 10 });

  override readonly options: RowOption<Fund>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: ({ stat }) => isEditable(stat) && this.fundEdit,
      run: (row) => this.gotoEditFund(row),
    },
    {
      text: 'Delete',
      color: 'danger',
      // Deleting has a rule of its own that looks at the whole row, while editing is decided by
      // the status alone.
      show: (row) => isFundDeleteable(row) && this.fundEdit,
      run: (row) => this.deleteFund(row),
    },
  ];
  protected readonly day = ({ bizDate }: Fund) => getDisplayDayFromDB(bizDate);

  protected fetch(query: Fund) {
    return this.fundService.getFundList(query);
  }

  async gotoCreateFund(): Promise<void> {
    // Without a draft there is no id to open, so the user stays on the list.
    const draft = await this.run(this.fundService.createDefaultFund());
    if (draft) await this.gotoEditFund(draft);
  }

  protected gotoFundDetail({ fundId }: Fund): Promise<void> {
    return this.navigation.push('FundDetail', { fundId });
  }

  /**
   * Only the id is handed over; the form reads the record itself and so does not depend on the
   * list's row.
   */
  private gotoEditFund({ fundId }: Fund): Promise<void> {
    return this.navigation.push('FundCreate', { fundId });
  }

  private deleteFund({ fundId }: Fund): Promise<void> {
    return this.changeAndLoad(this.fundService.deleteFundListByStat(fundId));
  }
}
