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
import { Loader, preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DraftPage } from '@screens/base/page/draft-page';
import { SharedRecord } from '@screens/base/page/shared-record';

/** A company as a picker gives it. */
export interface Party {
  entId?: number;
  name?: string;
}

/**
 * The form of any order: its head, its other company, its lines and its memo. The company is stored
 * as soon as it is chosen, and the lines by their editor.
 */
@Directive()
export abstract class OrderPage extends DraftPage<ProdTrans> {
  protected readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly rmkService = inject(RmkService);

  prodTransId: Needed<Id>;

  protected readonly currProdTransItmList = new Loader(
    () => this.prodTransItmService.getProdTransItmList({ prodTransId: this.prodTransId }),
    (lines) => this.onLinesLoaded?.(lines),
  );
  private readonly head = new SharedRecord(() => this.readHead());
  private readonly memo = new SharedRecord(() => {
    const query = { owner: this.prodTransId, type: TypeParam.RMK_T_TRANS, rmk1: '' };
    return dataOf(this.rmkService.getRmkByAttr(query));
  });
  protected readonly transRmk = preload(async () => success(await this.memo.open()));

  protected onLinesLoaded?(lines: ProdTransItm[]): void;

  /** On return from an editor the head isn't read again, so what was typed into it stays. */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    if (this.record) void this.currProdTransItmList.load();
  }

  protected async read(): Reply<ProdTrans> {
    return success(await this.head.open());
  }

  private async readHead(): Promise<ProdTrans> {
    const query = Object.assign(new ProdTrans(), { prodTransId: this.prodTransId });
    const order = await dataOf(this.prodTransService.getProdTransByAttr(query));
    order.transDate = getDayFromDB(order.transDate);
    order.dueDate = getDayFromDB(order.dueDate);
    return order;
  }

  /** The head and the memo to post. Nobody else works on a draft that was made for this visit. */
  protected async merge(order: ProdTrans): Promise<{ order: ProdTrans; memo?: Rmk }> {
    const memo = this.transRmk.value;
    if (this.isNew) return { order, memo };
    return { order: await this.head.merge(order), memo: memo && (await this.memo.merge(memo)) };
  }

  /** Stores a choice at once, so that Save doesn't carry it. With the company its terms change, too. */
  protected async storeChoice(
    order: ProdTrans,
    changes: Partial<ProdTrans>,
    send: () => Reply,
  ): Promise<boolean> {
    const isStored = await this.saveAtOnce(order, changes, send);
    if (isStored) {
      this.head.keep(changes);
      if (!this.isNew) await this.ask(this.merge(order).then(success));
    }
    return isStored;
  }

  protected override onLoaded(): Promise<void> {
    return this.currProdTransItmList.load();
  }

  /** Answers whether the order now has another seller. */
  protected async updateCurrPurchaseSupplier(order: ProdTrans, party?: Party): Promise<boolean> {
    if (!party?.entId || party.entId === order.frId) return false;
    return this.storeChoice(order, { frId: party.entId, frName: party.name }, () =>
      this.prodTransService.updateProdTransFrId(order),
    );
  }

  /** Answers whether the order now has another buyer. */
  protected async updateCurrSalesCustomer(order: ProdTrans, party?: Party): Promise<boolean> {
    if (!party?.entId || party.entId === order.toId) return false;
    return this.storeChoice(order, { toId: party.entId, toName: party.name }, () =>
      this.prodTransService.updateProdTransToId(order),
    );
  }

  protected async deleteProdTransItm(prodTransItmId?: number): Promise<void> {
    const deleted = this.prodTransItmService.deleteProdTransItmList(prodTransItmId);
    if (await this.run(deleted)) await this.currProdTransItmList.load();
  }

  protected override mayHaveChanged(): boolean {
    return false;
  }

  protected isDraft({ stat }: ProdTrans): boolean {
    return stat === StatusParam.TRANS_PO;
  }

  protected delete(): Reply {
    return this.prodTransService.deleteProdTransListByStat(this.prodTransId);
  }
}
