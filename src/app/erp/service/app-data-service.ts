import { EnvironmentInjector, inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { KeyValueStore } from '@app/core/device/key-value-store';
import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { today } from '@app/core/entity/today';
import { TransProfile } from '@app/core/entity/trans-profile';
import { UserSession } from '@app/core/entity/user-session';
import { LanguageService } from '@app/core/service/language-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { UserService } from '@app/crm/service/user-service';
import { LookupKey, lookupKey, LookupName } from '../entity/lookup-key';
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

  /** Everything that follows a sign-in. Rejects if the session's data can't be loaded. */
  async initAppData(session: UserSession): Promise<void> {
    const dictionary = this.language.use(session.lang || SystemParam.APP_DEF_LANG);
    await Promise.all([this.initSessionData(session), dictionary]);
    void this.initAppLocalData();
    this.initAppBackgroundData();
    this.initAppTimer();
  }

  /** Takes over the session, and loads its rights and the company's profile. */
  async initSessionData(session: UserSession): Promise<void> {
    session.lang ||= SystemParam.APP_DEF_LANG;
    this.shareDataService.userSession = session;
    SystemParam.APP_TOKEN = session.accessToken;
    SystemParam.APP_DEF_LANG = session.lang;
    await Promise.all([this.initAppFuncData(), this.initAppTransData(), this.forgetCopies()]);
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

  /** What the device has copied was for whoever signed in before, or is out of date. */
  private async forgetCopies(): Promise<void> {
    SystemParam.APP_LOCAL_DATA = false;
    this.localData?.closeDatabase();
    const { owner } = this.shareDataService.userSession;
    const names = Object.keys(LookupKey) as LookupName[];
    await Promise.all(names.map((name) => this.store.remove(lookupKey(name, owner))));
  }

  /** Copies large lists and the forms' choices to the device, for a company that works with such a copy. */
  async initAppLocalData(): Promise<void> {
    const { APP_LOCAL_DATA: func } = FuncParam;
    SystemParam.APP_LOCAL_DATA = this._funcService.checkCurrWebSiteFuncByVal(func);
    if (!SystemParam.APP_LOCAL_DATA) return this.localData?.closeDatabase();
    const [{ LocalDataService }, { LookupService }] = await Promise.all([
      import('./local-data-service'),
      import('./lookup-service'),
    ]);
    // The app can have ended while the code was loading.
    if (this.injector.destroyed) return;
    this.localData = this.injector.get(LocalDataService);
    const lookups = this.injector.get(LookupService);
    const has = (feature: number) => this._funcService.checkCurrWebSiteFuncByVal(feature);
    await Promise.allSettled([
      this.localData.initLocalData(),
      has(FuncParam.SALE) ? lookups.initTransData() : lookups.clearTransData(),
      has(FuncParam.HRMMGT_AUDIT) ? lookups.initHRData() : lookups.clearHRData(),
      lookups.clearOtherData(),
    ]);
  }

  /**
   * A phone stops the keep-alive timer while the app is in the background. In background mode the
   * session is renewed just before, so that it lasts as long as it can.
   */
  private initAppBackgroundData(): void {
    document.onvisibilitychange = () => {
      const { APP_BACKGROUND_MODE, APP_TOKEN } = SystemParam;
      if (document.hidden && APP_BACKGROUND_MODE && APP_TOKEN) void this.renewSession();
    };
  }

  /**
   * Starts the keep-alive timer, replacing that of an earlier sign-in. A device on which the app is
   * never closed, such as that of a counter, also gets a new copy each day.
   */
  private initAppTimer(): void {
    clearInterval(this.timer);
    let copiedOn = today();
    const timer = setInterval(async () => {
      if (!(await this.renewSession())) return clearInterval(timer);
      if (copiedOn === today()) return;
      copiedOn = today();
      void this.initAppLocalData();
    }, SystemParam.SESSION_TIMEOUT);
    this.timer = timer;
  }

  /** Returns whether the server has confirmed the session. */
  private renewSession(): Promise<boolean> {
    return this._userService.getUserSessionData().then(
      ({ ok }) => ok,
      () => false,
    );
  }
}
