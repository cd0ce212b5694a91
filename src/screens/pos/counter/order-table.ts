import { Component, inject } from '@angular/core';
import { dataOf, Reply, success } from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { ProdTrans } from '@app/oms/entity/prod-trans';
import { ProdTransAttr } from '@app/oms/entity/prod-trans-attr';
import { Resource } from '@app/oms/entity/resource';
import { ProdTransService } from '@app/oms/service/prod-trans-service';
import { ResourceService } from '@app/oms/service/resource-service';
import { Needed } from '@screens/base/navigation/params';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

interface Seating {
  currTableList: Resource[];
  currProdTransAttr: ProdTransAttr;
}

/** Chooses the table of a counter order, and the number of persons. */
@Component({
  selector: 'order-table',
  imports: [kit, formKit],
  styleUrl: './order-table.css',
  template: `
    <screen-page heading="Table">
      @if (record; as seating) {
        <div class="card">
          <form-number required label="Persons" [(value)]="seating.currProdTransAttr.num2" />
        </div>
        <div class="card order_table_list">
          @for (table of seating.currTableList; track table) {
            <button
              type="button"
              [class]="getTableCssClass(table)"
              [disabled]="isTaken(table)"
              [attr.aria-pressed]="table.selected"
              (click)="selectCurrTable(seating, table)"
            >
              {{ table.name }}
            </button>
          } @empty {
            <p class="quiet">{{ 'No Data' | translate }}</p>
          }
        </div>
      }
      <save-bar footer text="Done" [screen]="this" />
    </screen-page>
  `,
})
export class OrderTable extends FormPage<Seating> {
  private readonly prodTransService = inject(ProdTransService);
  private readonly resourceService = inject(ResourceService);

  prodTrans!: Needed<ProdTrans>;

  protected async read(): Reply<Seating> {
    const [currTableList, currProdTransAttr] = await Promise.all([
      this.loadingTableListData(),
      this.loadingProdTransTableData(),
    ]);
    return success({ currTableList, currProdTransAttr });
  }

  protected override onLoaded(seating: Seating): void {
    this.selectTable(seating, seating.currProdTransAttr.num1);
  }

  /** Never from the device's cache, which wouldn't know which tables are taken by now. */
  private loadingTableListData(): Promise<Resource[]> {
    const query = { ordering: ' resource.num2 ASC ' };
    return dataOf(this.resourceService.getTableListWithChecking(query));
  }

  private async loadingProdTransTableData(): Promise<ProdTransAttr> {
    const { prodTransId } = this.prodTrans;
    const stored = await dataOf(this.prodTransService.getProdTransAttrByAttr({ prodTransId }));
    return stored ?? Object.assign(new ProdTransAttr(), { prodTransId, num2: 1 });
  }

  protected isTaken({ stat }: Resource): boolean {
    return stat === StatusParam.COMMON_SELECTION;
  }

  protected getTableCssClass(table: Resource): string {
    if (table.selected) return 'selected';
    return this.isTaken(table) ? 'been_selected' : 'un_selected';
  }

  protected selectCurrTable(seating: Seating, { resourceId = 0 }: Resource): void {
    this.selectTable(seating, resourceId);
    this.isEdited = true;
  }

  /** The server lists the order's own table as taken; here it can be chosen again. */
  private selectTable({ currTableList, currProdTransAttr }: Seating, resourceId: number): void {
    currProdTransAttr.num1 = resourceId;
    for (const table of currTableList) {
      table.selected = table.resourceId === resourceId;
      if (table.selected) table.stat = StatusParam.COMMON_CREATE;
    }
  }

  protected write({ currProdTransAttr }: Seating): Reply {
    return this.prodTransService.createOrUpdateProdTransAttr(currProdTransAttr);
  }
}
