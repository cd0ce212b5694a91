import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { Edition, LoginBase } from './login-base';

/** For every other build: the user chooses the country. */
@Component({
  selector: 'login-page',
  templateUrl: './login-base.html',
  styleUrl: './login-base.css',
  imports: [FormsModule, IonContent, TranslatePipe],
})
export class LoginPage extends LoginBase {
  protected readonly edition: Edition = { demo: true };
}
