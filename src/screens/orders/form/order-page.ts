import { Directive, inject } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { RmkService } from '@app/erp/service/rmk-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItm } from '@app/oms/entity/prod-trans-itm';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DraftPage } from '@screens/base/page/draft-page';

/** What the form of an order sends, and the lines that it shows. */
export interface OrderDraft {
  order: ProdTrans;
  memo: Rmk;
  lines: ProdTransItm[];
}

/** A company as a picker gives it. */
export interface Party {
  entId?: number;
  name?: string;
}

/** Whether the user has picked a company, and another one than before. */
export function isOther<P extends Party>(party: P | undefined, former: Id): party is P {
  return !!party?.entId && party.entId !== former;
}

/**
 * The form of any order: its head, its other company, its lines and its memo. The company is stored
 * as soon as it is chosen, and the lines by their editor.
 */
@Directive()
export abstract class OrderPage<T extends OrderDraft = OrderDraft> extends DraftPage<T> {
  protected readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly rmkService = inject(RmkService);
  protected readonly homeCurr = this.shareDataService.transProfile.curr;

  prodTransId: Needed<Id>;

  /** Brings what is stored by now to the screen, where what was typed stays. */
  protected readonly refresh = new Loader(async () => success(await this.readAgain()));

  /** The editors have stored something meanwhile. */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    if (this.record) void this.needs(() => this.refresh.load());
  }

  protected async readOrder(): Promise<OrderDraft> {
    const { prodTransId, prodTransService, prodTransItmService, rmkService } = this;
    const query = Object.assign(new ProdTrans(), { prodTransId });
    const note = { owner: prodTransId, type: TypeParam.RMK_T_TRANS, rmk1: '' };
    const [stored, lines, memo] = await Promise.all([
      dataOf(prodTransService.getProdTransByAttr(query)),
      dataOf(prodTransItmService.getProdTransItmList({ prodTransId })),
      dataOf(rmkService.getRmkByAttr(note)),
    ]);
    const days = {
      transDate: getDayFromDB(stored.transDate),
      dueDate: getDayFromDB(stored.dueDate),
    };
    return { order: { ...stored, ...days }, lines, memo };
  }

  /** What is stored at once changes the prices, too, which the user sees before anything else. */
  protected async refreshAfter(change: Promise<unknown>): Promise<void> {
    await this.needs(async () => {
      if (await change) await this.dialogs.wait(this.requests.hurry(() => this.refresh.load()));
      // Without an answer it may be stored, too.
      else if (!this.isClosed) await this.refresh.load();
    });
  }

  protected updateCurrPurchaseSupplier(order: ProdTrans, party: Party): Promise<boolean> {
    const seller = { frId: party.entId, frName: party.name };
    return this.saveAtOnce(order, seller, () => this.prodTransService.updateProdTransFrId(order));
  }

  protected updateCurrSalesCustomer(order: ProdTrans, party: Party): Promise<boolean> {
    const buyer = { toId: party.entId, toName: party.name };
    return this.saveAtOnce(order, buyer, () => this.prodTransService.updateProdTransToId(order));
  }

  /** Lets the user pick the related company that gets the goods. */
  async gotoSelectPartner(order: ProdTrans): Promise<void> {
    const company = await this.navigation.modal('PartnerSelector');
    if (!isOther(company, order.toId)) return;
    await this.refreshAfter(this.updateCurrSalesCustomer(order, company));
  }

  protected deleteProdTransItm(prodTransItmId?: number): Promise<void> {
    const send = () => this.prodTransItmService.deleteProdTransItmList(prodTransItmId);
    return this.refreshAfter(this.run(this.requests.hurry(send)));
  }

  protected override termsOf({ order: { frId, toId, curr } }: T): string {
    return [frId, toId, curr || this.homeCurr].join();
  }

  protected override goodsOf({ lines }: T): string {
    return JSON.stringify(
      lines.map(({ prodId, qty, price, taxId }) => [prodId, qty, price, taxId]),
    );
  }

  protected isSubmitted({ order }: T): boolean {
    return order.stat !== StatusParam.TRANS_PO;
  }

  protected delete(): Reply {
    return this.prodTransService.deleteProdTransListByStat(this.prodTransId);
  }
}
