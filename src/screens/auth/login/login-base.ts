import { Directive, inject, OnInit } from '@angular/core';
import { Position } from '@app/core/device/position';
import { SystemParam } from '@app/core/entity/system-param';
import {
  Language,
  LANGUAGE_CODES,
  LANGUAGES,
  LanguageService,
} from '@app/core/service/language-service';
import { MapService } from '@app/core/service/map-service';
import { isEmpty } from '@app/core/util/validation';
import { Account } from '@app/crm/service/user-service';
import { MessageText } from '@app/erp/entity/message-text';
import { Prod } from '@app/pms/entity/prod';
import { BasePage } from '../base-page';
import { DemoAccounts } from './demo-accounts';

/** The differences between the sign-in screens. */
export interface Edition {
  /** Undefined if the user chooses the country. */
  country?: 'CN' | 'SG';
  languages?: Language[];
  demo?: boolean;
  register?: 'RegisterPage' | 'RegisterQYVEPage';
  forgetPwd?: 'ForgetPwdPage' | 'ForgetPwdByMobilePage';
}

/** The company code field appears after this many failed attempts. */
const REFUSALS_BEFORE_CODE = 5;

@Directive()
export abstract class LoginBase extends BasePage implements OnInit {
  private readonly language = inject(LanguageService);
  private readonly mapService = inject(MapService);
  private readonly position = inject(Position);
  protected readonly demoAccounts = inject(DemoAccounts);

  protected abstract readonly edition: Edition;
  protected readonly languageNames = LANGUAGES;
  protected readonly countryNames: Record<string, string> = { SG: 'Singapore', CN: '中国' };
  private initialized?: Promise<void>;
  /** Whether the dictionary has loaded. */
  protected ready = false;
  /** Signs in by itself with the remembered account. */
  autologin = true;
  /** The screen lies over those on which the session has ended. */
  sessionEnded = false;
  readonly userInfo = { userName: '', password: '', uownerCode: '' };
  currLang: Language = 'en';
  codeShow = false;
  errorCount = 0;
  /** The server's demo accounts. */
  systemProdList: Prod[] = [];

  ngOnInit(): void {
    this.initialized = this.initData();
  }

  /** Work that the form doesn't need is delayed until it is visible. */
  async ionViewDidEnter(): Promise<void> {
    // No request goes out before the country has decided the server.
    await this.initialized;
    void this.checkAppVersion();
    void this.initSystemProdDemoAccountList();
    if (this.edition.country === 'CN') void this.autoCheckLocation();
    if ((await this.fillRememberedAccount()) && this.autologin) await this.loginByAccount();
  }

  loginByAccount(): Promise<void> {
    return this.login(this.userInfo);
  }

  /** Offers the server's demo accounts. While there are none, it signs in with the build's own. */
  async showDemoAccountList(): Promise<void> {
    if (!this.systemProdList.length) return this.loginByDemo();
    await this.dialogs.choose(
      this.systemProdList.map(({ name, text2 = '', text3 = '' }) => ({
        text: name,
        run: () => this.gotoLoginBySystemProdDemoAccount(text2, text3),
      })),
    );
  }

  async changeCurrCountry(): Promise<void> {
    const countries = Object.entries(this.countryNames).map(([value, text]) => ({ text, value }));
    const country = await this.dialogs.select('Country', countries, this.country);
    if (!country) return;
    this.country = country;
    this.systemProdList = [];
    await this.applyCountry();
    await this.initSystemProdDemoAccountList();
  }

  protected async chooseLanguage(languages: Language[]): Promise<void> {
    const options = languages.map((value) => ({ text: LANGUAGES[value], value }));
    const lang = await this.dialogs.select('Language', options, this.currLang);
    if (lang) await this.changeCurrLang(lang);
  }

  protected gotoRegisterPage(): void {
    const defaultMobile = this.country === 'CN' ? SystemParam.RS_YES : SystemParam.RS_NO;
    void this.navigation.flip(this.edition.register!, { defaultMobile });
  }

  protected gotoForgetPwdPage(): void {
    void this.navigation.flip(this.edition.forgetPwd!);
  }

