import { Directive, inject, OnInit } from '@angular/core';
import { Position } from '@app/core/device/position';
import { DemoAccount, SystemParam } from '@app/core/entity/system-param';
import { Language, LANGUAGES, LanguageService } from '@app/core/service/language-service';
import { MapService } from '@app/core/service/map-service';
import { isEmpty } from '@app/core/util/validation';
import { MessageText } from '@app/erp/entity/message-text';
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
  private readonly demos = inject(DemoAccounts);

  protected abstract readonly edition: Edition;
  protected readonly names = LANGUAGES;
  /** Whether the dictionary has loaded. */
  protected ready = false;
  /** Signs in by itself with the remembered account. */
  autologin = true;
  readonly userInfo = { userName: '', password: '', uownerCode: '' };
  currLang: Language = 'en';
  codeShow = false;
  errorCount = 0;
  demoAccounts: DemoAccount[] = [];

  async ngOnInit(): Promise<void> {
    const { country } = this.edition;
    this.country = country ?? (await this.store.get(SystemParam.S_K_COUNTRY)) ?? this.country;
    const texts = this.applyCountry();
    // English needs no dictionary to be shown.
    if (this.currLang !== 'en') await texts;
    this.ready = true;
  }

  /** Work that the form doesn't need is delayed until it is visible. */
  async ionViewDidEnter(): Promise<void> {
    void this.checkAppVersion();
    void this.initSystemProdDemoAccountList();
    if (this.edition.country === 'CN') void this.autoCheckLocation().catch(() => undefined);
    const remembered = await this.fill();
    if (this.autologin && remembered) void this.login(this.userInfo);
    this.autologin = false;
  }

  protected async changeCurrCountry(): Promise<void> {
    await this.applyCountry();
    await this.initSystemProdDemoAccountList();
  }

  protected changeCurrLang(): Promise<void> {
    SystemParam.APP_DEF_LANG = this.currLang;
    return this.language.use(this.currLang);
  }

  protected showDemoAccountList(): void {
    const choices = this.demoAccounts.map(({ name, ...account }) => ({
      text: name,
      run: () => this.loginByDemo(account),
    }));
    void this.dialogs.choose(choices, 'Demo Account');
  }

  protected gotoRegisterPage(): void {
    const mobileRegister = this.country === 'CN';
    void this.navigation.flip(this.edition.register!, { mobileRegister });
  }

  protected gotoForgetPwdPage(): void {
    void this.navigation.flip(this.edition.forgetPwd!);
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

  /** The country decides which server is asked, and in which language the screen opens. */
  private applyCountry(): Promise<void> {
    const china = this.country === 'CN';
    SystemParam.APP_ACTION = china ? SystemParam.APP_ACTION_CN : SystemParam.APP_ACTION_SG;
    this.currLang = china ? 'zh' : 'en';
    return this.changeCurrLang();
  }

  private async loginByDemo(account: Omit<DemoAccount, 'name'>): Promise<void> {
    this.remember = false;
    await this.loginByAccountInfo(account);
  }

  private async initSystemProdDemoAccountList(): Promise<void> {
    if (!this.edition.demo) return;
    const { country } = this;
    const accounts = await this.demos.of(country);
    if (country === this.country) this.demoAccounts = accounts;
  }

  /** Notes the first version that ran on the device. */
  private async checkAppVersion(): Promise<void> {
    const { S_K_VERSION: key, APP_VERSION: version } = SystemParam;
    if (!(await this.store.get(key))) await this.store.set(key, version);
  }

  /** Puts a remembered account into the form, unless the user has begun to type another. */
  private async fill(): Promise<boolean> {
    const userName = (await this.store.get(SystemParam.S_K_USERNAME)) ?? '';
    const password = (await this.credentials.get(SystemParam.S_K_PASSWORD)) ?? '';
    if (this.userInfo.userName || this.userInfo.password) return false;
    Object.assign(this.userInfo, { userName, password });
    return !!userName && !!password;
  }

  /**
   * Switches to Chinese if the map knows the country and to English otherwise, unless the user has
   * chosen a language.
   */
  private async autoCheckLocation(): Promise<void> {
    if (!this.mapService.available || !(await this.position.allowed())) return;
    const { currLang } = this;
    const here = await this.position.current();
    if (!here) return;
    const place = await this.mapService.getLocationDataFromAMap(
      `${here.longitude},${here.latitude}`,
    );
    if (this.currLang !== currLang || SystemParam.APP_TOKEN) return;
    this.currLang = isEmpty(place?.regeocode?.addressComponent?.country) ? 'en' : 'zh';
    await this.changeCurrLang();
  }
}
