import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { TranslatePipe } from '@ngx-translate/core';
import { UserSession } from '@app/core/entity/user-session';
import { Account } from '@app/crm/service/user-service';
import { Prod } from '@app/pms/entity/prod';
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

  /** Each country's server has its own accounts, so they aren't cached. */
  protected override fetchDemoAccounts(): Promise<Prod[]> {
    return this.demoAccounts.fetch();
  }

  /** The account goes through the form, and so takes its company code along. */
  protected override loginByDemoAccount(account: Account): Promise<void> {
    return this.login(Object.assign(this.userInfo, account));
  }

  /** This edition keeps the country's language, and works without local copies and keep-alive. */
  protected override initAppDataAfterLogin(session: UserSession): Promise<void> {
    return this.appDataService.initSessionData(session);
  }
}
