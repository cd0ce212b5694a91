/*
 * Lists the booking timeslots with their use against their capacity, and lets users with the right
 * to edit add, change, enable, disable or delete them. That right is checked once and then governs
 * the Add button, the Edit option and the status options alike. Adding and editing share one modal
 * form, and the list is read again when that form reports a change.
 */
import { Component, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { isEditable } from '@app/core/entity/status-rules';
import { getTimeWithoutSecondFromDB } from '@app/core/util/data-converter';
import { Timeslot } from '@app/crm/entity/timeslot';
import { TimeslotService } from '@app/crm/service/timeslot-service';
import { RowOption } from '@screens/base/list/row-option';
import { statusOptions } from '@screens/base/list/status-options';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { kit } from '@screens/shared/page/kit';

@Component({
  selector: 'booking-sales-timeslot-mgt',
  imports: [kit],
  template: `
    <screen-page heading="Timeslot Setting">
      @if (editTimeslot) {
        <icon-button end [icon]="icons.add" label="Add" (click)="gotoEditTimeslot()" />
      }
      <pull-refresh [screen]="this" />
      <record-list [loader]="loader" [options]="options">
        <ion-item *row="loader; let slot">
          <ion-label class="amount">{{ timeOf(slot.bizDate) }}</ion-label>
          <div slot="end">
            <span class="amount"
              ><strong class="waiting">{{ slot.numUse }}</strong> / {{ slot.numCount }}</span
            >
            <status-badge kind="common" [code]="slot.stat" />
          </div>
        </ion-item>
      </record-list>
    </screen-page>
  `,
})
export class BookingSalesTimeslotMgt extends WholeListPage<Timeslot> {
  private readonly timeslotService = inject(TimeslotService);
  /**
   * Evaluated while the page is constructed, where `inject` is allowed. A right that changes later
   * has no effect until the page is built anew.
   */
  protected readonly editTimeslot = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.TIMESLOTEDIT,
  );
  protected readonly icons = { add };
  /**
   * A template can reach members of its class but not imports, hence this field and `icons`.
   */
  protected readonly timeOf = getTimeWithoutSecondFromDB;

  override readonly options: RowOption<Timeslot>[] = [
    {
      text: 'Edit',
      // The user's right alone isn't enough, the slot's own status must allow editing too.
      show: ({ stat }) => this.editTimeslot && isEditable(stat),
      run: ({ timeslotId }) => this.gotoEditTimeslot(timeslotId),
    },
    ...statusOptions<Timeslot>(this, {
      enable: (slot) => this.timeslotService.enableBookingSalesTimeslotList(slot.timeslotId),
      disable: (slot) => this.timeslotService.disableBookingSalesTimeslotList(slot.timeslotId),
      delete: (slot) => this.timeslotService.deleteBookingSalesTimeslotListByStat(slot.timeslotId),
      allowed: () => this.editTimeslot,
    }),
  ];

  protected fetch() {
    // Spreading a new Timeslot keeps the entity's default fields in the query, and the ordering
    // puts the latest `bizDate` first.
    const query = { ...new Timeslot(), ordering: ' timeslot.bizDate DESC ' };
    return this.timeslotService.getBookingSalesTimeslotListWithCheckingUse(query);
  }

  /** Without an id it is a new slot. */
  protected async gotoEditTimeslot(timeslotId?: number): Promise<void> {
    // A falsy result, as from a form closed without saving, leaves the list as it is and spares a
    // request.
    if (await this.navigation.modal('TimeslotCreate', { timeslotId })) await this.refresh();
  }
}
