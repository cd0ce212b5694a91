/*
 * Sends the user name and mail address to the server and shows the message that comes back; the
 * password itself never passes through this screen.
 */
import { Component } from '@angular/core';
import { kit } from '@screens/shared/page/kit';
import { AccountField } from '../account-field';
import { BasePage } from '../base-page';

/** Requests a new password by mail. */
@Component({
  selector: 'forget-pwd-page',
  templateUrl: './forget-pwd-page.html',
  imports: [AccountField, kit],
})
export class ForgetPwdPage extends BasePage {
  userName = '';
  userEmail = '';

  async sendPwdEmail(): Promise<void> {
    const { userName, userEmail } = this;
    await this.run(
      this.userService.sendComUserForgetPwd({ 'user.userName': userName, 'user.email': userEmail }),
      (message) => this.dialogs.alert(message),
    );
  }
}
