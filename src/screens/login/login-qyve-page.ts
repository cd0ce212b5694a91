import { Component } from '@angular/core';
import { Edition, LoginBase } from './login-base';
import { loginKit } from './login-kit';

/** The Chinese office edition, in which a mobile number is all that a company needs. */
@Component({
  selector: 'login-qyve-page',
  templateUrl: './login-base.html',
  styleUrl: './login-base.css',
  imports: [loginKit],
})
export class LoginQYVEPage extends LoginBase {
  protected readonly edition: Edition = {
    country: 'CN',
    languages: ['zh', 'en'],
    register: 'RegisterQYVEPage',
    forgetPwd: 'ForgetPwdByMobilePage',
  };
}
