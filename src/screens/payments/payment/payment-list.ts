import { Directive, inject } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import {
  isMnyTransCancelable,
  isMnyTransDeleteable,
  isMnyTransEditable,
} from '@app/core/entity/status-rules';
import { TypeParam } from '@app/core/entity/type-param';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { AddButton } from '@screens/shared/list/add-button';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { PaymentSide } from './payment-sides';

/** What `payment-list.html` uses. */
export const paymentListKit = [AddButton, ApprovalBadge, FilterButton, kit] as const;

/** The company's payments or receipts, the newest first. */
@Directive()
export abstract class PaymentList extends ListPage<MnyTrans, void, MnyTrans> {
  protected readonly mnyTransService = inject(MnyTransService);

  protected abstract readonly side: PaymentSide;
  protected abstract createDraft(): Reply<MnyTrans>;

  readonly query = Object.assign(new MnyTrans(), {
    type: TypeParam.MNYTRANS_T_EE,
    transType: TypeParam.MNYTRANS_TT_PAYMENT,
    ordering: ' mnyTrans.transDate DESC ',
    size: 10,
  });

  override readonly options: RowOption<MnyTrans>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: isMnyTransEditable,
      run: (row) => this.gotoEditMnyTrans(row),
    },
    {
      text: 'Cancel',
      color: 'danger',
      show: isMnyTransCancelable,
      run: (row) => this.cancelMnyTrans(row),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: isMnyTransDeleteable,
      run: (row) => this.deleteMnyTrans(row),
    },
  ];
  protected readonly day = ({ transDate }: MnyTrans) => getDisplayDayFromDB(transDate);

  protected fetch(query: MnyTrans) {
    const { owner } = this.shareDataService.userSession;
    return this.mnyTransService.searchMnyTransList({ ...query, [this.side.companyId]: owner });
  }

  async gotoPayment(): Promise<void> {
    const draft = await this.run(this.createDraft());
    if (draft)
      await this.navigation.push(this.side.form, { mnyTransId: draft.mnyTransId, isNew: true });
  }

  protected gotoPaymentDetail({ mnyTransId }: MnyTrans): Promise<void> {
    return this.navigation.push('PaymentDetail', { mnyTransId });
  }

  private gotoEditMnyTrans({ mnyTransId }: MnyTrans): Promise<void> {
    return this.navigation.push(this.side.form, { mnyTransId });
  }

  private cancelMnyTrans({ mnyTransId }: MnyTrans): Promise<void> {
    return this.changeAndRefresh(this.mnyTransService.cancelMnyTransList(mnyTransId));
  }

  private deleteMnyTrans({ mnyTransId }: MnyTrans): Promise<void> {
    return this.changeAndRefresh(this.mnyTransService.deleteMnyTransList(mnyTransId));
  }
}
