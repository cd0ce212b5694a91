import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { Action, Area, requireRight } from '@server/channel/action';
import { flags } from './tables';

const { COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

/**
 * Which services are open to customers; all are closed at first. They are only stored, since the
 * customers' app is connected to the central server.
 */
export const switchActions: Area = requireRight([FuncParam.POS], {
  getTransSeqSalesFlag: read('queue'),
  openTransSeqSalesFlag: set('queue', COMMON_ACTIVE),
  closeTransSeqSalesFlag: set('queue', COMMON_UNACTIVE),

  getTransSeqSalesFlagForMobile: read('appQueue'),
  openTransSeqSalesFlagForMobile: set('appQueue', COMMON_ACTIVE),
  closeTransSeqSalesFlagForMobile: set('appQueue', COMMON_UNACTIVE),

  getBookingSalesFlagForMobile: read('appBooking'),
  openBookingSalesFlagForMobile: set('appBooking', COMMON_ACTIVE),
  closeBookingSalesFlagForMobile: set('appBooking', COMMON_UNACTIVE),

  getTakeawayOrderSalesFlagForMobile: read('appTakeaway'),
  openTakeawayOrderSalesFlagForMobile: set('appTakeaway', COMMON_ACTIVE),
  closeTakeawayOrderSalesFlagForMobile: set('appTakeaway', COMMON_UNACTIVE),

  getOrderSalesFlagForMobile: read('appOrder'),
  openOrderSalesFlagForMobile: set('appOrder', COMMON_ACTIVE),
  closeOrderSalesFlagForMobile: set('appOrder', COMMON_UNACTIVE),
});

function read(name: string): Action {
  return ({ store }) => store.first(flags, { name }) ?? { name, stat: COMMON_UNACTIVE };
}

function set(name: string, stat: number): Action {
  return ({ store }) => {
    store.upsert(flags, { name }, { stat });
    return 'Update successfully';
  };
}
