/*
 * Collects a mobile number, a password and a verification code, and sends them as one flat form
 * that creates a company and its first user. The user first asks for a code with `getVeriyCode`,
 * then types it into the shared `verifyCode`, from which `buildForm` reads it back. Both ways to
 * register differ only in the server action they call; each goes through `loginAfterRegister`.
 */
import { Component, inject } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { WebSiteService } from '@app/cms/service/web-site-service';
import { Reply } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { TypeParam } from '@app/core/entity/type-param';
import { Params } from '@app/core/util/fields';
import { VerifyCode } from '@app/crm/entity/verify-code';
import { VerifyCodeService } from '@app/crm/service/verify-code-service';
import { kit } from '@screens/shared/page/kit';
import { AccountField } from '../account-field';
import { BasePage } from '../base-page';

/** Registers a company by a mobile number, which names the company and its first user. */
@Component({
  selector: 'register-qyve-page',
  templateUrl: './register-qyve-page.html',
  imports: [AccountField, kit, IonCheckbox],
})
export class RegisterQYVEPage extends BasePage {
  private readonly verifyCodeService = inject(VerifyCodeService);
  private readonly webSiteService = inject(WebSiteService);

  readonly verifyCode = new VerifyCode();
  userMobile = '';
  userPwd = '';
  userConPwd = '';
  agree = true;

  getVeriyCode(): Promise<void> {
    return this.getVeriyCodeByUniqueMobile();
  }

  registerCompany(): Promise<void> {
    return this.registerOACompanyWithMobileVerifyCode();
  }

  /** The same registration, through the server's general action. */
  registerCompanyByAttr(): Promise<void> {
    return this.loginAfterRegister(() => this.webSiteService.registerComByAttr(this.buildForm()));
  }

  private async getVeriyCodeByUniqueMobile(): Promise<void> {
    this.verifyCode.custName = this.userMobile;
    // Drops what was typed for an earlier request, so that an old code isn't sent along with the
    // new one.
    this.verifyCode.code = '';
    await this.run(
      this.verifyCodeService.createRegisterOAVerifyCodeForUniqueMobile(this.verifyCode),
    );
  }

  private registerOACompanyWithMobileVerifyCode(): Promise<void> {
    return this.loginAfterRegister(() =>
      this.webSiteService.registerOACompanyWithMobileVerifyCode(this.buildForm()),
    );
  }

  /**
   * The number fills four fields: company name, company mobile, user name and the code's
   * `custName`. The last must match the number the code was requested for, so a number changed in
   * between needs a new code.
   */
  private buildForm(): Params {
    const { userMobile, userPwd, verifyCode } = this;
    verifyCode.type = 2;
    return {
      loc: SystemParam.APP_DEF_LOC,
      'webSite.kind': TypeParam.WS_KIND_ERP_OA_RESELLER,
      'ent.name': userMobile,
      'ent.mobile': userMobile,
      'ent.parId': SystemParam.APP_PROD_OWNER,
      'user.userName': userMobile,
      'user.password': userPwd,
      'user.confirmPassword': this.userConPwd,
      'verifyCode.custName': userMobile,
      'verifyCode.type': verifyCode.type,
      'verifyCode.code': verifyCode.code,
      'ent.agree': this.agree ? SystemParam.RS_YES : SystemParam.RS_NO,
    };
  }

  /**
   * Takes a function rather than a reply, so the form is built and the request made only when
   * `saveAccount` calls it.
   */
  private loginAfterRegister(register: () => Reply): Promise<void> {
    return this.saveAccount({ userName: this.userMobile, password: this.userPwd }, register);
  }
}
