/*
 * Lets the user finish a drafted invoice and then submit or cancel it. The read step joins the
 * invoice, its remark, its order and the lines of both into one Draft, which is then edited in
 * place. Quantities are stored line by line through updateQty, while the head travels only with
 * submit and delete, by way of headOf. The totals are worked out here from the typed quantities,
 * before the server bills them.
 */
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
import { UserChanges } from '@screens/base/page/user-changes';
import { OrderInformation } from '@screens/shared/document/order-information';
import {
  OpenItems,
  openItems,
  QuantityDraftPage,
} from '@screens/shared/document/quantity-draft-page';
import { Total, TotalList } from '@screens/shared/document/total-list';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { partnerName, sideOf } from '../invoice-sides';
import { totalRows } from '../total-rows';

const { COMMON_CREATING } = StatusParam;

interface Draft extends OpenItems<TransItm> {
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
export class InvWithDO extends QuantityDraftPage<TransItm, Draft> {
  private readonly invService = inject(InvService);
  private readonly transItmService = inject(TransItmService);
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly rmkService = inject(RmkService);
  private readonly termsService = inject(TermsService);
  private readonly lookupService = inject(LookupService);
  /** The due date follows from the terms and the date. */
  protected override readonly changes = new UserChanges(['num1', 'crtDate', 'dueDate']);

  invId: Needed<Id>;
  /** The invoice was in force. The central server makes a draft of it before this form opens. */
  wasInForce = false;
  protected readonly cents = cents;
  /**
   * The request carries the terms of the invoice, so onLoaded starts it, when the record is there.
   */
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
    // This has to come first, because transId is the key to the order and its lines. The four
    // reads after it don't depend on each other and run together.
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
    // What this invoice may bill of a line is the quantity less what is billed, plus its own share
    // where that is already counted. If it is in force with 6 of 10, then 10 - 6 + 6 gives 10. For
    // a draft nothing is added back, and neither is it for an order line that the invoice doesn't
    // have.
    const open = openItems(orderLines, currTransItmList, ({ prodTransItmId, qty, invQty }) => {
      const own = counted.find((line) => line.prodTransItmId === prodTransItmId);
      return quantity(qty - invQty + (own?.qty ?? 0));
    });
    // The amount is corrected in the same way. If this invoice is in force with 65.40 and the
    // order has 65.40 billed, 0 remains as billed by others, and invoiceAmount doesn't count the
    // invoice twice.
    const currProdTrans = { ...order, mnyInv: order.mnyInv - countedAmt };
    const days = { crtDate: getDayFromDB(stored.crtDate), dueDate: getDayFromDB(stored.dueDate) };
    return success({ currInv: { ...stored, ...days }, invRmk, currProdTrans, ...open });
  }

  protected override onLoaded(): void {
    // By its status the invoice is a draft now, so the status alone wouldn't tell that it had been
    // submitted before.
    this.wasSubmitted ||= this.wasInForce;
    void this.currTermsList.load();
  }

  /** What the invoice will come to, with the quantities as they are typed. */
  protected totals({ currProdTrans, items, quantities }: Draft): Total[] {
    // The typed quantity replaces that of the order line, so it must come after the spread. A line
    // without an entry counts as 0.
    const lines = items.map(({ id, prodTransItm, pendingQty }) => ({
      ...prodTransItm,
      qty: quantities[id] ?? 0,
      pendingQty,
    }));
    return totalRows(invoiceTotals(lines, invoiceAmount(currProdTrans, lines)));
  }

  /** Asks for the due date that follows from the terms and the invoice date. */
  changeCurrTerms(currInv: Inv): void {
    const { num1, crtDate, dueDate } = currInv;
    // Without terms or an invoice date there is nothing to reckon from, and the due date stays.
    if (!num1 || !crtDate) return;
    // Another choice has asked anew, and a due date that was typed in the meantime stays.
    const isUnchanged = () =>
      currInv.num1 === num1 && currInv.crtDate === crtDate && currInv.dueDate === dueDate;
    void this.needs(async () => {
      // Checked before the request, which an outdated choice doesn't need, and again after it,
      // since the fields can change while the reply is awaited. Terms of 14 days and 2026-01-31
      // give 2026-02-14, unless the due date was edited meanwhile.
      if (!isUnchanged()) return;
      const { data } = await this.termsService.getDueDateByTermsId(num1, crtDate);
      if (data && isUnchanged()) currInv.dueDate = getDayFromDB(data);
    });
  }

  protected updateQty(line: TransItm): Reply {
    return this.transItmService.updateTransItmQty(line);
  }

  protected submit(draft: Draft): Reply {
    return this.invService.doneInvWithDO(this.headOf(draft));
  }

  /** The prices are those of the order, which may change until its first invoice is done. */
  protected override goodsOf(draft: Draft): string {
    // The totals serve as a fingerprint. If the price of 10 pieces drops from 10.90 to 5.45, the
    // total goes from 109.00 to 54.50 and the string differs, although no quantity has changed.
    return JSON.stringify(this.totals(draft));
  }

  protected isSubmitted({ currInv }: Draft): boolean {
    return currInv.stat !== COMMON_CREATING;
  }

  /**
   * An invoice that was in force and is a draft now counts as stored, whatever the base class
   * says. Without a record, the base class alone decides.
   */
  protected override hasStored(): boolean {
    const isReopened = this.wasInForce && !!this.record && !this.isSubmitted(this.record);
    return isReopened || super.hasStored();
  }

  protected delete(): Reply {
    return this.invService.cancelInvWithDO(this.headOf(this.record));
  }

  /**
   * Picks the fields to send, so the status and amounts in the draft are not posted. The invId
   * stands after the spread and is there even without a draft.
   */
  private headOf(draft?: Draft): Params {
    const inv = { ...draft?.currInv, invId: this.invId };
    return {
      ...fields('inv', inv, ['invId', 'custRef', 'num1', 'crtDate', 'dueDate', 'rmk']),
      'invRmk.rmk1': draft?.invRmk.rmk1,
    };
  }
}
