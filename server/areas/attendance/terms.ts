/*
 * Picks the name, hours, overtime multiple and allowances out of a company's work schedule,
 * leaving out its start and end times.
 */
import { WorkScheduleSlot as Slot } from '@app/crm/entity/hr-slots';
import { systemInfos } from '@server/areas/settings/tables';
import { Row } from '@server/store/table';

/** What a schedule takes over from the company's work schedule. */
export function termsOf(template: Row<typeof systemInfos>) {
  // The schedule table keeps these columns as real numbers, hence the conversion.
  return {
    name: template[Slot.name],
    workHours: Number(template[Slot.workHours]),
    breakHours: Number(template[Slot.breakHours]),
    overtimeMultiple: Number(template[Slot.overtimeMultiple]),
    lateAllowance: Number(template[Slot.lateAllowance]),
    leaveEarlyAllowance: Number(template[Slot.leaveEarlyAllowance]),
  };
}
