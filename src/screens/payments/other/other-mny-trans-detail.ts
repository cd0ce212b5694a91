/*
 * Shows one stored expense or income with its pay item, photos, remarks and approval. The record
 * is read first, and onLoaded then starts the loader of the pay items, which needs the record's
 * type and id. The side follows the payer and gives the title, the partner's name and the approval
 * type.
 */
import { Component, inject } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { Id } from '@app/core/util/fields';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { Loader } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { ApprovalBadge } from '@screens/shared/approval/approval-badge';
import { ApprovalBar } from '@screens/shared/approval/approval-bar';
import { OrderApproval } from '@screens/shared/approval/order-approval';
import { DocumentRemarks } from '@screens/shared/document/document-remarks';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { sideOf } from './other-sides';
import { PayItmReader } from './pay-itm-reader';

/** An "other" expense or income, to read and to approve. */
@Component({
  selector: 'other-mny-trans-detail',
  templateUrl: './other-mny-trans-detail.html',
  imports: [ApprovalBadge, ApprovalBar, DetailLine, DocumentAlbum, DocumentRemarks, kit],
})
export class OtherMnyTransDetail extends DetailPage<MnyTrans> {
  private readonly mnyTransService = inject(MnyTransService);
  private readonly payItmReader = inject(PayItmReader);

  mnyTransId: Needed<Id>;
  /**
   * The function runs only on load, so the record may still be missing when this field is set up.
   * Calling load before read has finished would break the assertion on record.
   */
  protected readonly payItms = new Loader(() => this.payItmReader.read(this.record!));
  protected readonly approval = inject(OrderApproval);
  protected readonly RMK_T_MNY = TypeParam.RMK_T_MNY;
  protected readonly ALBUM_T_MNY_ATTACHMENT = TypeParam.ALBUM_T_MNY_ATTACHMENT;

  protected get side() {
    return sideOf(this.record);
  }

  protected read() {
    return this.mnyTransService.getMnyTransById(this.mnyTransId);
  }

  /**
   * The pay items have a loader of their own, apart from the reading of the record itself.
   */
  protected override onLoaded(): Promise<void> {
    return this.payItms.load();
  }
}
