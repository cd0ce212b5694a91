import { Directive, inject } from '@angular/core';
import { SystemParam } from '@app/core/entity/system-param';
import { ShareDataService } from '@app/core/service/share-data-service';
import { Requester } from './requester';

/** After so many ms without a request, the user has to sign in again. */
const LONGEST_IDLE_TIME = 1_680_000;

/** The base of every screen that needs a signed-in user. `R` is its result as a modal. */
@Directive()
export abstract class SessionPage<R = void> extends Requester {
  protected readonly shareDataService = inject(ShareDataService);

  ionViewWillEnter(): void {
    this.checkSession();
  }

  close(result?: R): Promise<void> {
    return this.navigation.close(result);
  }

  protected checkSession(): void {
    const idleTime = Date.now() - SystemParam.LASE_REQUEST_TIME;
    if (!SystemParam.APP_TOKEN || idleTime > LONGEST_IDLE_TIME) void this.gotoLoginPage();
  }
}
