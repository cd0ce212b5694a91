/*
 * Shows the settings rows that the site and the user may have, and handles the actions that aren't
 * plain links: changing the language, clearing the cache, updating the device's data and signing
 * out. The rows are worked out each time the page is entered and kept in fields that the template
 * reads. Language and logout go to the server first, and the local state follows only when it
 * accepts.
 */
import { Component, inject } from '@angular/core';
import {
  albumsOutline,
  bookmarksOutline,
  colorWandOutline,
  helpBuoyOutline,
  helpCircleOutline,
  logOutOutline,
  newspaperOutline,
  personCircleOutline,
  syncOutline,
} from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import { UserSession } from '@app/core/entity/user-session';
import {
  dictionaryOf,
  LANGUAGE_CODES,
  LANGUAGES,
  LanguageService,
} from '@app/core/service/language-service';
import { UserService } from '@app/crm/service/user-service';
import { MessageText } from '@app/erp/entity/message-text';
import { AppDataService } from '@app/erp/service/app-data-service';
import { CacheService } from '@app/erp/service/cache-service';
import { MessageBadge } from '@app/erp/service/message-badge';
import { NotificationService } from '@app/erp/service/notification-service';
import { afterLogout } from '@screens/base/navigation/login-screen';
import { SessionPage } from '@screens/base/page/session-page';
import { FormChoice } from '@screens/shared/form/form-choice';
import { FormSwitch } from '@screens/shared/form/form-switch';
import { MenuRights } from '@screens/shared/menu/menu-rights';
import { MenuRow } from '@screens/shared/menu/menu-row';
import { Tile } from '@screens/shared/menu/tile';
import { kit } from '@screens/shared/page/kit';
import { settings } from './settings';

/** The last tab: the language, the user's own screens, the company's setup, and signing out. */
@Component({
  selector: 'setting-page',
  imports: [kit, FormChoice, FormSwitch, MenuRow],
  templateUrl: './setting-page.html',
})
export class SettingPage extends SessionPage {
  private readonly appDataService = inject(AppDataService);
  private readonly cacheService = inject(CacheService);
  private readonly badge = inject(MessageBadge);
  private readonly funcService = inject(FuncService);
  private readonly notificationService = inject(NotificationService);
  private readonly userService = inject(UserService);
  private readonly language = inject(LanguageService);
  private readonly rights = inject(MenuRights);
  protected readonly icons = {
    albumsOutline,
    bookmarksOutline,
    colorWandOutline,
    helpBuoyOutline,
    helpCircleOutline,
    logOutOutline,
    newspaperOutline,
    personCircleOutline,
    syncOutline,
  };
  /**
   * The list shows each language once, by the code that is sent to the server; its name is looked
   * up by the dictionary that belongs to the code.
   */
  protected readonly languages = Object.values(LANGUAGE_CODES).map((code) => ({
    code,
    name: LANGUAGES[dictionaryOf(code)],
  }));

  /**
   * The user's choice in the form, which runs ahead of the session until the server has accepted
   * it.
   */
  lang = this.sessionLang;
  protected backgroudMode = SystemParam.APP_BACKGROUND_MODE;
  protected sections: Tile[][] = [];
  protected userLeave = false;
  protected showOrderFavorite = false;
  protected moduleCust = false;
  protected appHelps = false;
  protected localData = false;
  /**
   * Has no row of its own; it is passed on to the help and question lists, which then ask for
   * articles in the session's language.
   */
  private appHelpsMultLang = false;
  /**
   * Decides whether `ComDetail` is opened with its contact editable, not whether its row is shown.
   */
  private comInfoSetting = false;

  private get session(): UserSession {
    return this.shareDataService.userSession;
  }

  /** A session can start with "en", where the list says "en_SG". */
  private get sessionLang(): string {
    return LANGUAGE_CODES[dictionaryOf(this.session.lang)];
  }

  /**
   * On every entry and not once at the start, so that rights changed on another screen, such as
   * the module setup, show on the way back.
   */
  override ionViewWillEnter(): void {
    super.ionViewWillEnter();
    this.initViewPermission();
  }

