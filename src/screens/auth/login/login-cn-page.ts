/*
 * Sets up the shared sign-in logic and template for China; `LoginBase` does the work and reads
 * `edition` to decide what to offer.
 */
import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { Edition, LoginBase } from './login-base';

/** The Chinese edition. */
@Component({
  selector: 'login-cn-page',
  templateUrl: './login-base.html',
  styleUrl: './login-base.css',
  imports: [FormsModule, IonContent, TranslatePipe],
})
export class LoginCNPage extends LoginBase {
  /**
   * With a fixed country the stored one isn't read, and `CN` also has the device's location
   * checked whenever the screen is entered.
   */
  protected readonly edition: Edition = {
    country: 'CN',
    languages: ['zh', 'en', 'hi', 'gu', 'mr', 'ta'],
    demo: true,
    register: 'RegisterPage',
    forgetPwd: 'ForgetPwdPage',
  };
}
