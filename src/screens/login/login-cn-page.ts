/*
 * Configures the shared sign-in screen for China: `edition` fixes the country, lists the languages
 * and names the screens for registering and for a forgotten password.
 */
import { Component } from '@angular/core';
import { Edition, LoginBase } from './login-base';
import { loginKit } from './login-kit';

/** The Chinese edition. */
@Component({
  selector: 'login-cn-page',
  templateUrl: './login-base.html',
  styleUrl: './login-base.css',
  imports: [loginKit],
})
export class LoginCNPage extends LoginBase {
  protected readonly edition: Edition = {
    country: 'CN',
    languages: ['zh', 'en', 'hi', 'gu', 'mr', 'ta'],
    demo: true,
    register: 'RegisterPage',
    forgetPwd: 'ForgetPwdPage',
  };
}
