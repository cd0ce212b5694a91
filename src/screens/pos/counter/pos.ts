/*
 * Builds the counter's menu of tiles and starts or finds orders from it. The features enabled for
 * the site are checked once, while the screen is constructed, and decide which tiles and sections
 * exist. Most tiles only navigate, and the queue tiles hand over to `QueueTickets`. A new order
 * and a scanned one both end in `openOrder`, which waits for the order and then shows it by its
 * id.
 */
import { Component, inject } from '@angular/core';
import {
  bagOutline,
  calendarOutline,
  cartOutline,
  cashOutline,
  flameOutline,
  listOutline,
  pauseOutline,
  pieChartOutline,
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
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransItmService } from '@app/oms/service/prod-trans-itm-service';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { preload } from '@screens/base/loading/loader';
import { SessionPage } from '@screens/base/page/session-page';
import { TileGrid } from '@screens/shared/menu/tile-grid';
import { BarcodeScanner } from '@screens/shared/page/barcode-scanner';
import { kit } from '@screens/shared/page/kit';
import { QueueTickets } from '../queue/queue-tickets';

interface CounterTile {
  text: string;
  icon: string;
  /**
   * The template calls this on a pick and ignores the result, so a tile may return a promise or
   * nothing.
   */
  run: () => unknown;
  /**
   * A tile with false here is dropped from its section before anything is rendered.
   */
  isShown: boolean;
}

