import { Component } from '@angular/core';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { SessionPage } from '@screens/base/page/session-page';
import { ScreenPage } from '@screens/shared/page/screen-page';
import { KindButtons } from './kind-buttons';

const KINDS = [
  { code: 0, text: 'All' },
  { code: Type.ACTIVITY_T_PURCHASE, text: 'Purchase' },
  { code: Type.ACTIVITY_T_SALES, text: 'Sales' },
  { code: Type.ACTIVITY_T_QUOTATION, text: 'Quotation' },
  { code: Type.ACTIVITY_T_INV_PURCHASE, text: 'Payment Voucher' },
  { code: Type.ACTIVITY_T_INV_SALES, text: 'Invoice' },
  { code: Type.ACTIVITY_T_DO_PURCHASE, text: 'Goods Receipt' },
  { code: Type.ACTIVITY_T_DO_SALES, text: 'Delivery Order' },
  { code: Type.ACTIVITY_T_MNY_PAYMENT, text: 'Payment' },
  { code: Type.ACTIVITY_T_MNY_RECEIVING, text: 'Payment Receiving' },
  { code: Type.ACTIVITY_T_LEAVE, text: 'Leave' },
  { code: Type.ACTIVITY_T_CLAIM, text: 'Claim' },
  { code: Type.ACTIVITY_T_ATTENDANCE, text: 'Attendance' },
];

/** Chooses one kind of notice. Its result is the kind's code, or 0 for all kinds. */
@Component({
  selector: 'activity-filter',
  imports: [KindButtons, ScreenPage],
  template: `
    <screen-page heading="Filter">
      <kind-buttons [kinds]="kinds" (selected)="selectActivityFilter($event)" />
    </screen-page>
  `,
})
export class ActivityFilter extends SessionPage<number> {
  protected readonly kinds = KINDS;

  protected selectActivityFilter(code: number): Promise<void> {
    return this.close(code);
  }
}
