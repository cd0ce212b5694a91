import { Component, inject } from '@angular/core';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { languageOutline, logOutOutline, personCircleOutline, sunnyOutline } from 'ionicons/icons';
import { FuncService } from '@app/cms/service/func-service';
import { WebSiteService } from '@app/cms/service/web-site-service';
import { FuncParam } from '@app/core/entity/func-param';
import { SystemParam } from '@app/core/entity/system-param';
import {
  dictionaryOf,
  LANGUAGE_CODES,
  LANGUAGES,
  LanguageService,
} from '@app/core/service/language-service';
import { UserService } from '@app/crm/service/user-service';
import { NotificationService } from '@app/erp/service/notification-service';
import { preload } from '@screens/base/loading/loader';
import { SessionPage } from '@screens/base/page/session-page';
import { MenuRights, ReadyTile } from '@screens/shared/menu/menu-rights';
import { kit } from '@screens/shared/page/kit';
import { settings } from './settings';
import './settings-icons';

/** The signed-in user, the language and the setup menu. */
@Component({
  selector: 'setting-page',
  imports: [kit, IonSelect, IonSelectOption],
  templateUrl: './setting-page.html',
})
export class SettingPage extends SessionPage {
  private readonly userService = inject(UserService);
  private readonly webSiteService = inject(WebSiteService);
  private readonly notificationService = inject(NotificationService);
  private readonly language = inject(LanguageService);
  protected readonly icons = { languageOutline, logOutOutline, personCircleOutline, sunnyOutline };

  private readonly rights = inject(MenuRights);

  protected readonly settings = settings
    .map((section) => this.rights.tilesOf(section))
    .filter((tiles) => tiles.length);
  protected readonly userLeave = inject(FuncService).checkCurrWebSiteFuncByVal(FuncParam.LEAVEMGT);
  protected readonly session = this.shareDataService.userSession;
  protected readonly languages = Object.values(LANGUAGE_CODES);
  protected readonly site = preload(() => this.webSiteService.getWebSiteById(this.session.webSite));

  protected nameOf(lang: string): string {
    return LANGUAGES[dictionaryOf(lang)];
  }

  /** A session can start with "en", where the list says "en_SG". */
  protected readonly sameLanguage = (one: string, other: string) =>
    dictionaryOf(one) === dictionaryOf(other);

  protected open({ screen, flip }: ReadyTile): void {
    void (flip ? this.navigation.flip(screen) : this.navigation.push(screen));
  }

  protected gotoMyLeave(): void {
    const currStaff = { userId: this.session.user, fullName: this.session.userName };
    void this.navigation.modal('LeaveRecordDetail', { currStaff });
  }

  protected gotoComDetailPage(): void {
    const { owner: entId } = this.session;
    const editContact = this.rights.hasRight(FuncParam.SYSTEM_COMPANY_INFO_SETTING);
    void this.navigation.push('ComDetail', { entId, editContact });
  }

  protected async changeSystemLang(select: IonSelect): Promise<void> {
    const lang: string = select.value;
    if (!(await this.run(this.userService.changeAdminLang(lang)))) {
      select.value = this.session.lang;
      return;
    }
    this.session.lang = SystemParam.APP_DEF_LANG = lang;
    await this.language.use(lang);
  }

  protected async logout(): Promise<void> {
    if (!(await this.run(this.userService.logout()))) return;
    this.notificationService.disconnect();
    await this.gotoLoginPage();
  }
}
