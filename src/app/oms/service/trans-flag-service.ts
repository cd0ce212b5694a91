import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { asOptional, asOutcome } from '@app/core/util/readers';
import { Flag } from '../entity/flag';

/** The switches that open a shop's services. Those "ForMobile" are for the customers' app. */
@Injectable({ providedIn: 'root' })
export class TransFlagService {
  private readonly _requestService = inject(RequestService);

  getTransSeqSalesFlag(): Reply<Flag | null> {
    return this.get('flag/getTransSeqSalesFlag.action');
  }

  openTransSeqSalesFlag(): Reply {
    return this.set('flag/openTransSeqSalesFlag.action');
  }

  closeTransSeqSalesFlag(): Reply {
    return this.set('flag/closeTransSeqSalesFlag.action');
  }

  getTransSeqSalesFlagForMobile(): Reply<Flag | null> {
    return this.get('flag/getTransSeqSalesFlagForMobile.action');
  }

  openTransSeqSalesFlagForMobile(): Reply {
    return this.set('flag/openTransSeqSalesFlagForMobile.action');
  }

  closeTransSeqSalesFlagForMobile(): Reply {
    return this.set('flag/closeTransSeqSalesFlagForMobile.action');
  }

  getBookingSalesFlagForMobile(): Reply<Flag | null> {
    return this.get('flag/getBookingSalesFlagForMobile.action');
  }

  openBookingSalesFlagForMobile(): Reply {
    return this.set('flag/openBookingSalesFlagForMobile.action');
  }

  closeBookingSalesFlagForMobile(): Reply {
    return this.set('flag/closeBookingSalesFlagForMobile.action');
  }

  getOrderSalesFlagForMobile(): Reply<Flag | null> {
    return this.get('flag/getOrderSalesFlagForMobile.action');
  }

  openOrderSalesFlagForMobile(): Reply {
    return this.set('flag/openOrderSalesFlagForMobile.action');
  }

  closeOrderSalesFlagForMobile(): Reply {
    return this.set('flag/closeOrderSalesFlagForMobile.action');
  }

  getTakeawayOrderSalesFlagForMobile(): Reply<Flag | null> {
    return this.get('flag/getTakeawayOrderSalesFlagForMobile.action');
  }

  openTakeawayOrderSalesFlagForMobile(): Reply {
    return this.set('flag/openTakeawayOrderSalesFlagForMobile.action');
  }

  closeTakeawayOrderSalesFlagForMobile(): Reply {
    return this.set('flag/closeTakeawayOrderSalesFlagForMobile.action');
  }

  /** A flag that was never set may be refused. */
  private get(url: string): Reply<Flag | null> {
    return this._requestService.requestByPostWithToken({ url, read: asOptional(Flag) });
  }

  private set(url: string): Reply {
    return this._requestService.requestByPostWithToken({ url, read: asOutcome });
  }
}
