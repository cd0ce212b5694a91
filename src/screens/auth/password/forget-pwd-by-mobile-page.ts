/*
 * Works in two steps that share `verifyCode`: the first has a code sent to the number in
 * `custName`, the second sends that number back with the typed code and the new password.
 */
import { Component, inject } from '@angular/core';
import { VerifyCode } from '@app/crm/entity/verify-code';
import { VerifyCodeService } from '@app/crm/service/verify-code-service';
import { kit } from '@screens/shared/page/kit';
import { AccountField } from '../account-field';
import { BasePage } from '../base-page';

/** Sets a new password with a code sent to the mobile number, which is the user name too. */
@Component({
  selector: 'forget-pwd-by-mobile-page',
  templateUrl: './forget-pwd-by-mobile-page.html',
  imports: [AccountField, kit],
})
export class ForgetPwdByMobilePage extends BasePage {
  private readonly verifyCodeService = inject(VerifyCodeService);

  readonly verifyCode = new VerifyCode();
  newPassword = '';
  comPassword = '';

  async getStaffForgetPwdVerifyCodeForMobile(): Promise<void> {
    // A code typed earlier belongs to an earlier message, so the field is emptied before a new one
    // is requested.
    this.verifyCode.code = '';
    await this.run(this.verifyCodeService.createStaffForgetPwdVerifyCodeForMobile(this.verifyCode));
  }

  async updatePwdByVerifyCode(): Promise<void> {
    const { custName, code } = this.verifyCode;
    const { newPassword } = this;
    // The account and the request get the same name and password, read before the call, so typing
    // meanwhile can't make them differ.
    await this.saveAccount({ userName: custName, password: newPassword }, () =>
      this.userService.updatePwdByVerifyCode({
        'verifyCode.custName': custName,
        'verifyCode.code': code,
        'user.newPassword': newPassword,
        'user.confirmPassword': this.comPassword,
      }),
    );
  }
}
