/*
 * Edits the attribute record of one order, in which num2 holds the number of persons and num1 the
 * id of the chosen table. The record and the table list are fetched by separate requests, and
 * showChoice runs after either, since marking the chosen table needs both. A tap on a table
 * changes only the record in memory and marks the form as edited; write hands the whole record
 * over in one call.
 */
import { Component, inject } from '@angular/core';
import { mapReply, Reply } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransAttr } from '@app/oms/entity/prod-trans-attr';
import { Resource } from '@app/oms/entity/resource';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ResourceService } from '@app/oms/service/resource-service';
import { preload } from '@screens/base/loading/loader';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** Chooses the table of a counter order, and the number of persons. */
@Component({
  selector: 'order-table',
  imports: [kit, formKit],
  styleUrl: './order-table.css',
  template: `
    <screen-page heading="Table">
      @if (record; as seating) {
        <div class="card">
          <form-number required label="Persons" [(value)]="seating.num2" />
        </div>
        <load-state [loader]="currTableList" />
        <div class="card order_table_list">
          @for (table of currTableList.value; track table) {
            <button
              type="button"
              [class]="getTableCssClass(table)"
              [disabled]="isTaken(table)"
              [attr.aria-pressed]="table.selected"
              (click)="selectCurrTable(seating, table)"
            >
              {{ table.name }}
            </button>
          }
          @if (currTableList.value?.length === 0) {
            <p class="quiet">{{ 'No Data' | translate }}</p>
          }
        </div>
      }
      <save-bar footer text="Done" [screen]="this" />
    </screen-page>
  `,
})
export class OrderTable extends FormPage<ProdTransAttr> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly resourceService = inject(ResourceService);
  protected readonly currTableList = preload(
    () => this.loadingTableListData(),
    () => this.showChoice(),
  );

  prodTrans!: Needed<ProdTrans>;

  /** Never from the device's cache, which wouldn't know which tables are taken by now. */
  private loadingTableListData(): Reply<Resource[]> {
    return this.resourceService.getTableListWithChecking({ ordering: ' resource.num2 ASC ' });
  }

  protected read(): Reply<ProdTransAttr> {
    const { prodTransId } = this.prodTrans;
    const reply = this.prodTransService.getProdTransAttrByAttr({ prodTransId });
    // Used when the order has no stored attributes yet: the form then starts with 1 person and no
    // table set here.
    const first = Object.assign(new ProdTransAttr(), { prodTransId, num2: 1 });
    return mapReply(reply, (stored) => stored ?? first);
  }

  protected override onLoaded(): void {
    this.showChoice();
  }

  protected isTaken({ stat }: Resource): boolean {
    return stat === StatusParam.COMMON_SELECTION;
  }

  /**
   * The selected state is tested first, so the order's own table never gets the class of a taken
   * one.
   */
  protected getTableCssClass(table: Resource): string {
    if (table.selected) return 'selected';
    return this.isTaken(table) ? 'been_selected' : 'un_selected';
  }

  protected selectCurrTable(seating: ProdTransAttr, { resourceId = 0 }: Resource): void {
    // An entry without an id is stored as 0, which POSOrder reads as no table.
    seating.num1 = resourceId;
    this.isEdited = true;
    this.showChoice();
  }

  /** The server lists the order's own table as taken; here it can be chosen again. */
  private showChoice(): void {
    for (const table of this.currTableList.value ?? []) {
      // If the list arrives before the record, num1 is undefined here and no table with an id
      // matches; onLoaded repeats the marking. Example: with num1 7, table 7 becomes selected and
      // its stat is reset, which enables its button. After a tap on table 9, table 7 loses the
      // mark but keeps the reset stat, so it can be tapped again.
      table.selected = table.resourceId === this.record?.num1;
      if (table.selected) table.stat = StatusParam.COMMON_CREATE;
    }
  }

  protected write(seating: ProdTransAttr): Reply {
    return this.prodTransService.createOrUpdateProdTransAttr(seating);
  }
}
