/*
 * Describes service orders to the shared document code: who may read and write them, when they can
 * be edited, how they are summed up in lists and whose task they are. The answers are worked out
 * from the order's state and its parts. After a change, the reading and the enquiry behind the
 * order are brought up to date.
 */
import { FuncParam as Func } from '@app/core/entity/func-param';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { isRentalServiceEditable } from '@app/core/entity/status-rules';
import { TypeParam as Type } from '@app/core/entity/type-param';
import { SERVICE_WRITERS } from '@app/oas/entity/rental-service';
import { homeCurr } from '@server/areas/company/profile';
import { Call } from '@server/channel/call';
import { holderIds } from '@server/channel/rights';
import { documentKind } from '@server/documents/kind';
import { updateEnquiry } from './enquiries';
import { recordReading } from './readings';
import { partsTotal } from './service-lines';
import { servicePaper } from './service-paper';
import { ServiceOrder, serviceOrders } from './tables';

/**
 * Names the exceptions, so a state that is added later counts as submitted unless it is put here.
 */
const UNLISTED: number[] = [Stat.COMMON_CREATING, Stat.RENTALSERVICE_CANCEL, Stat.COMMON_DELETE];

export const serviceKind = documentKind({
  table: serviceOrders,
  prefix: 'SV-',
  writers: SERVICE_WRITERS,
  readers: [Func.RENTAL_SERVICE],
  isEditable: ({ stat }) => isRentalServiceEditable(stat),
  isSubmitted: ({ stat }) => !UNLISTED.includes(stat),
  notice: Type.ACTIVITY_T_RENTAL_SERVICE,
  bookmark: Type.FAVORITE_T_RENTAL_SERVICE,
  // The amount is the total of the parts in the home currency, worked out from the lines.
  summary: ({ rentalServiceId, custRef, toId, toName, stat }, store) => ({
    ref: custRef,
    entId: toId,
    entName: toName,
    custStat1: stat,
    curr: homeCurr(store),
    mny1: partsTotal(store, rentalServiceId),
  }),
  todoOf,
  memo: Type.RMK_T_RENTAL_SERVICE,
  album: Type.ALBUM_T_RENTAL_SERVICE_ATTACHMENT,
  addresses: [Type.TRANSFADDR_T_RENTAL_SERVICE_CONTACT],
  papers: [{ type: Type.REPORT_T_RENTAL_SERVICE, compose: servicePaper }],
  afterChange: (call, order) => {
    recordReading(call, order);
    updateEnquiry(call.store, order);
  },
});

/**
 * The task moves with the state: to the engineer, back to the assigner after a rejection, then to
 * those who may close the order. A closed one is nobody's task.
 */
function todoOf(call: Call, { stat, engineer, assigner }: ServiceOrder): number[] {
  switch (stat) {
    case Stat.RENTALSERVICE_ASSIGNING:
    case Stat.RENTALSERVICE_ASSIGNED:
      return [engineer];
    case Stat.RENTALSERVICE_REJECTED:
      return [assigner];
    case Stat.RENTALSERVICE_SUBMITTED:
      return holderIds(call, Func.RENTAL_SERVICE_DONE);
    default:
      return [];
  }
}