/** The counter's home screen. */
@Component({
  selector: 'pos-home',
  imports: [kit, TileGrid],
  providers: [QueueTickets],
  template: `
    <screen-page heading="POS" closeButton>
      <icon-button end [icon]="icons.scanOutline" label="Scan" (click)="openScanAction()" />
      @for (section of sections; track section) {
        <div class="card">
          <h2 class="card-title">{{ section.title | translate }}</h2>
          <tile-grid
            [tiles]="section.tiles"
            [tint]="section.tint"
            [class.four]="cnLang"
            (pick)="$event.run()"
          />
        </div>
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
  /**
   * Read once at construction. It only switches the `four` class on the tile grids.
   */
  protected readonly cnLang = this.shareDataService.checkLangChinese();

  /**
   * Requested ahead of time, so that a new order needn't wait for the guest if the answer is
   * already there when the tile is picked.
   */
  private readonly guest = preload(() => this.prodTransItmService.getOrCreateGusetMemberForTrans());
  /**
   * These flags must stay above `sections` and below `funcService`: fields are initialised from
   * top to bottom, `siteHas` needs the service, and `sections` reads the flags as soon as it is
   * built.
   */
  private readonly showTable = this.siteHas(FuncParam.RESOURCEMGT);
  private readonly showTakeaway = this.siteHas(FuncParam.P_SHOP_PORTAL_SALE);
  private readonly showTransSeq = this.siteHas(FuncParam.ORD_TRANS_SEQ);
  private readonly showKitchenJobs = this.siteHas(FuncParam.DO_ITM_KITCHEN_JOB);
  private readonly showTimeslotSetting = this.siteHas(FuncParam.TIMESLOTMGT);
  private readonly showPOSSetting = this.siteHas(FuncParam.SYSTEM_POS_SETTING);

  /**
   * Tiles without permission are filtered out first, then sections left with no tiles. With
   * `showTransSeq` false, for example, all three queue tiles go and the "Queue NO." card goes with
   * them, while "Order" stays because "New Order" has no condition. The result is fixed for the
   * life of the screen.
   */
  protected readonly sections = [
    {
      title: 'Order',
      tint: 'teal' as const,
      tiles: [
        tile('New Order', cartOutline, () => this.createNewOrder()),
        tile('Placing Order', restaurantOutline, () => this.showPlacingOrderData(), this.showTable),
        tile('Hold Order', pauseOutline, () => this.showHoldOrderData()),
        tile('Pending Payment', cashOutline, () => this.showPendingPaymentOrderData()),
        tile('Today Booking', todayOutline, () => this.showTodayBookingOrderData()),
        tile('Takeaway', bagOutline, () => this.showTodayTakeawayOrderData(), this.showTakeaway),
        tile('Kitchen Jobs', flameOutline, () => this.showKitchenJobsData(), this.showKitchenJobs),
      ],
    },
    {
      title: 'Transaction Data',
      tint: 'blue' as const,
      tiles: [
        tile('Booking Order', calendarOutline, () => this.showBookingOrderData()),
        tile('Today Order', receiptOutline, () => this.showTodayOrderData()),
        tile('Today Sales', pieChartOutline, () => this.showTodaySalesData()),
        tile(
          'Timeslot Setting',
          timeOutline,
          () => this.gotoTimeslotSetting(),
          this.showTimeslotSetting,
        ),
        tile('POS Setting', settingsOutline, () => this.showPOSSettingView(), this.showPOSSetting),
      ],
    },
    {
      title: 'Queue NO.',
      tint: 'amber' as const,
      tiles: [
        tile(
          'Take a queue',
          ticketOutline,
          () => this.tickets.getNextTransSeqSales(),
          this.showTransSeq,
        ),
        tile(
          'Verify Queue NO.',
          scanOutline,
          () => this.tickets.gotoVerifySequence(),
          this.showTransSeq,
        ),
        tile('Queue NO. List', listOutline, () => this.gotoTransSeqList(), this.showTransSeq),
      ],
    },
  ]
    .map((section) => ({ ...section, tiles: section.tiles.filter(({ isShown }) => isShown) }))
    .filter(({ tiles }) => tiles.length);

  /**
   * The navigation fields from here on are initialised after `sections`. The tiles therefore wrap
   * them in arrow functions, which look them up at the time of the pick; passing
   * `this.showPlacingOrderData` itself up there would pass undefined.
   */
  private readonly showPlacingOrderData = () => this.navigation.push('POSPlacingOrder');
  private readonly showHoldOrderData = () => this.navigation.push('POSHoldOrder');
  private readonly showPendingPaymentOrderData = () =>
    this.navigation.push('POSPendingPaymentOrder');
  private readonly showTodayBookingOrderData = () => this.navigation.push('TodayBookingSalesMgt');
  private readonly showTodayTakeawayOrderData = () => this.navigation.push('TodayTakeawaySalesMgt');
  private readonly showKitchenJobsData = () => this.navigation.flip('KichenJobs');
  private readonly showBookingOrderData = () => this.navigation.push('BookingSalesMgt');
  private readonly showTodayOrderData = () => this.navigation.flip('POSTodayOrder');
  private readonly showTodaySalesData = () => this.navigation.flip('POSTodaySales');
  private readonly gotoTimeslotSetting = () => this.navigation.push('BookingSalesTimeslotMgt');
  private readonly showPOSSettingView = () => this.navigation.modal('POSSetting');
  private readonly gotoTransSeqList = () => this.navigation.push('TransSeqSalesMgt');

  /**
   * Must answer at once rather than with a promise, since its result is used directly as a tile's
   * `isShown`.
   */
  private siteHas(feature: number): boolean {
    return this.funcService.checkCurrWebSiteFuncByVal(feature);
  }

  /** Asks for the guest again if the first request hasn't answered yet, or has failed. */
  private async createNewOrder(): Promise<void> {
    // With a guest at hand, `??=` skips the right side and sends no second request. Otherwise the
    // answer is also stored, so the next order can reuse it.
    this.guest.value ??= await this.run(this.prodTransItmService.getOrCreateGusetMemberForTrans());
    // Without a guest id there is no one to sell to, so no order is created.
    const toId = this.guest.value?.entId;
    if (!toId) return;
    const { owner: frId, curr } = this.shareDataService.transProfile;
    // The order runs from the company, the owner in `transProfile`, to the guest, in the profile's
    // currency.
    const order = { frId, toId, curr, transType: TypeParam.PRODTRANS_T_S_POS };
    await this.openOrder(this.prodTransService.createDefaultProdTransForPOS(order));
  }

  /**
   * A scan that gives no code ends here without a request.
   */
  protected async openScanAction(): Promise<void> {
    const custRef = await this.scanner.scan();
    if (custRef) await this.gotoOrderByRef(custRef);
  }

  private gotoOrderByRef(custRef: string): Promise<void> {
    // Restricts the search to counter sales of the product type, so the scanned reference alone
    // doesn't decide the match. `ref` is sent empty, as the code goes into `custRef`.
    const { PRODTRANS_T_S_POS: transType, TRANS_PROD_T_PROD: prodType } = TypeParam;
    return this.openOrder(
      this.prodTransService.getProdTransByAttr({ ref: '', custRef, transType, prodType }),
    );
  }

  /**
   * Takes a request that has already been started. If `run` yields no order, the screen stays
   * where it is.
   */
  private async openOrder(reply: Reply<ProdTrans>): Promise<void> {
    const order = await this.run(reply);
    if (order) await this.navigation.push('POSOrder', { prodTransId: order.prodTransId });
  }
}

/**
 * `isShown` defaults to true, so only tiles that depend on a site feature need to pass it.
 */
function tile(text: string, icon: string, run: () => unknown, isShown = true): CounterTile {
  return { text, icon, run, isShown };
}
