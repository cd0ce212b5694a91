import { inject, Injectable } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { SystemParam } from '@app/core/entity/system-param';
import { TransProfile } from '@app/core/entity/trans-profile';
import { UserSession } from '@app/core/entity/user-session';
import { LanguageService } from '@app/core/service/language-service';
import { ShareDataService } from '@app/core/service/share-data-service';
import { UserService } from '@app/crm/service/user-service';
import { TransDataService } from './trans-data-service';

/** What happens between a sign-in and the first screen, and what keeps the session alive. */
@Injectable({ providedIn: 'root' })
export class AppDataService {
  private readonly shareDataService = inject(ShareDataService);
  private readonly _funcService = inject(FuncService);
  private readonly _transDataService = inject(TransDataService);
  private readonly _userService = inject(UserService);
  private readonly language = inject(LanguageService);
  private timer?: ReturnType<typeof setInterval>;

  /** Loads what every screen relies on. Fails when the server can't be reached. */
  async initAppData(session: UserSession): Promise<void> {
    this.shareDataService.userSession = session;
    SystemParam.APP_TOKEN = session.accessToken;
    SystemParam.APP_DEF_LANG = session.lang;
    await Promise.all([
      this.initAppFuncData(),
      this.initAppTransData(),
      this.language.use(session.lang),
    ]);
    this.initAppTimer();
  }

  initAppFuncData(): Promise<void> {
    return this._funcService.initWebSiteFuncDataByVals();
  }

  /** Without a profile the company works outside China mode. */
  async initAppTransData(): Promise<void> {
    const { owner } = this.shareDataService.userSession;
    const { code, data } = await this._transDataService.getTransProfileByOwner(owner);
    const found = code === SystemParam.RESULT_OK;
    this.shareDataService.transProfile = found ? data : new TransProfile();
  }

  /** One timer, however often somebody signs in. It ends with the session. */
  private initAppTimer(): void {
    clearInterval(this.timer);
    this.timer = setInterval(() => void this.keepSession(), SystemParam.SESSION_TIMEOUT);
  }

  private async keepSession(): Promise<void> {
    const result = await this._userService.getUserSessionData().catch(() => undefined);
    if (result?.code !== SystemParam.RESULT_OK) clearInterval(this.timer);
  }
}
