/*
 * Describes the shop's switches as data, so that one component can show and store them all. Each
 * entry pairs a label and a feature with a loader for the current position and two calls that
 * change it. The loader is shared: the settings page starts it, and the switch list reads its
 * value and overwrites it on a flip.
 */
import { inject } from '@angular/core';
import { FuncParam } from '@app/core/entity/func-param';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { Flag } from '@app/oms/entity/flag';
import { TransFlagService } from '@app/oms/service/trans-flag-service';
import { Loader } from '@screens/base/loading/loader';

/** Opens or closes one of the shop's services. */
export interface Switch {
  label: string;
  /** The feature without which the company doesn't see it. */
  feature: number;
  /**
   * True is open and false is closed. Undefined means not known yet, which keeps the control
   * disabled.
   */
  position: Loader<boolean>;
  /**
   * Neither call touches `position`; whoever calls them has to bring it in line with the outcome.
   */
  open(): Reply;
  close(): Reply;
}

/** Call it in a field initialiser, since it injects. So does `appSwitches`. */
export function queueSwitches(): Switch[] {
  const flags = inject(TransFlagService);
  // Both entries carry the same feature, so they appear and vanish together.
  return [
    {
      label: 'Queue at the store',
      feature: FuncParam.ORD_TRANS_SEQ_COMMAND,
      position: positionOf(() => flags.getTransSeqSalesFlag()),
      open: () => flags.openTransSeqSalesFlag(),
      close: () => flags.closeTransSeqSalesFlag(),
    },
    {
      label: 'Queue at App',
      feature: FuncParam.ORD_TRANS_SEQ_COMMAND,
      position: positionOf(() => flags.getTransSeqSalesFlagForMobile()),
      open: () => flags.openTransSeqSalesFlagForMobile(),
      close: () => flags.closeTransSeqSalesFlagForMobile(),
    },
  ];
}

export function appSwitches(): Switch[] {
  const flags = inject(TransFlagService);
  return [
    {
      label: 'Booking at App',
      feature: FuncParam.ORD_COMMAND_BOOKING_SALES,
      position: positionOf(() => flags.getBookingSalesFlagForMobile()),
      open: () => flags.openBookingSalesFlagForMobile(),
      close: () => flags.closeBookingSalesFlagForMobile(),
    },
    {
      label: 'Takeaway at App',
      feature: FuncParam.P_SHOP_PORTAL_SALE,
      position: positionOf(() => flags.getTakeawayOrderSalesFlagForMobile()),
      open: () => flags.openTakeawayOrderSalesFlagForMobile(),
      close: () => flags.closeTakeawayOrderSalesFlagForMobile(),
    },
    {
      label: 'Order at App',
      feature: FuncParam.ORD_COMMAND_ORDER_SALES,
      position: positionOf(() => flags.getOrderSalesFlagForMobile()),
      open: () => flags.openOrderSalesFlagForMobile(),
      close: () => flags.closeOrderSalesFlagForMobile(),
    },
  ];
}

/**
 * Building the loader sends nothing, as `read` runs inside the function given to it. A null flag
 * counts as closed: `flag?.stat` is then undefined, the comparison gives false, and the switch can
 * still be flipped.
 */
function positionOf(read: () => Reply<Flag | null>): Loader<boolean> {
  return new Loader(() => mapReply(read(), (flag) => flag?.stat === StatusParam.COMMON_ACTIVE));
}
