/*
 * Shows one payment or receipt and, on a tab of its own, the invoice lines that belong to it.
 * read() fetches the record by its id, and onLoaded() then starts the separate request for the
 * lines. No subclass sets the side as in the forms: it is derived from the loaded record. The tabs
 * on offer follow the state of the line loader.
 */
import { Component, inject } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { isOutgoing, MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransDet } from '@app/fms/entity/mny-trans-det';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { OrderApproval } from '@screens/shared/approval/order-approval';
import { DocumentHead } from '@screens/shared/document/document-head';
import { DocumentRemarks } from '@screens/shared/document/document-remarks';
import { openDocument } from '@screens/shared/document/open-document';
import { TotalList } from '@screens/shared/document/total-list';
import { kit } from '@screens/shared/page/kit';
import { Segment, SegmentBar } from '@screens/shared/page/segment-bar';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { PAYMENT, PaymentSide, RECEIPT } from './payment-sides';

type Tab = 'invoices' | 'details';

const INVOICES: Segment<Tab> = { value: 'invoices', text: 'Invoices' };
const DETAILS: Segment<Tab> = { value: 'details', text: 'Detail' };

/** A payment or a receipt, with the invoices that it settles. */
@Component({
  selector: 'payment-detail',
  templateUrl: './payment-detail.html',
  imports: [
    ApprovalBadge,
    ApprovalBar,
    DocumentAlbum,
    DocumentHead,
    DocumentRemarks,
    SegmentBar,
    TotalList,
    kit,
  ],
})
export class PaymentDetail extends DetailPage<MnyTrans> {
  private readonly mnyTransService = inject(MnyTransService);

  mnyTransId: Needed<Id>;
  orderData: Tab = 'details';
  protected readonly approval = inject(OrderApproval);
  protected readonly ALBUM_T_MNY_ATTACHMENT = TypeParam.ALBUM_T_MNY_ATTACHMENT;
  protected readonly RMK_T_MNY = TypeParam.RMK_T_MNY;

  protected readonly currMnyTransDetList = new Loader(() => this.loadingCurrMnyTransDetData());

  protected read() {
    return this.mnyTransService.getMnyTransById(this.mnyTransId);
  }

  protected override onLoaded(): Promise<void> {
    // The details tab is offered in every state of the loader, while the invoice tab can go away,
    // so a load begins on the details.
    this.orderData = 'details';
    return this.currMnyTransDetList.load();
  }

  private loadingCurrMnyTransDetData() {
    // An entity with just this id assigned to it serves as the filter.
    const query = Object.assign(new MnyTransDet(), { mnyTransId: this.mnyTransId });
    return this.mnyTransService.getMnyTransDetListWithInv(query);
  }

  protected get side(): PaymentSide {
    // Until the record is in, the texts are those of a payment, so the template has a full set to
    // read from the start.
    return !this.record || isOutgoing(this.record) ? PAYMENT : RECEIPT;
  }

  protected get segments(): Segment<Tab>[] {
    const { value, loading } = this.currMnyTransDetList;
    // The invoice tab stays during the request and goes if that ends without a value. An empty
    // array is truthy and would keep the tab.
    return value || loading ? [INVOICES, DETAILS] : [DETAILS];
  }

  protected gotoMnyTransDetail({ invId = 0 }: MnyTransDet): void {
    // A line may have no invoice behind it. An id that is undefined, null or 0 fails this test,
    // and the tap does nothing.
    if (invId > 0) openDocument(this.navigation, 'InvDetail', invId);
  }
}
