/*
 * Shows who a counter order is for and lets the cashier change it by scanning a member's code or
 * picking from a list. The order's toId decides whose data read() loads: nothing further for the
 * guest, points and discount for the others. Both ways of choosing end in
 * updateProdTransPurchaserForPOS(), which stores the customer first, then changes the shared order
 * object and reloads the screen. Paying with points is passed on through the redeem output.
 */
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { stringToInt } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { Customer } from '@app/crm/entity/customer';
import { CustomerService } from '@app/crm/service/customer-service';
import { CustomerLocalService } from '@app/erp/service/customer-local-service';
import { TransDataService } from '@app/erp/service/trans-data-service';
import { CalculateService } from '@app/fms/service/calculate-service';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { Piece } from '@screens/base/loading/piece';
import { FormSwitch } from '@screens/shared/form/form-switch';
import { ScanPick } from '@screens/shared/form/scan-pick';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { DetailLine } from '@screens/shared/page/detail-line';
import { kit } from '@screens/shared/page/kit';
import { memberQuery } from '../queries';

interface CounterCustomer {
  /** Only a member has one; a company goes by the name on the order. */
  fullName?: string;
  /** The walk-in guest has none. */
  benefit?: { custPointTot: number; custPointVal: number; custDisc: number };
}

/** The customer of a counter order, with their points and discount. */
@Component({
  selector: 'order-customer',
  templateUrl: './order-customer.html',
  imports: [kit, DetailLine, FormSwitch, IonCheckbox, ScanPick],
})
export class OrderCustomer extends Piece<CounterCustomer> {
  private readonly shareDataService = inject(ShareDataService);
  private readonly customerService = inject(CustomerService);
  private readonly customerLocalService = inject(CustomerLocalService);
  private readonly prodTransService = inject(ProdTransService);
  private readonly transDataService = inject(TransDataService);
  private readonly calculateService = inject(CalculateService);
  private readonly scanner = inject(BarcodeScanner);

  @Input({ required: true }) order!: ProdTrans;
  /** Whether the customer pays with their points. */
  @Output() readonly redeem = new EventEmitter<boolean>();

  protected readonly showPonit = inject(FuncService).checkCurrWebSiteFuncByVal(
    FuncParam.SYSTEM_MEMBER_POINT_SETTING,
  );
  protected isCust = false;

  /**
   * Read from the order at each access, so after a change of customer it already names the new one
   * when the screen reloads.
   */
  get owner(): Id {
    return this.order.toId;
  }

  /**
   * Taken from the order instead of a flag kept here, so it follows what the order says.
   */
  protected get redeemPoint(): boolean {
    return this.order.redm === SystemParam.RS_YES;
  }

  protected async read(entId: number): Reply<CounterCustomer> {
    // Looks among the members first. No match means that the customer is a company, which is then
    // loaded as an entity.
    const { data: member } = await this.customerService.getCustomeByAttr({
      ...memberQuery(this.shareDataService),
      frId: entId,
    });
    // Returns before any request for points or discount, and the missing benefit is what marks the
    // guest for onLoaded().
    if (member?.type === TypeParam.USER_T_MEMBER_GUEST) return success({});
    const currCustomer = member ?? (await this.loadingCustEntData(entId));
    const benefit = await this.getCurrCustomerBenefitData(currCustomer.entId);
    return success({ fullName: member?.fullName, benefit });
  }

  protected override onLoaded({ benefit }: CounterCustomer): void {
    // Anyone with a benefit object counts as a customer, even when the points and discount in it
    // are all 0.
    this.isCust = !!benefit;
  }

  private loadingCustEntData(entId: number) {
    return dataOf(this.customerService.getEntById(entId));
  }

  /** The server may refuse the request for a customer who has neither points nor a discount. */
  private async getCurrCustomerBenefitData(entId: Id) {
    const { owner } = this.shareDataService.userSession;
    // The two requests don't depend on each other and run together. Just the data of the first is
    // used, so a refusal ends as 0 points and 0 discount instead of an error.
    const [{ data: benefit }, pointRate] = await Promise.all([
      this.customerService.getMemberBenefit(entId, owner),
      this.initPointValueData(owner),
    ]);
    // Cuts off fractions, so 250.9 points count as 250, and the value is worked out from the whole
    // points.
    const custPointTot = Math.trunc(benefit?.pointTot ?? 0);
    const custPointVal = this.getCurrCustomerPointValData(custPointTot, pointRate);
    return { custPointTot, custPointVal, custDisc: Math.trunc(benefit?.disc ?? 0) };
  }

  private async initPointValueData(company: number): Promise<number> {
    const setting = await dataOf(this.transDataService.getPointSetting(company));
    return stringToInt(setting?.val1);
  }

  private getCurrCustomerPointValData(points: number, rate: number): number {
    // Without points or without a positive rate the value is 0 and no calculation is made.
    return points > 0 && rate > 0 ? this.calculateService.calculatePointVal(points, rate) : 0;
  }

  protected async openScanCustomer(): Promise<void> {
    const userCode = await this.scanner.scan();
    // A cancelled or empty scan leaves the customer as it is.
    if (!userCode) return;
    // The code and the status are spread last, so they win over fields of the same name in the
    // general member query.
    const query = {
      ...memberQuery(this.shareDataService),
      userCode,
      stat: StatusParam.COMMON_ACTIVE,
    };
    const member = await this.run(this.customerLocalService.getCustomerByAttr(query));
    if (member) await this.updateProdTransPurchaserForPOS(member);
  }

  protected async gotoSelectCustomer(): Promise<void> {
    const member = await this.navigation.modal('CustomerSelector');
    // Closing the selector without a choice changes nothing.
    if (member) await this.updateProdTransPurchaserForPOS(member);
  }

  private async updateProdTransPurchaserForPOS({ entId: toId, fullName }: Customer): Promise<void> {
    // Keeps hold of this order during the request, so the result goes to the object that was sent
    // even if the input is replaced meanwhile.
    const { order } = this;
    if (toId === order.toId) return;
    // Sends a copy with the new toId. If the server refuses, the order and the name on show stay
    // as they were.
    if (!(await this.run(this.prodTransService.updateProdTransToId({ ...order, toId })))) return;
    // Changes the object in place because the surrounding screen holds the same one; a new object
    // would leave that screen with the old customer.
    Object.assign(order, { toId, toName: fullName });
    // A reload is needed because the amounts depend on the customer: 19.40 for the guest is 17.46
    // for a member with 10% discount.
    await this.reloadScreen();
  }
}
