import { inject, Injectable, NgZone } from '@angular/core';
import type { SqlJsStatic } from 'sql.js';
import {
  answer,
  dataOf,
  failureText,
  RefusalError,
  refusal,
  Reply,
  success,
} from '@app/core/entity/result';
import { StatusParam } from '@app/core/entity/status-param';
import { SystemParam } from '@app/core/entity/system-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { CustomerService } from '@app/crm/service/customer-service';
import { UserService } from '@app/crm/service/user-service';
import { BrandService } from '@app/pms/service/brand-service';
import { ProdService } from '@app/pms/service/prod-service';
import { StorageAreaService } from '@app/wms/service/storage-area-service';
import { StorageSpaceService } from '@app/wms/service/storage-space-service';
import { WarehouseService } from '@app/wms/service/warehouse-service';
import { Criteria, LocalTable, Page } from './local-table';
import { LocalName, LocalRecords, localTables } from './local-tables';

type Source<R> = (page: Page) => Reply<R[]>;

const { COMMON_ACTIVE: stat } = StatusParam;

/** The number of rows that a slow phone can insert within one frame. */
const BATCH_SIZE = 100;

/**
 * The device's copy of large lists. It is held in memory and filled after each sign-in. Until a
 * table is filled, callers ask the server instead.
 */
@Injectable({ providedIn: 'root' })
export class LocalDataService {
  private readonly zone = inject(NgZone);
  private readonly _shareDataService = inject(ShareDataService);
  private readonly _brandService = inject(BrandService);
  private readonly _customerService = inject(CustomerService);
  private readonly _prodService = inject(ProdService);
  private readonly _storageAreaService = inject(StorageAreaService);
  private readonly _storageSpaceService = inject(StorageSpaceService);
  private readonly _userService = inject(UserService);
  private readonly _warehouseService = inject(WarehouseService);

  private readonly sources: { [N in LocalName]: Source<LocalRecords[N]> } = {
    brand: () => this._brandService.getBrandListForLocalFromLib({ stat }),
    userInfo: () => this._userService.getAllStaffList({ 'user.stat': stat }),
    customer: () => this._customerService.getActiveMemberList({}),
    warehouse: () => {
      const { owner } = this._shareDataService.userSession;
      return this._warehouseService.getWarehouseListByAttr({ stat, owner });
    },
    storageArea: () => this._storageAreaService.getStorageAreaList({ stat }),
    storageSpace: () => this._storageSpaceService.getStorageSpaceList({ stat }),
    // Articles of the help are saved as they are read.
    prodRmk: () => answer([]),
    // Notices change too often to be copied, so this table starts empty.
    activity: () => answer([]),
    prod: (page) => this._prodService.getProdList({ stat, ...page }),
  };

  /** Tell whether nobody has entered a record since, or taken a product off sale. */
  private readonly isCurrent = {
    customer: async () => {
      const page = { ordering: 'member.userId DESC', index: 0, size: 1 };
      const [newest] = await dataOf(this._customerService.getActiveMemberList(page));
      return !newest || !!this.find('customer', { userId: newest.userId });
    },
    prod: async () => {
      const page = { ordering: 'prod.prodAttrId DESC', index: 0, size: 1 };
      const [newest] = await dataOf(this._prodService.getProdList({ stat, ...page }));
      const count = await dataOf(this._prodService.getProdListCount({ stat }));
      const isKnown = !newest || !!this.find('prod', { prodAttrId: newest.prodAttrId });
      return isKnown && count === this.prodCount;
    },
  };

  /** The server's number of products when they were last fetched. */
  private prodCount = 0;
  private sqlite?: SqlJsStatic;
  private tables: Partial<Record<LocalName, LocalTable>> = {};
  private refills: Partial<Record<LocalName, AbortController>> = {};

  /** Fills the copy for the company that has signed in, or brings all of it up to date. */
  async initLocalData(): Promise<void> {
    try {
      this.sqlite ??= await import('sql.js').then(({ default: start }) => start());
    } catch (error) {
      console.error(error);
      SystemParam.APP_LOCAL_DATA = false;
      return;
    }
    for (const name of Object.keys(localTables) as LocalName[]) await this.refill(name);
  }

