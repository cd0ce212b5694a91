/*
 * Loads the attributes of a member and completes them with the names of their payment type and
 * terms. `read` fetches the attributes first, because they hold the ids for both names, and each
 * lookup then writes its name into the same object. A lookup that finds nothing leaves the other
 * facts as they are.
 */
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
  private readonly caller = inject(Caller);

  @Input({ required: true }) currCust!: Customer;
  protected readonly transForChina = this.shareDataService.checkTransForChina();

  /**
   * Attributes are looked up by the member's user id, not by the `entId` that identifies their
   * company elsewhere.
   */
  get owner(): Id {
    return this.currCust.userId;
  }

  protected async read(userId: number): Reply<CustAttr> {
    const attr =
      (await dataOf(this.customerService.getCustomerCustAttrById(userId))) ?? new CustAttr();
    // The two lookups fill different fields of `attr`, so they can run together. Both must end
    // before the reply is given, or the attributes would be handed over without their names.
    await Promise.all([this.loadingCustAttrPaymentData(attr), this.loadingCustAttrTermsData(attr)]);
    return success(attr);
  }

  protected callCustMobile(): void {
    this.caller.call(this.currCust.mobile);
  }

  protected sendEmailToCust(): void {
    this.caller.mail(this.currCust.email);
  }

  private async loadingCustAttrPaymentData(attr: CustAttr): Promise<void> {
    if (!attr.num1) return;
    const { owner } = this.shareDataService.userSession;
    const { data } = await this.transDataService.getCompanyDefaultPaymentListByAttr(
      owner,
      attr.num1,
    );
    // Only a single match names the payment type. With none or with two the name stays unset, as
    // it would be unclear which one applies.
    if (data?.length === 1) attr.payTypeName = data[0].text1 ?? '';
  }

  /** The server refuses terms that were deleted; they then have no name. */
  private async loadingCustAttrTermsData(attr: CustAttr): Promise<void> {
    if (!attr.num2) return;
    // Takes just `data` from the reply, so a refusal leaves `termsName` alone instead of failing
    // the whole tab.
    const { data } = await this.termsService.getTermsById(attr.num2);
    if (data?.name) attr.termsName = data.name;
  }
}
