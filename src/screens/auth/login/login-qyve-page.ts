import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { Edition, LoginBase } from './login-base';

/** The Chinese office edition, in which a mobile number is all that a company needs. */
@Component({
  selector: 'login-qyve-page',
  templateUrl: './login-base.html',
  styleUrl: './login-base.css',
  imports: [FormsModule, IonContent, TranslatePipe],
})
export class LoginQYVEPage extends LoginBase {
  protected readonly edition: Edition = {
    country: 'CN',
    languages: ['zh', 'en'],
    register: 'RegisterQYVEPage',
    forgetPwd: 'ForgetPwdByMobilePage',
  };
}
