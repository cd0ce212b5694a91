/*
 * Offers the pay items that can be ticked on an attendance, and keeps the ticks as rows that link
 * an attendance with a pay item. Saving compares the ticked ids with the stored links and touches
 * only the differences.
 */
import { StatusParam } from '@app/core/entity/status-param';
import { TypeParam } from '@app/core/entity/type-param';
import { payItms } from '@server/areas/payments/tables';
import { Area, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { checkSelected } from '@server/channel/rows';
import { list } from '@server/channel/standard-actions';
import { readDocument } from '@server/documents/access';
import { Except } from '@server/store/store';
import { attendancePayItms, attendances } from './tables';

/** What a working day can earn besides its pay. */
const OFFERED = {
  catgyType: [TypeParam.PAYITM_T_ADDITION, TypeParam.PAYITM_T_ALLOWANCE],
  stat: StatusParam.COMMON_ACTIVE,
};

export const attendancePayItemActions: Area = signedIn({
  getCustPayItmListForAttendance: list(payItms, OFFERED),
  getPayItmRelList,
});

/** Gives an attendance the pay items that the form ticks. It may keep one that is disabled since. */
export function setPayItems(call: Call, relId: number): void {
  const { store } = call;
  const ids = call.ids('attendance.payItmIdList');
  const former = store.find(attendancePayItms, { relId }).map(({ payItmId }) => payItmId);
  const added = ids.filter((id) => !former.includes(id));
  // Only new ticks must be on offer. With 3 and 5 stored and 5 and 8 ticked, 8 is checked and
  // inserted, 3 is deleted and 5 is left alone.
  checkSelected(store, payItms, added, OFFERED);
  // Needs all the ticked ids, since with `added` alone the links that stay would be deleted too.
  store.delete(attendancePayItms, { relId, payItmId: new Except(ids) });
  for (const payItmId of added) store.insert(attendancePayItms, { relId, payItmId });
}

/**
 * A link whose pay item isn't found is still listed, with an undefined `name`.
 */
function getPayItmRelList(call: Call) {
  const { id: relId } = readDocument(call, attendances, call.number('payItmRel.relId'));
  return {
    PayItmRel: call.store
      .find(attendancePayItms, { relId })
      .map((rel) => ({ ...rel, name: call.store.get(payItms, rel.payItmId)?.name })),
  };
}
