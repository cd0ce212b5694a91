import { Component } from '@angular/core';
import { Edition, LoginBase } from './login-base';
import { loginKit } from './login-kit';

/** For every other build: the user chooses the country. */
@Component({
  selector: 'login-page',
  templateUrl: './login-base.html',
  styleUrl: './login-base.css',
  imports: [loginKit],
})
export class LoginPage extends LoginBase {
  protected readonly edition: Edition = { demo: true };
}
