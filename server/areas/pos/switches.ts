/*
 * Keeps a state under a name for each service, and builds the actions that read or set it. The two
 * functions at the end run once for each action while the module loads; what they return runs on
 * each call. The actions of one service work together only because they are given the same name.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { Action, Area, requireRight } from '@server/channel/action';
import { flags } from './tables';

/**
 * Must stand above switchActions, which passes these on as it is built.
 */
const { COMMON_ACTIVE, COMMON_UNACTIVE } = StatusParam;

/**
 * Which services are open to customers; all are closed at first. They are only stored, since the
 * customers' app is connected to the central server.
 */
export const switchActions: Area = requireRight([FuncParam.POS], {
  getTransSeqSalesFlag: readSwitch('queue'),
  openTransSeqSalesFlag: setSwitch('queue', COMMON_ACTIVE),
  closeTransSeqSalesFlag: setSwitch('queue', COMMON_UNACTIVE),

  getTransSeqSalesFlagForMobile: readSwitch('appQueue'),
  openTransSeqSalesFlagForMobile: setSwitch('appQueue', COMMON_ACTIVE),
  closeTransSeqSalesFlagForMobile: setSwitch('appQueue', COMMON_UNACTIVE),

  getBookingSalesFlagForMobile: readSwitch('appBooking'),
  openBookingSalesFlagForMobile: setSwitch('appBooking', COMMON_ACTIVE),
  closeBookingSalesFlagForMobile: setSwitch('appBooking', COMMON_UNACTIVE),

  getTakeawayOrderSalesFlagForMobile: readSwitch('appTakeaway'),
  openTakeawayOrderSalesFlagForMobile: setSwitch('appTakeaway', COMMON_ACTIVE),
  closeTakeawayOrderSalesFlagForMobile: setSwitch('appTakeaway', COMMON_UNACTIVE),

  getOrderSalesFlagForMobile: readSwitch('appOrder'),
  openOrderSalesFlagForMobile: setSwitch('appOrder', COMMON_ACTIVE),
  closeOrderSalesFlagForMobile: setSwitch('appOrder', COMMON_UNACTIVE),
});

/**
 * A switch that was never set has no row and is answered as closed, without storing one.
 */
function readSwitch(name: string): Action {
  return ({ store }) => store.first(flags, { name }) ?? { name, stat: COMMON_UNACTIVE };
}

function setSwitch(name: string, stat: number): Action {
  return ({ store }) => {
    // The first change adds the row and later ones overwrite its state.
    store.upsert(flags, { name }, { stat });
    return 'Update successfully';
  };
}
