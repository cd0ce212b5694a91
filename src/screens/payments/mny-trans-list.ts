/*
 * Holds what the lists of money transactions share: the starting query, the options of a row and
 * the way to a new draft. A subclass supplies the service calls and the form, and the options and
 * gotoCreate call these when the user acts. Cancelling and deleting hand their reply to
 * changeAndRefresh, while editing and creating both end in openForm.
 */
import { Directive, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import {
  isMnyTransCancelable,
  isMnyTransDeleteable,
  isMnyTransEditable,
} from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

export interface FormParams {
  mnyTransId: Id;
  /**
   * Set only by gotoCreate. The form for other expenses and incomes deletes the draft on "Cancel"
   * when this is true, and keeps it otherwise.
   */
  isNew?: boolean;
}

/** What the templates of these lists use. */
export const mnyTransListKit = [AddButton, ApprovalBadge, FilterButton, kit] as const;

/** A list of payments, receipts, other expenses or other incomes, the newest first. */
@Directive()
export abstract class MnyTransList<T extends MnyTrans> extends ListPage<T, void, MnyTrans> {
  protected readonly mnyTransService = inject(MnyTransService);

  protected abstract createDraft(): Reply<MnyTrans>;
  protected abstract openForm(params: FormParams): Promise<void>;
  protected abstract cancelMnyTrans(mnyTransId: Id): Reply;
  protected abstract deleteMnyTrans(mnyTransId: Id): Reply;

  /**
   * A subclass can narrow this further when it fetches: OtherList copies it and adds the payer and
   * the transaction type to the copy, so this object keeps only the shared values and what the
   * user has chosen.
   */
  readonly query = Object.assign(new MnyTrans(), {
    type: TypeParam.MNYTRANS_T_EE,
    ordering: ' mnyTrans.transDate DESC ',
    size: 10,
  });

  /**
   * The status rules decide which options a row shows, so the order here is also the order among
   * those that remain.
   */
  override readonly options: RowOption<T>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: isMnyTransEditable,
      run: ({ mnyTransId }) => this.openForm({ mnyTransId }),
    },
    {
      text: 'Cancel',
      color: 'danger',
      show: isMnyTransCancelable,
      run: ({ mnyTransId }) => this.changeAndRefresh(this.cancelMnyTrans(mnyTransId)),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: isMnyTransDeleteable,
      run: ({ mnyTransId }) => this.changeAndRefresh(this.deleteMnyTrans(mnyTransId)),
    },
  ];
  protected readonly day = ({ transDate }: MnyTrans) => getDisplayDayFromDB(transDate);

  /**
   * The draft is stored on the server before the form opens, because the form reads its record by
   * id. Without a draft from run, no form opens.
   */
  async gotoCreate(): Promise<void> {
    const draft = await this.run(this.createDraft());
    if (draft) await this.openForm({ mnyTransId: draft.mnyTransId, isNew: true });
  }
}
