/*
 * Holds the logic that the forms for payments and receipts share: it completes a draft that the
 * server already has. A subclass supplies `side`, which tells whether frId or toId is the partner,
 * and `currInvList`, which loads the invoices open with that partner. read() puts together the
 * payment, its memo and the partner's presets, and onLoaded() then loads the invoices, whose
 * loader takes the partner from `record`. The total, the currency and the posted ids derive from
 * `draft.invoices`, so code that reloads or clears the list must bring the ticks in line too.
 */
import { Directive, inject } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { cents, sumOf } from '@app/core/entity/money';
import { dataOf, isSessionEnd, mapReply, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { commaList, fields, Id, Params } from '@app/core/util/fields';
import { Customer } from '@app/crm/entity/customer';
import { CustomerService } from '@app/crm/service/customer-service';
import { Rmk } from '@app/erp/entity/rmk';
import { payModeChoice } from '@app/erp/entity/system-info';
import { RmkService } from '@app/erp/service/rmk-service';
import { TransDataService } from '@app/erp/service/trans-data-service';
import { Inv, openAmount } from '@app/fms/entity/inv';
import { MnyTrans } from '@app/fms/entity/mny-trans';
import { BankService } from '@app/fms/service/bank-service';
import { ChartOfAccountService } from '@app/fms/service/chart-of-account-service';
import { InvService } from '@app/fms/service/inv-service';
import { MnyTransService } from '@app/fms/service/mny-trans-service';
import { Loader, preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { DraftPage } from '@screens/base/page/draft-page';
import { TotalList } from '@screens/shared/document/total-list';
import { DraftBar } from '@screens/shared/form/draft-bar';
import { formKit } from '@screens/shared/form/form-kit';
import { EmptyRow } from '@screens/shared/page/empty-row';
import { kit } from '@screens/shared/page/kit';
import { DocumentAlbum } from '@screens/shared/photo/document-album';
import { leafAccounts } from '../leaf-accounts';
import { PayModeFields } from './pay-mode-fields';
import { PaymentSide } from './payment-sides';

/** What `payment-base.html` uses. */
export const paymentKit = [
  DocumentAlbum,
  DraftBar,
  EmptyRow,
  IonCheckbox,
  PayModeFields,
  TotalList,
  formKit,
  kit,
] as const;

interface Draft {
  payment: MnyTrans;
  /**
   * Has its own call for loading, but goes back together with the payment, and of it just rmk1.
   */
  memo: Rmk;
  /** The ticked ones. */
  invoices: Inv[];
}

/** The form of a payment or receipt, which settles the ticked invoices of one partner in full. */
@Directive()
export abstract class PaymentBase extends DraftPage<Draft> {
  private readonly bankService = inject(BankService);
  private readonly chartOfAccountService = inject(ChartOfAccountService);
  private readonly customerService = inject(CustomerService);
  private readonly invService = inject(InvService);
  private readonly mnyTransService = inject(MnyTransService);
  private readonly rmkService = inject(RmkService);
  private readonly transDataService = inject(TransDataService);

  /**
   * Names a draft that must exist before the form opens, since read() loads it and does not create
   * one.
   */
  mnyTransId: Needed<Id>;
  protected abstract readonly side: PaymentSide;
  protected readonly owner = this.shareDataService.userSession.owner;
  protected readonly ALBUM_T_MNY_ATTACHMENT = TypeParam.ALBUM_T_MNY_ATTACHMENT;
  protected readonly openAmount = openAmount;

  /**
   * Its loader must look up the partner in `record` at each load, because load() is called here
   * without an argument.
   */
  abstract readonly currInvList: Loader<Inv[]>;
  readonly paymentList = preload(() => this.loadingChartOfAccountData());
  protected readonly payModeList = preload(() => this.loadingPayModeData());
  protected readonly bankList = preload(() => this.loadingBankData());

  /** The partner's presets are in before the form shows, so that they replace no choice. */
  protected async read(): Reply<Draft> {
    // Both calls need nothing but the id, so they run side by side. The presets have to wait for
    // the payment, which names the partner.
    const [payment, memo] = await Promise.all([
      dataOf(this.mnyTransService.getMnyTransEntToEntById(this.mnyTransId)),
      dataOf(this.loadingMnyTransRmkData()),
    ]);
    await this.loadingCustData(payment);
    // The date becomes that of this visit, whatever the draft had stored, and no invoice starts
    // out ticked.
    return success({ payment: { ...payment, transDate: today() }, memo, invoices: [] });
  }

  protected override async onLoaded({ payment }: Draft): Promise<void> {
    // Nobody can change a new payment without submitting it, which the server notices.
    this.isStored = !this.isNew;
    // Without a partner there is nothing to ask for, and the list stays unloaded until
    // changePartner() runs.
    if (this.partnerOf(payment)) await this.currInvList.load();
  }

  private loadingMnyTransRmkData(): Reply<Rmk> {
    return this.rmkService.getRmkByAttr({ owner: this.mnyTransId, type: TypeParam.RMK_T_MNY });
  }

  /** Takes the partner's name, pay mode and currency. A related company may have none on record. */
  private async loadingCustData(payment: MnyTrans): Promise<void> {
    const entId = this.partnerOf(payment);
    // An id of 0 ends the expression before the request, so a draft without a partner leaves at
    // the next line.
    const member = entId && (await this.customerService.getCustomerByEntId(entId)).data;
    if (!member) return;
    payment[this.side.partnerName] = member.fullName;
    const { data: preset } = await this.customerService.getCustomerCustAttrById(member.userId);
    if (!preset) return;
    // The preset replaces the pay mode but only fills a currency that is blank: a draft in USD
    // stays in USD for a partner whose val4 is SGD.
    payment.payType = preset.num1;
    payment.curr ||= preset.val4 ?? '';
  }

  private loadingChartOfAccountData() {
    return mapReply(this.chartOfAccountService.getChartOfAccountListForPayment(), leafAccounts);
  }

  private loadingPayModeData() {
    const modes = this.transDataService.getCompanyDefaultPaymentList(this.owner);
    return mapReply(modes, (rows) => rows.map(payModeChoice));
  }

  private loadingBankData() {
    return this.bankService.getBankList();
  }

  /** The unpaid invoices from a seller to a buyer, the one that is due first at the top. */
  protected findOpenInvoices(frId: Id, toId: Id): Reply<Inv[]> {
    // The order asked for here carries through: selectInv() and updateInvoices() filter the list
    // without sorting, so the posted ids are in order of due date too.
    const query = Object.assign(new Inv(), { frId, toId, ordering: ' inv.dueDate ASC ' });
    return this.invService.getInvListForPay(query);
  }

  /** The id of the payee or payer; 0 until one is chosen. */
  private partnerOf(payment: MnyTrans): number {
    // A missing or negative id becomes 0 as well, so callers can simply test for truth: undefined
    // and -1 give 0, 57 gives 57.
    return Math.max(payment[this.side.partnerId] ?? 0, 0);
  }

  async gotoSelectSupplier(): Promise<void> {
    await this.changePartner(await this.navigation.modal('RelSupplierSelector'));
  }

  async gotoSelectCustomer(): Promise<void> {
    await this.changePartner(await this.navigation.modal('RelCustSelector'));
  }

  private async changePartner(member?: Customer): Promise<void> {
    const { record: draft, side } = this;
    // Picking the same partner again must change nothing, or the ticks would be lost.
    if (!member || !draft || member.entId === this.partnerOf(draft.payment)) return;
    // The new id has to be in the draft before load(), whose loader reads it there. The old ticks
    // and list go before the wait, so that no invoice of the former partner is submitted under the
    // new one.
    draft.payment[side.partnerId] = member.entId;
    draft.payment[side.partnerName] = member.fullName;
    draft.invoices = [];
    this.currInvList.clear();
    const [preset] = await Promise.all([
      this.ask(this.customerService.getCustomerCustAttrById(member.userId)),
      this.currInvList.load(),
    ]);
    // Unlike on loading, the preset's pay mode is not applied here, so a mode that was already
    // chosen in the form stays.
    draft.payment.curr ||= preset?.val4 ?? '';
  }

  selectInv(draft: Draft, inv: Inv, isTicked: boolean): void {
    // Filters the list instead of adding to the ticks, which keeps the list's order and rules out
    // duplicates: ticking the second row and then the first gives first, second. Rows are compared
    // by identity, so `inv` must be an object of the current list.
    const isChosen = (one: Inv) => (one === inv ? isTicked : draft.invoices.includes(one));
    draft.invoices = (this.currInvList.value ?? []).filter(isChosen);
  }

  /** A payment is in one currency: that of the invoices ticked so far. */
  isInOtherCurr({ invoices }: Draft, inv: Inv): boolean {
    // With nothing ticked this is false for every invoice. After a tick on one in USD, it is true
    // for one in SGD.
    return invoices.some(({ curr }) => curr !== inv.curr);
  }

  invMnyTotal({ invoices }: Draft): number {
    // Counts what is left to pay, not the full price: an invoice of 100 with 30 paid adds 70.
    return cents(sumOf(invoices, openAmount));
  }

  protected async submit(draft: Draft): Reply {
    const result = await this.mnyTransService.donePaymentAllData(this.form(draft));
    // A refusal may mean that the amounts are out of date, so they are fetched for the next try.
    // The end of a session says nothing about the invoices, so the ticks stay untouched.
    if (!result.ok && !isSessionEnd(result.message)) await this.updateInvoices(draft);
    return result;
  }

  /** Colleagues may have paid some of them meanwhile, in full or in part. */
  private async updateInvoices(draft: Draft): Promise<void> {
    // Reloading brings new objects, so the ticks are carried over by id. An invoice that is fully
    // paid by now is no longer in the list and drops out; one paid in part stays with its smaller
    // open amount.
    const ticked = draft.invoices.map(({ invId }) => invId);
    await this.currInvList.load();
    draft.invoices = (this.currInvList.value ?? []).filter(({ invId }) => ticked.includes(invId));
  }

  private form(draft: Draft): Params {
    const { payment, memo, invoices } = draft;
    // Amount and currency are taken from the ticks at the last moment and override those of the
    // payment. The first invoice can speak for the rest because a payment has one currency: 100.1
    // and 20.2 in USD are sent as 120.3 and USD. With no ticks the payment's own currency is sent.
    const mny = this.invMnyTotal(draft);
    const curr = invoices[0]?.curr ?? payment.curr;
    return {
      invIdList: commaList(invoices.map(({ invId }) => invId)),
      ...fields('mnyTrans', { ...payment, mny, curr }, [
        'mnyTransId',
        'frId',
        'toId',
        'payType',
        'val1',
        'val2',
        'mny',
        'transDate',
        'curr',
        'stmtId',
        'rmk',
      ]),
      'mnyRmk.rmk1': memo.rmk1,
    };
  }

  protected isSubmitted({ payment }: Draft): boolean {
    // Any status other than that of a draft counts, thus also a cancelled or deleted payment.
    return payment.stat !== StatusParam.COMMON_CREATING;
  }

  /**
   * Cancelling the form leads here if the draft was made for this visit; an older draft is kept.
   */
  protected delete(): Reply {
    return this.mnyTransService.deleteMnyTransList(this.mnyTransId);
  }
}