  protected fetchDemoAccounts(): Promise<Prod[]> {
    return this.demoAccounts.fetchCached();
  }

  protected loginByDemoAccount(account: Account): Promise<void> {
    return this.loginByAccountInfo(account);
  }

  /** Equal user names of two companies are told apart by the company code. */
  protected override async alertError(text: string): Promise<void> {
    this.errorCount++;
    const advice = MessageText.m_type_your_company_code;
    const asked = text === this.language.text(advice);
    const lost = this.errorCount >= REFUSALS_BEFORE_CODE;
    this.codeShow ||= asked || lost;
    await super.alertError(text);
    if (lost && !asked) await this.dialogs.alertError(advice);
  }

  protected override handlerRequestError(error: unknown): void {
    this.errorCount++;
    super.handlerRequestError(error);
  }

  private async initData(): Promise<void> {
    const { country } = this.edition;
    this.country = country ?? (await this.store.get(SystemParam.S_K_COUNTRY)) ?? this.country;
    const texts = this.applyCountry();
    // English needs no dictionary to be shown.
    if (this.currLang !== 'en') await texts;
    this.ready = true;
  }

  /** The country decides which server is asked, and in which language the screen opens. */
  private applyCountry(): Promise<void> {
    const china = this.country === 'CN';
    SystemParam.APP_ACTION = china ? SystemParam.APP_ACTION_CN : SystemParam.APP_ACTION_SG;
    return this.changeCurrLang(china ? 'zh' : 'en');
  }

  /** The server is told the language too, since it words the refusals and a new company's lists. */
  private changeCurrLang(lang: Language): Promise<void> {
    this.currLang = lang;
    SystemParam.APP_DEF_LANG = LANGUAGE_CODES[lang];
    return this.language.use(lang);
  }

  private async loginByDemo(): Promise<void> {
    const [account] = SystemParam.APP_DEMO_ACCOUNTS[this.country] ?? [];
    if (account) await this.gotoLoginBySystemProdDemoAccount(account.userName, account.password);
    else await this.dialogs.alert('No Data');
  }

  private gotoLoginBySystemProdDemoAccount(userName: string, password: string): Promise<void> {
    this.remember = false;
    return this.loginByDemoAccount({ userName, password });
  }

  private async initSystemProdDemoAccountList(): Promise<void> {
    if (!this.edition.demo) return;
    const { country } = this;
    const accounts = await this.fetchDemoAccounts();
    if (country === this.country) this.systemProdList = accounts;
  }

  /** Notes the first version that ran on the device. */
  private async checkAppVersion(): Promise<void> {
    const { S_K_VERSION: key, APP_VERSION: version } = SystemParam;
    if (!(await this.store.get(key))) await this.store.set(key, version);
  }

  /** Fills the form unless something was typed. Returns whether it holds the remembered account. */
  private async fillRememberedAccount(): Promise<boolean> {
    const { userInfo } = this;
    const userName = (await this.store.get(SystemParam.S_K_USERNAME)) ?? '';
    const password = (await this.credentials.get(SystemParam.S_K_PASSWORD)) ?? '';
    if (!userInfo.userName && !userInfo.password) Object.assign(userInfo, { userName, password });
    const isRemembered = userInfo.userName === userName && userInfo.password === password;
    return isRemembered && !!userName && !!password;
  }

  /**
   * Switches to Chinese if the map knows the device's country and to English otherwise, unless the
   * user has chosen a language or signed in meanwhile. Without a position or a reply nothing changes.
   */
  private async autoCheckLocation(): Promise<void> {
    const { currLang, mapService } = this;
    const here = mapService.available && (await this.position.current());
    if (!here) return;
    const lang = await mapService
      .getLocationDataFromAMap(`${here.longitude},${here.latitude}`)
      .then(
        (place) => (isEmpty(place?.regeocode?.addressComponent?.country) ? 'en' : 'zh'),
        () => undefined,
      );
    if (lang && this.currLang === currLang && !SystemParam.APP_TOKEN)
      await this.changeCurrLang(lang);
  }
}
