import { Component, inject } from '@angular/core';
import { quantity } from '@app/core/entity/quantity';
import { cents } from '@app/core/entity/money';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { getDayFromDB } from '@app/core/util/data-converter';
import { fields, Id, Params } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { LookupService } from '@app/erp/service/lookup-service';
import { RmkService } from '@app/erp/service/rmk-service';
import { Inv } from '@app/fms/entity/inv';
import { TransItm } from '@app/fms/entity/trans-itm';
import { InvService } from '@app/fms/service/inv-service';
import { TermsService } from '@app/fms/service/terms-service';
import { TransItmService } from '@app/fms/service/trans-itm-service';
import { invoiceAmount, invoiceTotals, netPrice } from '@app/oms/entity/order-totals';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DraftPage } from '@screens/base/page/draft-page';
import { OrderInformation } from '@screens/shared/document/order-information';
import { Total, TotalList } from '@screens/shared/document/total-list';
import { TypedQuantities } from '@screens/shared/document/typed-quantities';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { partnerName, sideOf } from '../invoice-sides';
import { totalRows } from '../total-rows';

const { COMMON_CREATING, COMMON_CREATE, COMMON_UNACTIVE } = StatusParam;

interface Draft {
  currInv: Inv;
  invRmk: Rmk;
  currProdTrans: ProdTrans;
}

/** The form of an invoice that the server has drafted from an order or a delivery, or reopened. */
@Component({
  selector: 'inv-with-do',
  templateUrl: './inv-with-do.html',
  imports: [DocumentAlbum, DraftBar, OrderInformation, TotalList, formKit, kit],
})
export class InvWithDO extends DraftPage<Draft> {
  private readonly invService = inject(InvService);
  private readonly transItmService = inject(TransItmService);
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly rmkService = inject(RmkService);
  private readonly termsService = inject(TermsService);
  private readonly lookupService = inject(LookupService);

  invId: Needed<Id>;
  /** The invoice as it stood before it was reopened for this visit. */
  former?: Pick<Inv, 'stat' | 'statAudit'>;
  readonly quantities = new TypedQuantities<TransItm>((line) =>
    this.ask(this.transItmService.updateTransItmQty(line), (text) => this.alertError(text)),
  );
  /** What "Done" would have posted when the invoice was loaded. */
  private loadedHead?: Params;
  protected readonly cents = cents;
  protected readonly currTermsList = new Loader(() =>
    this.lookupService.getTermsChoices(this.record?.currInv.num1),
  );
  protected readonly ALBUM_T_INV_ATTACHMENT = TypeParam.ALBUM_T_INV_ATTACHMENT;
  protected readonly netPrice = netPrice;
  protected readonly partnerName = partnerName;

  protected get title(): string {
    return this.record ? sideOf(this.record.currInv).title : 'Invoice';
  }

  protected async read(): Reply<Draft> {
    const { invId } = this;
    const stored = await dataOf(this.invService.getInvByAttr({ invId }));
    const prodTransId = stored.transId;
    const memo = { owner: invId, type: TypeParam.RMK_T_INV };
    const [invRmk, order, orderLines, currTransItmList] = await Promise.all([
      dataOf(this.rmkService.getRmkByAttr(memo)),
      dataOf(this.prodTransService.getProdTransByAttr({ prodTransId })),
      dataOf(this.prodTransItmService.getProdTransItmList({ prodTransId })),
      dataOf(this.transItmService.getTransItmList({ transId: invId })),
    ]);
    // An invoice that wasn't made a draft counts on its order, as do the others that bill it.
    const [counted, countedAmt] =
      stored.stat === COMMON_CREATING ? [[], 0] : [currTransItmList, stored.amt ?? 0];
    this.quantities.load(orderLines, currTransItmList, ({ prodTransItmId, qty, invQty }) => {
      const own = counted.find((line) => line.prodTransItmId === prodTransItmId);
      return quantity(qty - invQty + (own?.qty ?? 0));
    });
    const currProdTrans = { ...order, mnyInv: order.mnyInv - countedAmt };
    const days = { crtDate: getDayFromDB(stored.crtDate), dueDate: getDayFromDB(stored.dueDate) };
    return success({ currInv: { ...stored, ...days }, invRmk, currProdTrans });
  }

  protected override onLoaded(draft: Draft): void {
    this.loadedHead = this.headOf(draft);
    void this.currTermsList.load();
  }

  /** What the invoice will come to, with the quantities as they are typed. */
  protected totals({ currProdTrans }: Draft): Total[] {
    const lines = this.quantities.items.map(({ prodTransItm, pendingQty, currQty: qty = 0 }) => ({
      ...prodTransItm,
      qty,
      pendingQty,
    }));
    return totalRows(invoiceTotals(lines, invoiceAmount(currProdTrans, lines)));
  }

  /** Asks for the due date that follows from the terms and the invoice date. */
  changeCurrTerms(currInv: Inv): void {
    this.quantities.enqueue(async () => {
      const { num1, crtDate, dueDate: shown } = currInv;
      if (!num1 || !crtDate) return;
      const dueDate = await this.ask(this.termsService.getDueDateByTermsId(num1, crtDate));
      // A date that was typed in the meantime stays.
      if (dueDate && currInv.dueDate === shown) currInv.dueDate = getDayFromDB(dueDate);
    });
  }

  /** Stays open if a quantity wasn't stored as typed. */
  override async submitAndClose(): Promise<void> {
    if (await this.dialogs.wait(this.quantities.settle())) await super.submitAndClose();
  }

  protected submit(draft: Draft): Reply {
    return this.invService.doneInvWithDO(this.headOf(draft));
  }

  protected override mayHaveChanged(): boolean {
    return false;
  }

  protected isDraft({ currInv }: Draft): boolean {
    return currInv.stat === COMMON_CREATING;
  }

  protected async delete(): Reply {
    await this.quantities.settle();
    return this.invService.cancelInvWithDO(this.headOf(this.record));
  }

  protected override async discard(): Promise<void> {
    if (!this.isNew) await this.restoreInvoice();
    await super.discard();
  }

  /** Submits an invoice again that was in force, if reopening has made a draft of it. */
  private async restoreInvoice(): Promise<void> {
    const { former, loadedHead, record } = this;
    const wasInForce =
      former?.stat === COMMON_CREATE &&
      former.statAudit !== COMMON_UNACTIVE &&
      record?.currInv.stat === COMMON_CREATING;
    // The user has been told of a quantity that wasn't stored; the invoice then stays a draft.
    const isRestored = await this.dialogs.wait(this.quantities.restore());
    if (isRestored && wasInForce && loadedHead) {
      await this.run(this.invService.doneInvWithDO(loadedHead), () => undefined);
    }
  }

  private headOf(draft?: Draft): Params {
    const inv = { ...draft?.currInv, invId: this.invId };
    return {
      ...fields('inv', inv, ['invId', 'custRef', 'num1', 'crtDate', 'dueDate', 'rmk']),
      'invRmk.rmk1': draft?.invRmk.rmk1,
    };
  }
}
