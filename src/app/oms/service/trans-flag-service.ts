import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { asOptional, asOutcome } from '@app/core/util/readers';
import { Flag } from '../entity/flag';

/** The switches that open a shop's services. Those "ForMobile" are for the customers' app. */
@Injectable({ providedIn: 'root' })
export class TransFlagService extends ActionService {
  getTransSeqSalesFlag = () => this.get('flag/getTransSeqSalesFlag.action');
  openTransSeqSalesFlag = () => this.set('flag/openTransSeqSalesFlag.action');
  closeTransSeqSalesFlag = () => this.set('flag/closeTransSeqSalesFlag.action');
  getTransSeqSalesFlagForMobile = () => this.get('flag/getTransSeqSalesFlagForMobile.action');
  openTransSeqSalesFlagForMobile = () => this.set('flag/openTransSeqSalesFlagForMobile.action');
  closeTransSeqSalesFlagForMobile = () => this.set('flag/closeTransSeqSalesFlagForMobile.action');
  getBookingSalesFlagForMobile = () => this.get('flag/getBookingSalesFlagForMobile.action');
  openBookingSalesFlagForMobile = () => this.set('flag/openBookingSalesFlagForMobile.action');
  closeBookingSalesFlagForMobile = () => this.set('flag/closeBookingSalesFlagForMobile.action');
  getOrderSalesFlagForMobile = () => this.get('flag/getOrderSalesFlagForMobile.action');
  openOrderSalesFlagForMobile = () => this.set('flag/openOrderSalesFlagForMobile.action');
  closeOrderSalesFlagForMobile = () => this.set('flag/closeOrderSalesFlagForMobile.action');
  getTakeawayOrderSalesFlagForMobile = () =>
    this.get('flag/getTakeawayOrderSalesFlagForMobile.action');
  openTakeawayOrderSalesFlagForMobile = () =>
    this.set('flag/openTakeawayOrderSalesFlagForMobile.action');
  closeTakeawayOrderSalesFlagForMobile = () =>
    this.set('flag/closeTakeawayOrderSalesFlagForMobile.action');

  /** A flag that was never set may be refused. */
  private get = (url: string) => this.ask(url, asOptional(Flag));
  private set = (url: string) => this.ask(url, asOutcome);
}
