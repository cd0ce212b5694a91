import { inject, Injectable } from '@angular/core';
import { KeyValueStore } from '@app/core/device/key-value-store';
import { SystemParam } from '@app/core/entity/system-param';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';

/** How long the cached list is used, in ms. */
const CACHE_LIFETIME = 86_400_000;

/** The server's demo accounts: products with the user name in `text2`, the password in `text3`. */
@Injectable({ providedIn: 'root' })
export class DemoAccounts {
  private readonly store = inject(KeyValueStore);
  private readonly prodService = inject(ProdService);

  /** Empty if the server refuses or can't be reached. */
  async fetch(): Promise<Prod[]> {
    const query = Object.assign(new Prod(), { ordering: ' prod.ord ASC ' });
    const result = await this.prodService
      .getSystemProdDemoAccountList(query)
      .catch(() => undefined);
    return result?.data?.filter(({ text2 }) => text2) ?? [];
  }

  /** Like `fetch`, but keeps the accounts on the device for a day. */
  async fetchCached(): Promise<Prod[]> {
    const cached = await this.readCache();
    if (cached?.length) return cached;
    const accounts = await this.fetch();
    if (accounts.length) {
      await this.store.set(SystemParam.S_K_SYS_PROD_LIST, JSON.stringify({ Prod: accounts }));
      await this.store.set(SystemParam.S_K_SYS_PROD_LIST_UPDATE, String(Date.now()));
    }
    return accounts;
  }

  /** Undefined if the cache is missing, too old or unreadable. */
  private async readCache(): Promise<Prod[] | undefined> {
    const fetchedAt = Number(await this.store.get(SystemParam.S_K_SYS_PROD_LIST_UPDATE));
    const text = await this.store.get(SystemParam.S_K_SYS_PROD_LIST);
    if (!text || !fetchedAt || Date.now() - fetchedAt > CACHE_LIFETIME) return undefined;
    try {
      return (JSON.parse(text) as { Prod?: Prod[] }).Prod;
    } catch {
      return undefined;
    }
  }
}
