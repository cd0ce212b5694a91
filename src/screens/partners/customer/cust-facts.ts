import { Component, inject, Input, OnChanges, viewChild } from '@angular/core';
import { Caller } from '@app/core/device/caller';
import { ShareDataService } from '@app/core/service/share-data-service';
import { CustAttr } from '@app/crm/entity/cust-attr';
import { Customer } from '@app/crm/entity/customer';
import { CustomerService } from '@app/crm/service/customer-service';
import { TransDataService } from '@app/erp/service/trans-data-service';
import { TermsService } from '@app/fms/service/terms-service';
import { Requester } from '@screens/base/page/requester';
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
export class CustFacts extends Requester implements OnChanges {
  private readonly customerService = inject(CustomerService);
  private readonly termsService = inject(TermsService);
  private readonly transDataService = inject(TransDataService);
  private readonly shareDataService = inject(ShareDataService);
  protected readonly caller = inject(Caller);
  private readonly contacts = viewChild(ContactSection);
  private readonly addrs = viewChild(AddrSection);

  @Input({ required: true }) member!: Customer;
  protected readonly china = this.shareDataService.checkTransForChina();
  protected attr = new CustAttr();

  /** A member who was read again may have changed in every respect. */
  ngOnChanges(): void {
    void this.loadAttr();
    void this.contacts()?.load();
    void this.addrs()?.load();
  }

  private async loadAttr(): Promise<void> {
    const { userId } = this.member;
    const attr = await this.ask(this.customerService.getCustomerCustAttrById(userId));
    if (!attr) return;
    this.attr = attr;
    if (attr.num1) void this.loadPayType(attr, attr.num1);
    if (attr.num2) void this.loadTerms(attr, attr.num2);
  }

  private async loadPayType(attr: CustAttr, mode: number): Promise<void> {
    const { owner } = this.shareDataService.userSession;
    const [found, other] = await this.askList(
      this.transDataService.getCompanyDefaultPaymentListByAttr(owner, mode),
    );
    if (found && !other) attr.payTypeName = found.text1 ?? '';
  }

  private async loadTerms(attr: CustAttr, termsId: number): Promise<void> {
    const terms = await this.ask(this.termsService.getTermsById(termsId));
    if (terms) attr.termsName = terms.name ?? '';
  }
}
