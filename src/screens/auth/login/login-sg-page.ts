/*
 * Sets up the shared sign-in logic and template for Singapore; `LoginBase` does the work and reads
 * `edition` to decide what to offer.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { Edition, LoginBase } from './login-base';

/** The Singapore edition. */
@Component({
  selector: 'login-sg-page',
  templateUrl: './login-base.html',
  styleUrl: './login-base.css',
  imports: [FormsModule, IonContent, TranslatePipe],
})
export class LoginSGPage extends LoginBase {
  /**
   * With a fixed country the stored one isn't read. `SG` opens the screen in English and leaves
   * out the location check.
   */
  protected readonly edition: Edition = {
    country: 'SG',
    languages: ['en', 'zh', 'hi', 'gu', 'mr', 'ta'],
    demo: true,
    register: 'RegisterPage',
    forgetPwd: 'ForgetPwdPage',
  };
}