  closeDatabase(): void {
    for (const refill of Object.values(this.refills)) refill.abort();
    for (const table of Object.values(this.tables)) table.close();
    this.tables = {};
  }

  has(name: LocalName): boolean {
    return name in this.tables;
  }

  /**
   * The matching rows. Undefined when the server has to be asked: the table isn't filled, or holds
   * no match, as with what a colleague has just entered. Only the page after the last is empty.
   */
  find<N extends LocalName>(
    name: N,
    criteria: Criteria<LocalRecords[N]>,
    page?: Page,
  ): LocalRecords[N][] | undefined {
    const table = this.tables[name];
    const rows = table?.find(criteria, page) as LocalRecords[N][] | undefined;
    const isAfterLast = !!page?.index && !!table?.find(criteria, { size: 1 }).length;
    return rows?.length || isAfterLast ? rows : undefined;
  }

  /** The row that matches, when it is the only one. */
  findOne<N extends LocalName>(
    name: N,
    criteria: Criteria<LocalRecords[N]>,
  ): LocalRecords[N] | undefined {
    if (!Object.values(criteria).some(Boolean)) return undefined;
    const [row, other] = this.find(name, criteria, { size: 2 }) ?? [];
    return other ? undefined : row;
  }

  save<N extends LocalName>(name: N, record: LocalRecords[N]): void {
    this.tables[name]?.insert([record]);
  }

  /**
   * Fetches a table again. The old rows stay in use until all the new ones have arrived, and if that
   * fails, which is answered as a refusal.
   */
  refill(name: LocalName): Reply {
    // Outside the zone, so that the fetched pages don't set off change detection.
    return this.zone.runOutsideAngular(() => this.fill(name));
  }

  /** Fetches a table again if a colleague has changed what it lists. Gives whether it did. */
  async renew(name: 'customer' | 'prod'): Promise<boolean> {
    if (!this.has(name)) return false;
    // Without a reply the copy stays as it is.
    const isCurrent = await this.isCurrent[name]().catch(() => true);
    return !isCurrent && (await this.refill(name)).ok;
  }

  private async fill(name: LocalName): Reply {
    if (!this.sqlite || !SystemParam.APP_LOCAL_DATA) return success(true);
    this.refills[name]?.abort();
    const { signal } = (this.refills[name] = new AbortController());
    this.markStale(name, false);
    const table = new LocalTable(new this.sqlite.Database(), name, localTables[name]);
    try {
      for await (const rows of this.fetchBatches(name, signal)) table.insert(rows);
      this.tables[name]?.close();
      this.tables[name] = table;
    } catch (error) {
      table.close();
      // Another refill has taken its place.
      if (signal.aborted) return success(true);
      this.markStale(name, true);
      return refusal(error instanceof RefusalError ? error.message : failureText(error));
    }
    return success(true);
  }

  /**
   * Yields a table's rows in small batches, with a pause between them in which the screen can draw.
   */
  private async *fetchBatches(name: LocalName, signal: AbortSignal): AsyncGenerator<object[]> {
    const { page: size } = localTables[name];
    // The count ends the paging even if the server sends the whole list each time.
    const count = name === 'prod' ? await dataOf(this._prodService.getProdListCount({ stat })) : 0;
    if (name === 'prod') this.prodCount = count;
    let index = 0;
    let page: object[];
    do {
      page = await dataOf<object[]>(this.sources[name]({ index, size }));
      for (let at = 0; at < page.length; at += BATCH_SIZE) {
        await new Promise((resolve) => setTimeout(resolve));
        signal.throwIfAborted();
        yield page.slice(at, at + BATCH_SIZE);
      }
      index += page.length;
    } while (page.length === size && index < count);
    signal.throwIfAborted();
  }

  private markStale(name: LocalName, stale: boolean): void {
    if (name === 'prod') this._shareDataService.L_UPDATE_PROD = stale;
    if (name === 'customer') this._shareDataService.L_UPDATE_CUST = stale;
  }
}