  async changeSystemLang(): Promise<void> {
    const { lang } = this;
    // Compares with the list's form of the code: a session with `en` counts as `en_SG`, so
    // choosing that again sends nothing.
    if (lang === this.sessionLang) return;
    // The server's message would still be in the former language.
    if (await this.run(this.userService.changeAdminLang(lang), () => undefined)) {
      // The session and the app's default have to change together, and only after the server has
      // agreed. After a refusal the `else` branch puts the form's choice back instead.
      this.session.lang = SystemParam.APP_DEF_LANG = lang;
      await this.updateSystemLang(lang);
    } else this.lang = this.sessionLang;
  }

  async showClearCacheDataConfirm(): Promise<void> {
    if (await this.dialogs.confirm(MessageText.m_do_you_want_to_delete)) this.clearCacheData();
  }

  async logout(): Promise<void> {
    // After a refusal the user is still signed in, so the connection and the badge must stay as
    // they are.
    if (!(await this.run(this.userService.logout()))) return;
    // Comes before leaving the page, so that the login screen doesn't start with the former user's
    // notifications and badge.
    this.todoAfterLogout();
    await afterLogout(this.navigation);
  }

  /**
   * A tile from `flipTile` carries `flip`; the others are pushed. Navigation isn't waited for.
   */
  protected open({ screen, flip }: Tile): void {
    void (flip ? this.navigation.flip(screen) : this.navigation.push(screen));
  }

  protected gotoMyLeave(): void {
    const { user: userId, userName } = this.session;
    // The form gets the user as a staff record made up from the session, with the user name also
    // serving as the full name.
    const currStaff = { userId, userName, fullName: userName };
    void this.navigation.modal('LeaveRecordDetail', { currStaff });
  }

  protected gotoMyBookmarks(): void {
    void this.navigation.push('OrderFavoriteMgt');
  }

  protected gotoComDetailPage(): void {
    // The session's `owner` is the id of the user's own company.
    const { owner: entId } = this.session;
    void this.navigation.push('ComDetail', { entId, editContact: this.comInfoSetting });
  }

  protected gotoModuleCust(): void {
    void this.navigation.push('ModuleCust');
  }

  protected gotoSystemHelpPage(): void {
    void this.navigation.push('SystemHelpList', { appHelpsMultLang: this.appHelpsMultLang });
  }

  protected gotoSystemQaPage(): void {
    void this.navigation.push('SystemQaList', { appHelpsMultLang: this.appHelpsMultLang });
  }

  protected updateLocalData(): void {
    // Runs on after this method returns. The message therefore says that the work is going on, not
    // that it is done.
    void this.appDataService.initAppLocalData();
    void this.dialogs.showSuccess(MessageText.m_processing);
  }

  protected changeBackgroudMode(): void {
    // The field is flipped first and the same value then goes to the app-wide setting, so the two
    // can't differ after a change. A new page starts from that setting.
    SystemParam.APP_BACKGROUND_MODE = this.backgroudMode = !this.backgroudMode;
  }

  /** Shows what the site's features and the user's rights allow. The server isn't asked. */
  private initViewPermission(): void {
    const { rights } = this;
    const siteHas = (feature: number) => this.funcService.checkCurrWebSiteFuncByVal(feature);
    // A section in which no tile is allowed comes back empty and is dropped, so the template gets
    // no empty group. The order of `settings` is kept.
    this.sections = settings
      .map((section) => rights.tilesOf(section))
      .filter((tiles) => tiles.length);
    // These five depend on the features of the site alone, whoever is signed in. The two after
    // them go through `MenuRights`, as the tiles do.
    this.userLeave = siteHas(FuncParam.LEAVEMGT);
    this.showOrderFavorite = siteHas(FuncParam.ORD_FAVORITE);
    this.appHelps = siteHas(FuncParam.APP_HELP);
    this.appHelpsMultLang = siteHas(FuncParam.APP_HELP_MULT_LANG);
    this.localData = siteHas(FuncParam.APP_LOCAL_DATA);
    this.moduleCust = rights.hasRight(FuncParam.MODULE_CUST);
    this.comInfoSetting = rights.hasRight(FuncParam.SYSTEM_COMPANY_INFO_SETTING);
  }

  private async updateSystemLang(lang: string): Promise<void> {
    await this.language.use(lang);
  }

  private clearCacheData(): void {
    // Not waited for either. The session in memory isn't touched here, so the page goes on working
    // with the same user.
    void this.cacheService.clearStorageData();
    void this.dialogs.showSuccess(MessageText.m_processing);
  }

  private todoAfterLogout(): void {
    this.notificationService.disconnect();
    this.badge.clear();
  }
}
