import { Directive, inject } from '@angular/core';
import { IonFab } from '@ionic/angular/ion-fab';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { add } from 'ionicons/icons';
import { StatusParam } from '@app/core/entity/status-param';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { isRelPurchaseTrans } from '@app/erp/entity/type-labels';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { OrderDrafts } from '@app/oms/service/order-drafts';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';
import { todoTexts } from '../detail/todo-texts';
import { OrderActions } from '../order-actions';
import { pendingInvMny } from '../order-sides';
import { OrderStates } from '../order-states';

/** The imports of the components that share `order-list.html`. */
export const orderListKit = [FilterButton, IonFab, IonFabButton, OrderStates, kit] as const;

const cancelled = { stat: StatusParam.TRANS_CANCEL, statMny: StatusParam.MNY_CANCEL };

/** The company's orders of one kind, the newest first. */
@Directive()
export abstract class OrderList extends ListPage<ProdTrans, void, ProdTrans> {
  private readonly prodTransService = inject(ProdTransService);
  protected readonly icons = { add };
  protected readonly actions = inject(OrderActions);
  private readonly orderDrafts = inject(OrderDrafts);

  abstract readonly title: string;
  abstract readonly transType: number;
  /** Whether the company may create orders of this kind. */
  readonly mayAdd: boolean = true;
  readonly query = Object.assign(new ProdTrans(), { ordering: 'prodTrans.transDate DESC' });

  override readonly options: RowOption<ProdTrans>[] = [
    {
      text: 'Edit',
      color: 'medium',
      show: (order) => this.actions.isEditable(order),
      run: (order) => this.edit(order),
    },
    {
      text: 'As Distribute Purchase',
      color: 'primary',
      show: (order) => this.actions.isTransferable(order),
      run: (order) => this.transfer(order),
    },
    {
      text: 'Cancel',
      color: 'danger',
      show: (order) => this.actions.isCancelable(order),
      run: (order) => this.change(order, this.actions.cancel(order), cancelled),
    },
    {
      text: 'Delete',
      color: 'danger',
      show: (order) => this.actions.isDeleteable(order),
      run: (order) => this.remove(order, this.actions.delete(order)),
    },
  ];
  protected readonly day = ({ transDate }: ProdTrans) => getDisplayDayFromDB(transDate);

  protected pendingInvMny(order: ProdTrans): number {
    return this.actions.isSent(order) ? pendingInvMny(order) : 0;
  }

  /** The label of the amount that is still to be invoiced. */
  protected pendingText(order: ProdTrans): string {
    const isChina = this.shareDataService.checkTransForChina();
    return todoTexts(this.actions.isPurchase(order), isChina).invoice.text;
  }

  /** The partner's role, for the list that has both sides of distributor purchases. */
  protected partnerRole(order: ProdTrans): 'Supplier' | 'Distributor' | undefined {
    if (!isRelPurchaseTrans(order.transType)) return undefined;
    return this.actions.isPurchase(order) ? 'Supplier' : 'Distributor';
  }

  protected fetch({ ordering, index, size, frDate, toDate }: ProdTrans) {
    const { transType } = this;
    const query = { transType, ordering, index, size, frDate, toDate };
    return this.prodTransService.searchProdTransList(query);
  }

  protected open({ prodTransId }: ProdTrans): void {
    void this.navigation.push('OrderDetail', { prodTransId });
  }

  /** Creates a draft and opens its form, where the partner is chosen. */
  protected async add(): Promise<void> {
    const { transType } = this;
    const draft = await this.run(this.orderDrafts.create(transType));
    if (draft) this.edit(draft, true);
  }

  private edit(order: ProdTrans, isNew = false): void {
    const { prodTransId } = order;
    void this.navigation.push(this.actions.sideOf(order).editor, { prodTransId, isNew });
  }

  private async transfer(order: ProdTrans): Promise<void> {
    if (await this.run(this.actions.transfer(order))) {
      await this.refresh();
    }
  }
}
