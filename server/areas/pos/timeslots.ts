/*
 * Keeps the times for which guests can book, and counts today's bookings for each. A slot goes by
 * its time of day: timeOf cuts it out of bizDate for the count as well as for the check that no
 * two slots share a time. Creating and updating both pass through checkSlot before they write.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { isEditable } from '@app/core/entity/status-rules';
import { today } from '@app/core/entity/today';
import { TypeParam } from '@app/core/entity/type-param';
import { Timeslot } from '@app/crm/entity/timeslot';
import { orders } from '@server/areas/orders/tables';
import { Area, requireRight } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { refuse } from '@server/channel/refusal';
import { postedRow } from '@server/channel/rows';
import { byId, disable, enable, findPage, remove } from '@server/channel/standard-actions';
import { NOT_DELETED } from '@server/store/codes';
import { Except } from '@server/store/store';
import { timeslots } from './tables';

const { COMMON_CREATE, TRANS_CANCEL, TRANS_DELETE } = StatusParam;

/** The times of day for which a restaurant takes bookings. */
export const timeslotActions: Area = {
  ...requireRight([FuncParam.POS, FuncParam.TIMESLOTMGT, FuncParam.TIMESLOTEDIT], {
    getBookingSalesTimeslotListWithCheckingUse,
    getBookingSalesTimeslotById: byId(timeslots),
  }),
  ...requireRight([FuncParam.TIMESLOTEDIT], {
    createBookingSalesTimeslot,
    updateBookingSalesTimeslot,
    enableBookingSalesTimeslotList: enable(timeslots),
    disableBookingSalesTimeslotList: disable(timeslots),
    deleteBookingSalesTimeslotListByStat: remove(timeslots),
  }),
};

/** A slot is used by today's bookings for its time, unless they are cancelled. */
function getBookingSalesTimeslotListWithCheckingUse(call: Call): { Timeslot: Timeslot[] } {
  const { store } = call;
  const slots = findPage(call, timeslots);
  // The times must be equal: a slot at 16:30 counts bookings for today at 16:30, not those at
  // 16:45.
  const useOf = (slot: Timeslot) =>
    store.count(orders, {
      transType: TypeParam.PRODTRANS_T_S_BOOKING,
      transDate: `${today()} ${timeOf(slot)}`,
      stat: new Except([TRANS_CANCEL, TRANS_DELETE]),
    });
  // numUse is worked out for each answer and isn't stored.
  return { Timeslot: slots.map((slot) => ({ ...slot, numUse: useOf(slot) })) };
}

function createBookingSalesTimeslot(call: Call): string {
  // Owner and state come last, so posted values can't replace them.
  const slot = { ...call.record(timeslots), owner: call.owner, stat: COMMON_CREATE };
  checkSlot(call, slot);
  call.store.insert(timeslots, slot);
  return 'Save successfully';
}

function updateBookingSalesTimeslot(call: Call): string {
  const stored = postedRow(call, timeslots);
  if (!isEditable(stored.stat)) refuse('This can no longer be changed');
  // Posted values go over the stored ones, so the check sees the whole slot as it will be saved.
  const slot = { ...stored, ...call.record(timeslots) };
  checkSlot(call, slot);
  call.store.update(timeslots, slot.timeslotId, slot);
  return 'Update successfully';
}

function checkSlot({ store }: Call, slot: Partial<Timeslot>): void {
  if (!timeOf(slot)) refuse('Please select the time');
  // A count of 0 is refused like a missing one.
  if (!slot.numCount) refuse('Please enter the count');
  // A slot may keep its own time, and that of a deleted slot is free again. A new slot has no id
  // yet, so 0 is used.
  const others = { timeslotId: new Except(slot.timeslotId ?? 0), stat: NOT_DELETED };
  if (store.find(timeslots, others).map(timeOf).includes(timeOf(slot))) {
    refuse('There is already a slot at this time');
  }
}

/** "18:30" */
function timeOf({ bizDate = '' }: Partial<Timeslot>): string {
  // "2020-01-01 18:30" gives "18:30"; a day alone gives an empty text, which checkSlot refuses.
  return bizDate.slice(11, 16);
}
