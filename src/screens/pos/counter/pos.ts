import { Component, inject } from '@angular/core';
import { addIcons } from 'ionicons';
import {
  bagOutline,
  calendarOutline,
  cartOutline,
  cashOutline,
  flameOutline,
  listOutline,
  pauseOutline,
  receiptOutline,
  restaurantOutline,
  scanOutline,
  settingsOutline,
  ticketOutline,
  timeOutline,
  todayOutline,
} from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { Reply } from '@app/core/entity/result';
import { TypeParam } from '@app/core/entity/type-param';
import { Customer } from '@app/crm/entity/customer';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { SessionPage } from '@screens/base/page/session-page';
import { TileGrid } from '@screens/shared/menu/tile-grid';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { kit } from '@screens/shared/page/kit';
import { QueueTickets } from '../queue/queue-tickets';

@Component({
  selector: 'pos-home',
  imports: [kit, TileGrid],
  providers: [QueueTickets],
  template: `
    <screen-page heading="POS" closeButton>
      <icon-button end [icon]="icons.scanOutline" label="Scan" (click)="openScanAction()" />
      @for (section of sections; track section) {
        <h2 class="card-title">{{ section.title | translate }}</h2>
        <tile-grid
          [tiles]="section.tiles"
          tint="teal"
          [class.four]="cnLang"
          (pick)="$event.run()"
        />
      }
    </screen-page>
  `,
})
export class POS extends SessionPage {
  private readonly prodTransService = inject(ProdTransService);
  private readonly prodTransItmService = inject(ProdTransItmService);
  private readonly funcService = inject(FuncService);
  private readonly scanner = inject(BarcodeScanner);
  private readonly tickets = inject(QueueTickets);
  protected readonly icons = { scanOutline };
  protected readonly cnLang = this.shareDataService.checkLangChinese();
  private guest?: Customer;

  protected readonly sections = [
    this.section('Order', [
      tile('New Order', 'cart', () => this.createNewOrder()),
      tile(
        'Placing Order',
        'restaurant',
        () => this.navigation.push('POSPlacingOrder'),
        FuncParam.RESOURCEMGT,
      ),
      tile('Hold Order', 'pause', () => this.navigation.push('POSHoldOrder')),
      tile('Pending Payment', 'cash', () => this.navigation.push('POSPendingPaymentOrder')),
      tile('Today Booking', 'today', () => this.navigation.push('TodayBookingSalesMgt')),
      tile(
        'Takeaway',
        'bag',
        () => this.navigation.push('TodayTakeawaySalesMgt'),
        FuncParam.P_SHOP_PORTAL_SALE,
      ),
      tile(
        'Kitchen Jobs',
        'flame',
        () => this.navigation.flip('KichenJobs'),
        FuncParam.DO_ITM_KITCHEN_JOB,
      ),
    ]),
    this.section('Transaction Data', [
      tile('Booking Order', 'calendar', () => this.navigation.push('BookingSalesMgt')),
      tile('Today Order', 'receipt', () => this.navigation.flip('POSTodayOrder')),
      tile(
        'Timeslot Setting',
        'time',
        () => this.navigation.push('BookingSalesTimeslotMgt'),
        FuncParam.TIMESLOTMGT,
      ),
      tile(
        'POS Setting',
        'settings',
        () => this.navigation.modal('POSSetting'),
        FuncParam.SYSTEM_POS_SETTING,
      ),
    ]),
    this.section('Queue NO.', [
      tile(
        'Take a queue',
        'ticket',
        () => this.tickets.getNextTransSeqSales(),
        FuncParam.ORD_TRANS_SEQ,
      ),
      tile(
        'Verify Queue NO.',
        'scan',
        () => this.tickets.gotoVerifySequence(),
        FuncParam.ORD_TRANS_SEQ,
      ),
      tile(
        'Queue NO. List',
        'list',
        () => this.navigation.push('TransSeqSalesMgt'),
        FuncParam.ORD_TRANS_SEQ,
      ),
    ]),
  ].filter(({ tiles }) => tiles.length);

  private section(title: string, tiles: ReturnType<typeof tile>[]) {
    const isThere = (site?: number) => !site || this.funcService.checkCurrWebSiteFuncByVal(site);
    return { title, tiles: tiles.filter(({ site }) => isThere(site)) };
  }

  private async createNewOrder(): Promise<void> {
    this.guest ??= await this.run(this.prodTransItmService.getOrCreateGusetMemberForTrans());
    if (!this.guest) return;
    const { owner: frId, curr } = this.shareDataService.transProfile;
    const order = { frId, toId: this.guest.entId, curr, transType: TypeParam.PRODTRANS_T_S_POS };
    await this.openOrder(this.prodTransService.createDefaultProdTransForPOS(order));
  }

  protected async openScanAction(): Promise<void> {
    const custRef = await this.scanner.scan();
    if (!custRef) return;
    const { PRODTRANS_T_S_POS: transType, TRANS_PROD_T_PROD: prodType } = TypeParam;
    await this.openOrder(
      this.prodTransService.getProdTransByAttr({ ref: '', custRef, transType, prodType }),
    );
  }

  private async openOrder(reply: Reply<ProdTrans>): Promise<void> {
    const order = await this.run(reply);
    if (order) await this.navigation.push('POSOrder', { prodTransId: order.prodTransId });
  }
}

addIcons({
  bagOutline,
  calendarOutline,
  cartOutline,
  cashOutline,
  flameOutline,
  listOutline,
  pauseOutline,
  receiptOutline,
  restaurantOutline,
  scanOutline,
  settingsOutline,
  ticketOutline,
  timeOutline,
  todayOutline,
});

/** `site` is a feature that the company needs to have. */
function tile(text: string, icon: string, run: () => unknown, site?: number) {
  return { text, icon, run, site };
}
