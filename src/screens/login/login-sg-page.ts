/*
 * Configures the shared sign-in screen for Singapore. The template, styles and behaviour are
 * inherited or shared, and only `edition` is its own, with English first among the languages.
 */
import { Component } from '@angular/core';
import { Edition, LoginBase } from './login-base';
import { loginKit } from './login-kit';

/** The Singapore edition. */
@Component({
  selector: 'login-sg-page',
  templateUrl: './login-base.html',
  styleUrl: './login-base.css',
  imports: [loginKit],
})
export class LoginSGPage extends LoginBase {
  protected readonly edition: Edition = {
    country: 'SG',
    languages: ['en', 'zh', 'hi', 'gu', 'mr', 'ta'],
    demo: true,
    register: 'RegisterPage',
    forgetPwd: 'ForgetPwdPage',
  };
}
