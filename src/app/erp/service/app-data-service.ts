import { EnvironmentInjector, inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { KeyValueStore } from '@app/core/device/key-value-store';
import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { TransProfile } from '@app/core/entity/trans-profile';
import { UserSession } from '@app/core/entity/user-session';
import { LanguageService } from '@app/core/service/language-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { UserService } from '@app/crm/service/user-service';
import { LookupKey } from '../entity/lookup-key';
import type { LocalDataService } from './local-data-service';
import { TransDataService } from './trans-data-service';

/** Loads the session's data after a sign-in, and keeps the session alive. */
@Injectable({ providedIn: 'root' })
export class AppDataService {
  private readonly shareDataService = inject(ShareDataService);
  private readonly _funcService = inject(FuncService);
  private readonly _transDataService = inject(TransDataService);
  private readonly _userService = inject(UserService);
  private readonly language = inject(LanguageService);
  private readonly store = inject(KeyValueStore);
  private readonly injector = inject(EnvironmentInjector);
  private localData?: LocalDataService;
  private timer?: ReturnType<typeof setInterval>;

  /** Loads the rights, the company's profile and the dictionary. Rejects if a request fails. */
  async initAppData(session: UserSession): Promise<void> {
    session.lang ||= SystemParam.APP_DEF_LANG;
    this.shareDataService.userSession = session;
    SystemParam.APP_TOKEN = session.accessToken;
    SystemParam.APP_DEF_LANG = session.lang;
    await Promise.all([
      this.initAppFuncData(),
      this.initAppTransData(),
      this.language.use(session.lang),
      this.forgetOtherCompany(),
    ]);
    void this.initAppLocalData();
    this.initAppTimer();
  }

  initAppFuncData(): Promise<void> {
    return this._funcService.initWebSiteFuncDataByVals();
  }

  /** Without a profile the company works outside China mode. */
  async initAppTransData(): Promise<void> {
    const { owner } = this.shareDataService.userSession;
    const { data } = await this._transDataService.getTransProfileByOwner(owner);
    this.shareDataService.transProfile = data ?? new TransProfile();
  }

  /** Clears the cached lists when a user of another company signs in. */
  private async forgetOtherCompany(): Promise<void> {
    const owner = String(this.shareDataService.userSession.owner);
    if ((await this.store.get(SystemParam.S_K_OWNER)) === owner) return;
    await Promise.all(Object.values(LookupKey).map((key) => this.store.remove(key)));
    await this.store.set(SystemParam.S_K_OWNER, owner);
  }

  /** Copies large lists to the device, for a company that works with such a copy. */
  async initAppLocalData(): Promise<void> {
    this.localData?.closeDatabase();
    const { APP_LOCAL_DATA: func } = FuncParam;
    SystemParam.APP_LOCAL_DATA = this._funcService.checkCurrWebSiteFuncByVal(func);
    if (!SystemParam.APP_LOCAL_DATA) return;
    const [{ LocalDataService }, { LookupService }] = await Promise.all([
      import('./local-data-service'),
      import('./lookup-service'),
    ]);
    // The app can have ended while the code was loading.
    if (this.injector.destroyed) return;
    this.localData = this.injector.get(LocalDataService);
    await Promise.allSettled([
      this.injector.get(LookupService).refreshCached(),
      this.localData.initLocalData(),
    ]);
  }

  /** Starts the keep-alive timer, replacing that of an earlier sign-in. */
  private initAppTimer(): void {
    clearInterval(this.timer);
    this.timer = setInterval(() => void this.keepSession(), SystemParam.SESSION_TIMEOUT);
  }

  private async keepSession(): Promise<void> {
    const result = await this._userService.getUserSessionData().catch(() => undefined);
    if (!result?.ok) clearInterval(this.timer);
  }
}
