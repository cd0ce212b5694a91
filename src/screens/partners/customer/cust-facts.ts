import { Component, inject, Input } from '@angular/core';
import { Caller } from '@app/core/device/caller';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Id } from '@app/core/util/fields';
import { CustAttr } from '@app/crm/entity/cust-attr';
import { Customer } from '@app/crm/entity/customer';
import { CustomerService } from '@app/crm/service/customer-service';
import { TransDataService } from '@app/erp/service/trans-data-service';
import { TermsService } from '@app/fms/service/terms-service';
import { Piece } from '@screens/base/loading/piece';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { AddrSection } from '../contact/addr-section';
import { ContactSection } from '../contact/contact-section';

/** The "Details" tab of a customer or supplier. */
@Component({
  selector: 'cust-facts',
  templateUrl: './cust-facts.html',
  imports: [AddrSection, ContactSection, DetailLine, kit],
})
export class CustFacts extends Piece<CustAttr> {
  private readonly customerService = inject(CustomerService);
  private readonly termsService = inject(TermsService);
  private readonly transDataService = inject(TransDataService);
  private readonly shareDataService = inject(ShareDataService);
  protected readonly caller = inject(Caller);

  @Input({ required: true }) member!: Customer;
  protected readonly china = this.shareDataService.checkTransForChina();

  get owner(): Id {
    return this.member.userId;
  }

  /** The server refuses a pay mode or terms that were deleted; they then have no name. */
  protected async read(userId: number): Reply<CustAttr> {
    const attr =
      (await dataOf(this.customerService.getCustomerCustAttrById(userId))) ?? new CustAttr();
    const { num1: payType, num2: termsId } = attr;
    const { owner } = this.shareDataService.userSession;
    const [payModes, terms] = await Promise.all([
      payType
        ? this.transDataService.getCompanyDefaultPaymentListByAttr(owner, payType)
        : undefined,
      termsId ? this.termsService.getTermsById(termsId) : undefined,
    ]);
    if (payModes?.data?.length === 1) attr.payTypeName = payModes.data[0].text1 ?? '';
    attr.termsName = terms?.data?.name ?? '';
    return success(attr);
  }
}
