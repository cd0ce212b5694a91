/*
 * Lists warehouses, searches them by name and leads to their detail and form pages. A search
 * stores the name and loads again, and fetch filters the server's reply by the stored name, so a
 * later reload keeps the search in force. A change of status refreshes the list instead of
 * altering the row on the spot.
 */
import { Component, inject } from '@angular/core';
import { add } from 'ionicons/icons';
import { mapReply, Reply } from '@app/core/entity/result';
import { searchable } from '@app/core/entity/search';
import { Warehouse } from '@app/wms/entity/warehouse';
import { WarehouseService } from '@app/wms/service/warehouse-service';
import { RowOption } from '@screens/base/list/row-option';
import { statusOptions } from '@screens/base/list/status-options';
import { WholeListPage } from '@screens/base/list/whole-list-page';
import { ListSearch } from '@screens/shared/list/list-search';
import { kit } from '@screens/shared/page/kit';

/** The company's warehouses. */
@Component({ selector: 'wh-mgt', templateUrl: './wh-mgt.html', imports: [kit, ListSearch] })
export class WHMgt extends WholeListPage<Warehouse> {
  private readonly warehouseService = inject(WarehouseService);
  protected readonly icons = { add };

  /** What is searched for. */
  private readonly currWarehouse = { name: '' };
  /**
   * statusOptions gets the screen itself, so its changes arrive at the change override below.
   */
  override readonly options: RowOption<Warehouse>[] = [
    { text: 'Edit', run: (warehouse) => this.gotoEditWarehouse(warehouse) },
    ...statusOptions(this, {
      enable: ({ warehouseId }) => this.warehouseService.enableWarehouseList(warehouseId),
      disable: ({ warehouseId }) => this.warehouseService.disableWarehouseList(warehouseId),
      delete: ({ warehouseId }) => this.warehouseService.deleteWarehouseList(warehouseId),
    }),
  ];

  /** The server says what has become of the row. */
  override change(_: Warehouse, reply: Reply): Promise<void> {
    return this.changeAndRefresh(reply);
  }

  /** The server's list takes no name, so the names are searched here. */
  protected fetch() {
    // The typed name and the stored names go through the same conversion before they are compared,
    // so 'dock' finds 'Dock & Yard'.
    const keywords = searchable(this.currWarehouse.name);
    const all = this.warehouseService.getWarehouseListByAttr(this.currWarehouse);
    // The filter works on the rows of this one reply, so it relies on the whole list arriving at
    // once. A row without a name gets a default, so that there is a string to search.
    return mapReply(all, (rows) =>
      rows.filter(({ name = '' }) => searchable(name).includes(keywords)),
    );
  }

  searchCurrWarehouse(name: string): Promise<void> {
    this.currWarehouse.name = name;
    return this.load();
  }

  protected selectCurrWarehouse({ warehouseId }: Warehouse): Promise<void> {
    // Only the id is passed on, and the detail page reads the warehouse anew.
    return this.navigation.push('WHDetail', { warehouseId });
  }

  protected gotoAddWarehouse(): Promise<void> {
    return this.navigation.push('WHCreate');
  }

  private gotoEditWarehouse({ warehouseId }: Warehouse): Promise<void> {
    // The same page as for adding; the id makes it fetch the record instead of beginning a new
    // one.
    return this.navigation.push('WHCreate', { warehouseId });
  }
}
