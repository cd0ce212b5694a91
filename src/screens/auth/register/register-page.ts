/*
 * Registers a company in two steps that share `verifyCode`: a code is requested by mail or text
 * message, then sent back with the company's data. `mobileRegister` decides the way for both
 * steps, so it has to stay the same between them. The kinds of company come from the same server
 * list as the demo accounts, and the chosen one also decides the parent company. A repeated try
 * after a lost reply is reported as the success of the first.
 */
import { Component, inject } from '@angular/core';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { WebSiteService } from '@app/cms/service/web-site-service';
import { FIRST_TRY_STORED, mapReply, Reply, success } from '@app/core/entity/result';
import { SystemParam } from '@app/core/entity/system-param';
import { VerifyCode } from '@app/crm/entity/verify-code';
import { VerifyCodeService } from '@app/crm/service/verify-code-service';
import { Prod } from '@app/pms/entity/prod';
import { ProdService } from '@app/pms/service/prod-service';
import { preload } from '@screens/base/loading/loader';
import { FormChoice } from '@screens/shared/form/form-choice';
import { FormSwitch } from '@screens/shared/form/form-switch';
import { kit } from '@screens/shared/page/kit';
import { AccountField } from '../account-field';
import { BasePage } from '../base-page';

/** In place of the general text for this case, which doesn't say where to find the account. */
const FIRST_REGISTERED =
  'Your company is registered as you first sent it. Your user name and password are on their way to you.';

/** Registers a company. Its first user gets their account by mail or text message. */
@Component({
  selector: 'register-page',
  templateUrl: './register-page.html',
  imports: [AccountField, FormChoice, FormSwitch, IonCheckbox, kit],
})
export class RegisterPage extends BasePage {
  private readonly prodService = inject(ProdService);
  private readonly verifyCodeService = inject(VerifyCodeService);
  private readonly webSiteService = inject(WebSiteService);

  /** The code goes to the mobile number instead of the mail address. */
  mobileRegister = false;
  /**
   * One object for both steps: `custName` holds the mail address or mobile number to which the
   * code goes, `code` what the user types.
   */
  readonly verifyCode = new VerifyCode();
  userName = '';
  userMobile = '';
  userEmail = '';
  /**
   * 0 stands for no choice. It can't match an entry, because those without a `num1` are left out
   * of the list.
   */
  webSiteKind = 0;
  agree = true;
  readonly systemProdList = preload(() => {
    const query = Object.assign(new Prod(), { ordering: ' prod.ord ASC ' });
    const editions = this.prodService.getSystemProdDemoAccountList(query);
    // `num1` is the value a choice stands for, so an entry where it is 0 or missing can't be
    // offered.
    return mapReply(editions, (all) => all.filter(({ num1 }) => num1));
  });

  /** `RS_YES` opens the screen with `mobileRegister` on. */
  set defaultMobile(answer: number) {
    // Any answer but `RS_YES` switches to mail, even if `mobileRegister` was on before.
    this.mobileRegister = answer === SystemParam.RS_YES;
  }

  /** The company under which one of the chosen type is registered. */
  private get prodOwner(): number {
    // The owner is looked up by the chosen kind: if the entry with `num1` 3 has the owner 12,
    // choosing 3 gives 12. The result is 0 while the list is loading, without a choice, or if the
    // entry has no owner.
    return this.systemProdList.value?.find(({ num1 }) => num1 === this.webSiteKind)?.owner ?? 0;
  }

  getVeriyCode(): Promise<void> {
    // A code typed earlier doesn't fit the new message, so it is cleared before either request.
    this.verifyCode.code = '';
    return this.mobileRegister ? this.getVeriyCodeByMobile() : this.getVeriyCodeByEmail();
  }

  async registerCompany(): Promise<void> {
    await this.run(this.sendRegistration(), (message) => this.dialogs.alert(message));
  }

  /**
   * Builds the request from the fields as they are now and turns the reply to a repeated try into
   * a plain success, so that `registerCompany` can show its message like any other.
   */
  private async sendRegistration(): Reply {
    const { verifyCode } = this;
    verifyCode.type = this.mobileRegister ? 2 : 1;
    // By mail, the address is taken from the form again, so a change made since the code was
    // requested is sent too. By mobile, `custName` is left as it is.
    if (!this.mobileRegister) verifyCode.custName = this.userEmail;
    const result = await this.sendOnce(() =>
      this.webSiteService.registerCompanyWithVerifyCode({
        'webSite.kind': this.webSiteKind,
        'ent.name': this.userName,
        'ent.email': this.userEmail,
        'ent.mobile': this.userMobile,
        'ent.parId': this.prodOwner,
        'verifyCode.custName': verifyCode.custName,
        'verifyCode.type': verifyCode.type,
        'verifyCode.code': verifyCode.code,
        'ent.agree': this.agree ? SystemParam.RS_YES : SystemParam.RS_NO,
      }),
    );
    // This message means that an earlier try was stored although its reply got lost. The data sent
    // now was not used, so the text speaks of what was sent first.
    return result.message === FIRST_TRY_STORED ? success(true, FIRST_REGISTERED) : result;
  }

  private async getVeriyCodeByMobile(): Promise<void> {
    // The request sends `verifyCode` itself, so the number has to be in it before the call.
    this.verifyCode.custName = this.userMobile;
    await this.run(this.verifyCodeService.createRegisterComVerifyCodeForMobile(this.verifyCode));
  }

  private async getVeriyCodeByEmail(): Promise<void> {
    // Replaces a mobile number that an earlier request may have left here.
    this.verifyCode.custName = this.userEmail;
    await this.run(this.verifyCodeService.createRegisterComVerifyCode(this.verifyCode));
  }
}
