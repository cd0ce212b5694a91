import { inject, Injectable } from '@angular/core';
import { KeyValueStore } from '@app/core/device/key-value-store';
import { DemoAccount, SystemParam } from '@app/core/entity/system-param';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';

const DAY = 86_400_000;

/** The demo accounts. The server's list is cached on the device for a day. */
@Injectable({ providedIn: 'root' })
export class DemoAccounts {
  private readonly store = inject(KeyValueStore);
  private readonly prodService = inject(ProdService);

  /** Falls back on the accounts in the build's settings if the server has none. */
  async of(country: string): Promise<DemoAccount[]> {
    const systemProds =
      (await this.fromLocal(country)) ??
      (await this.fromServe(country).catch(() => undefined)) ??
      [];
    const accounts = systemProds
      .filter(({ text2 }) => text2)
      .map(({ name, text2 = '', text3 = '' }) => ({ name, userName: text2, password: text3 }));
    return accounts.length ? accounts : (SystemParam.APP_DEMO_ACCOUNTS[country] ?? []);
  }

  private async fromLocal(country: string): Promise<Prod[] | undefined> {
    const fetched = Number(await this.store.get(SystemParam.S_K_SYS_PROD_LIST_UPDATE + country));
    const list = await this.store.get(SystemParam.S_K_SYS_PROD_LIST + country);
    if (!list || !fetched || Date.now() - fetched > DAY) return undefined;
    return JSON.parse(list) as Prod[];
  }

  private async fromServe(country: string): Promise<Prod[] | undefined> {
    const query = Object.assign(new Prod(), { ordering: ' prod.ord ASC ' });
    const { ok, data } = await this.prodService.getSystemProdDemoAccountList(query);
    if (!ok) return undefined;
    await this.store.set(SystemParam.S_K_SYS_PROD_LIST_UPDATE + country, String(Date.now()));
    await this.store.set(SystemParam.S_K_SYS_PROD_LIST + country, JSON.stringify(data));
    return data;
  }
}
